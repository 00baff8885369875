namespace Clankdown.Rules;

/// <summary>A robot's health (hit points) and power. All damage counts at once; only the bar drains a moment later (HealthBar.cs).</summary>
public sealed class RobotHealthSystem(AnimationController robot, OrderedDictionary<SpecialRule, float> rules)
{
    /// <summary>Less than this counts as 0.</summary>
    const float DeadBelow = 0.5f;

    /// <summary>The robot's full health, and its power now.</summary>
    public APS m_objAPS = new();

    /// <summary>The damage so far of the special that is hitting the robot.</summary>
    public float m_fDamageTakenInSpMove;

    /// <summary>What comes back in each second on the bench.</summary>
    public float unit_health;

    public float CurrentHealth
    {
        get;
        set
        {
            float health = IsSpared ? MaxHealth : Math.Clamp(value, LeastHealth, MaxHealth);
            field = health < DeadBelow ? 0 : health;
        }
    }

    public float MaxHealth { get => m_objAPS.Armor; set => m_objAPS.Armor = value; }

    /// <summary>The power at the start of the fight, of which skills take a share.</summary>
    public float InitialPower { get; private set; }

    public AnimationController Robot { get; } = robot;

    bool IsSpared => IsPlayers && rules.ContainsKey(SpecialRule.PlayerIsSpared);

    float LeastHealth => IsPlayers || Robot.state == eCharacterState.SP3Reaction ? 0 : rules.GetValueOrDefault(SpecialRule.RivalLeastHealth) * MaxHealth;

    bool IsPlayers => Robot.IsPlayers;

    /// <summary>What comes back in each second on the bench, unless rules or skills change it.</summary>
    internal static float UsualRepair => 1 / Balance.BenchRepair;

    public void InitHealthSystemSpecs(APS strength)
    {
        SetInitialHealth(strength.Armor);
        SetInitialPower(strength.Power);
        ResetHealthRegenUnit();
    }

    public void ResetHealthRegenUnit() => unit_health = UsualRepair * (IsPlayers ? 1 : rules.GetValueOrDefault(SpecialRule.RivalBenchRepair, 1));

    public void SetInitialHealth(float health)
    {
        MaxHealth = health;
        CurrentHealth = MaxHealth;
    }

    public void SetInitialPower(float power)
    {
        m_objAPS.Power = power;
        InitialPower = m_objAPS.Power;
    }

    /// <summary>Whether no health is left. What becomes of the robot then, <see cref="AnimationController.Phase"/> says.</summary>
    public bool WillDie() => CurrentHealth == 0;

    public float GetHealthProgress() => MaxHealth > 0 ? CurrentHealth / MaxHealth : 0;

    /// <summary>Gives health back. A robot that has none left stays beaten: only a skill revives it.</summary>
    public void Heal(float points)
    {
        if (!WillDie())
            CurrentHealth += points;
    }

    /// <summary>Takes health from the robot; a negative amount heals it.</summary>
    public void SetDamageInflicted(float damageValue, eDamageType damageType, bool bShowDamage)
    {
        float damage = IsSpared ? 0 : damageValue;
        if (bShowDamage && damageType != eDamageType.special)      // a special's number is shown in parts, as its clip goes on
            AnimateDamageValueOnRobot(new Damage(damage, damageType));

        float before = CurrentHealth;
        if (damage < 0)
            Heal(-damage);
        else
            CurrentHealth -= damage;
        if (!IsPlayers)
            Robot.Rival.Record.DamageDone += Math.Max(0, before - CurrentHealth);
        if (damageType is eDamageType.special or eDamageType.passive_special)
            m_fDamageTakenInSpMove += damage;
    }

    /// <summary>Shows a floating number over the robot.</summary>
    public void AnimateDamageValueOnRobot(Damage damage) => Robot.Fight.View.ShowNumber(Robot, damage);
}
