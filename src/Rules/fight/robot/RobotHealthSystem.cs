namespace Clankdown.Rules;

/// <summary>A robot's health (hit points). Damage drains it a moment later; <see cref="EffectiveHealth"/> counts it at once.</summary>
public sealed partial class RobotHealthSystem : Component
{
    /// <summary>Less than this counts as 0.</summary>
    internal const float DeadBelow = 0.5f;

    /// <summary>In the first fight the rival keeps this share of its health until the last lesson.</summary>
    internal const float FirstFightFloor = 0.4f;

    /// <summary>The robot's strength at the start of the fight.</summary>
    public APS m_initialAPS = new();

    /// <summary>The robot's strength now.</summary>
    public APS m_objAPS = new();

    public float m_fCurrentHealth;

    /// <summary>The damage that is still to drain; below 0 it absorbs damage to come.</summary>
    public float m_fDamageInflicted;

    public float m_fHealthBarReductionDuration = 0.35f;
    public float m_fHealthReductionRate;
    public AnimationController m_objAnimController = null!;     // set by the fight

    /// <summary>The damage so far of the special that is hitting the robot.</summary>
    public float m_fDamageTakenInSpMove;

    public float CurrentHealth
    {
        get => m_fCurrentHealth;
        set => m_fCurrentHealth = Math.Min(IsSpared ? MaxHealth : value, MaxHealth);
    }

    public float MaxHealth { get; set; }
    public float EffectiveHealth => m_fCurrentHealth - m_fDamageInflicted;

    bool IsSpared => ThisFight.SparesPlayer && IsPlayers;

    bool IsPlayers => m_objAnimController.IsPlayers;

    public void Tag_Setup(AnimationController robot) => m_objAnimController = robot;

    public void InitHealthSystemSpecs(RobotCardInfo card, ePlayerType side)
    {
        APS strength = side == ePlayerType.USER_ROBOT ? card.CurrentAPS : card.BaseAPS;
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

    public bool WillDie() => !IsSpared && EffectiveHealth < DeadBelow;

    /// <summary>Ignores damage that has not drained yet, but not healing that still waits for damage to absorb.</summary>
    public bool WillDieWith(float damage) => !IsSpared && Math.Max(m_fCurrentHealth, EffectiveHealth) - damage < DeadBelow;

    public bool IsZeroHealth() => !IsSpared && m_fCurrentHealth < DeadBelow;

    public float GetHealthProgress() => MaxHealth > 0 ? m_fCurrentHealth / MaxHealth : 0;

    public void ResetAffectedHealth() => RobotView.Now.ShowAffected(this);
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
        if (!m_objAnimController.Fight.IsReady)
            return;

        // a special's damage waits for the end of its scene
        if (!m_objAnimController.state.IsSpecialReaction())
        {
            m_fDamageTakenInSpMove = 0;
            ReduceHealthFrameByFrame(Clock.Game.Step);
        }
        if (m_objAnimController.state.IsGetOut())
            return;         // the health bar already shows the robot that comes in

        RobotView.Now.Show(this);
        if (!IsPlayers && FightLessons.NeedsRival)
            m_fCurrentHealth = Math.Max(m_fCurrentHealth, FirstFightFloor * MaxHealth);
    }

    protected override void OnDisable()
    {
        m_fCurrentHealth = Math.Clamp(EffectiveHealth, 0, MaxHealth);
        m_fDamageInflicted = 0;
    }

    void FillUp()
    {
        MaxHealth = m_fCurrentHealth = m_objAPS.Armor;
        RobotView.Now.Show(this);
        ResetAffectedHealth();
    }
}
