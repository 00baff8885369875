namespace Clankdown.Rules;

/// <summary>A robot's health (hit points). All damage counts at once; only the bar drains a moment later (HealthBar.cs).</summary>
public sealed partial class RobotHealthSystem : Component
{
    /// <summary>Less than this counts as 0.</summary>
    internal const float DeadBelow = 0.5f;

    /// <summary>The robot's strength at the start of the fight.</summary>
    public APS m_initialAPS = new();

    /// <summary>The robot's strength now.</summary>
    public APS m_objAPS = new();

    public float m_fCurrentHealth;

    /// <summary>The damage so far of the special that is hitting the robot.</summary>
    public float m_fDamageTakenInSpMove;

    public float CurrentHealth
    {
        get => m_fCurrentHealth;
        set => m_fCurrentHealth = Math.Min(IsSpared ? MaxHealth : value, MaxHealth);
    }

    public float MaxHealth { get; set; }

    /// <summary>The health that the robot cannot lose, if there is any.</summary>
    internal float? Floor => IsPlayers ? null : ThisFight.RivalFloor * MaxHealth;

    internal AnimationController Robot => field ??= Node.Own<AnimationController>();

    bool IsSpared => ThisFight.SparesPlayer && IsPlayers;

    bool IsPlayers => Robot.IsPlayers;

    public void InitHealthSystemSpecs(RobotCardInfo card)
    {
        APS strength = IsPlayers ? card.CurrentAPS : card.BaseAPS;
        m_initialAPS = new APS(strength.Armor, strength.Power);
        m_objAPS = new APS(strength.Armor, strength.Power);
        m_fDamageTakenInSpMove = 0;
        FillUp();
    }

    public void SetInitialHealth(float health)
    {
        m_initialAPS.Armor = m_objAPS.Armor = health;
        FillUp();
    }

    public void SetInitialPower(float power) => m_initialAPS.Power = m_objAPS.Power = power;

    /// <summary>Whether no health is left. What becomes of the robot then, <see cref="AnimationController.Phase"/> says.</summary>
    public bool WillDie() => !IsSpared && m_fCurrentHealth < DeadBelow;

    public float GetHealthProgress() => MaxHealth > 0 ? Math.Clamp(m_fCurrentHealth / MaxHealth, 0, 1) : 0;

    /// <summary>Takes health from the robot; a negative amount heals it.</summary>
    public void SetDamageInflicted(float damageValue, eDamageType damageType, bool bShowDamage)
    {
        float damage = IsSpared ? 0 : damageValue;
        if (bShowDamage && damageType == eDamageType.lp_hp)
            CollectHits();
        else if (bShowDamage && damageType != eDamageType.special)      // a special's number is shown in parts, as its clip goes on
            AnimateDamageValueOnRobot(new Damage(damage, damageType));

        m_fCurrentHealth -= damage;
        if (damageType is eDamageType.special or eDamageType.passive_special)
            m_fDamageTakenInSpMove += damage;
    }

    public void ResetAffectedHealth() => Robot.Fight.View.ShowAffected(this);
    public void ResetHealthToZero() => m_fCurrentHealth = 0;

    /// <summary>Not before the step ends is health limited: a skill may still change the damage of a hit.</summary>
    protected override void OnLateStep()
    {
        if (!Robot.state.IsSpecialReaction())
            m_fDamageTakenInSpMove = 0;
        m_fCurrentHealth = Math.Clamp(m_fCurrentHealth, Floor ?? 0, MaxHealth);
    }

    void FillUp()
    {
        MaxHealth = m_fCurrentHealth = m_objAPS.Armor;
        ResetAffectedHealth();
    }
}
