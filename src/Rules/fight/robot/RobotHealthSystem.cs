namespace Clankdown.Rules;

/// <summary>A robot's health (hit points). Damage drains it a moment later; <see cref="EffectiveHealth"/> counts it at once.</summary>
public sealed partial class RobotHealthSystem : Component
{
    /// <summary>Less than this counts as 0.</summary>
    internal const float DeadBelow = 0.5f;

    /// <summary>The robot's strength at the start of the fight.</summary>
    public APS m_initialAPS = new();

    /// <summary>The robot's strength now.</summary>
    public APS m_objAPS = new();

    public float m_fCurrentHealth;

    /// <summary>The damage that is still to drain; below 0 it absorbs damage to come.</summary>
    public float m_fDamageInflicted;

    public float m_fHealthBarReductionDuration = 0.35f;
    public float m_fHealthReductionRate;

    /// <summary>The damage so far of the special that is hitting the robot.</summary>
    public float m_fDamageTakenInSpMove;

    public float CurrentHealth
    {
        get => m_fCurrentHealth;
        set => m_fCurrentHealth = Math.Min(IsSpared ? MaxHealth : value, MaxHealth);
    }

    public float MaxHealth { get; set; }
    public float EffectiveHealth => m_fCurrentHealth - m_fDamageInflicted;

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

    /// <summary>Whether no health is left once all damage so far is counted. What becomes of the robot then, <see cref="AnimationController.Phase"/> says.</summary>
    public bool WillDie() => !IsSpared && EffectiveHealth < DeadBelow;

    /// <summary>Ignores damage that has not drained yet, but not healing that still waits for damage to absorb.</summary>
    public bool WillDieWith(float damage) => !IsSpared && Math.Max(m_fCurrentHealth, EffectiveHealth) - damage < DeadBelow;

    public float GetHealthProgress() => MaxHealth > 0 ? m_fCurrentHealth / MaxHealth : 0;

    /// <summary>
    /// Adds damage, which drains the health a moment later; returns what is still to drain.
    /// A negative amount cancels damage, but never adds health: <see cref="CurrentHealth"/> does.
    /// </summary>
    public float SetDamageInflicted(float damageValue, eDamageType damageType, bool bShowDamage)
    {
        float damage = IsSpared ? 0 : damageValue;
        if (bShowDamage && damageType == eDamageType.lp_hp)
            CollectHits();
        else if (bShowDamage && damageType != eDamageType.special)      // a special's number is shown in parts, as its clip goes on
            AnimateDamageValueOnRobot(new Damage(damage, damageType));

        m_fDamageInflicted += damage;
        m_fHealthReductionRate = Math.Abs(Math.Min(m_fCurrentHealth, m_fDamageInflicted)) / m_fHealthBarReductionDuration;
        if (damageType is eDamageType.special or eDamageType.passive_special)
            m_fDamageTakenInSpMove += damage;
        return m_fDamageInflicted;
    }

    public void ResetAffectedHealth() => Robot.Fight.View.ShowAffected(this);
    public void ResetDamageInflected() => m_fDamageInflicted = m_fHealthReductionRate = m_fDamageTakenInSpMove = 0;

    public void ResetHealthToZero()
    {
        ResetDamageInflected();
        m_fCurrentHealth = 0;
    }

    public void ReduceHealthFrameByFrame(float seconds)
    {
        if (m_fCurrentHealth > 0 && m_fDamageInflicted > 0)
        {
            float part = Math.Min(m_fDamageInflicted, seconds * m_fHealthReductionRate);
            m_fDamageInflicted -= part;
            m_fCurrentHealth -= part;
            if (m_fCurrentHealth >= 0)
                return;
        }
        if (m_fCurrentHealth <= 0)
            m_fCurrentHealth = m_fDamageInflicted = 0;
    }

    protected override void OnStep()
    {
        // a special's damage waits for the end of its scene
        if (!Robot.state.IsSpecialReaction())
        {
            m_fDamageTakenInSpMove = 0;
            ReduceHealthFrameByFrame(Clock.Game.Step);
        }
        if (Floor is { } floor)
            m_fCurrentHealth = Math.Max(m_fCurrentHealth, floor);
    }

    protected override void OnDisable()
    {
        m_fCurrentHealth = Math.Clamp(EffectiveHealth, 0, MaxHealth);
        m_fDamageInflicted = 0;
    }

    void FillUp()
    {
        MaxHealth = m_fCurrentHealth = m_objAPS.Armor;
        ResetAffectedHealth();
    }
}
