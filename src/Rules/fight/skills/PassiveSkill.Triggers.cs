using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>The triggers. An attack is reported when it has landed: of the owner's side if the owner's team has struck.</content>
public sealed partial class PassiveSkill
{
    /// <summary>Whether the skill works from the fight's start on, and needs no trigger.</summary>
    public bool bSkipTrigger;

    /// <summary>Whether the skill waits until a special's quick-time event is over.</summary>
    bool IsAboutEvents => skill.trigger is >= AttributeTrigger.Player_SP_1_QTE_END and <= AttributeTrigger.Player_SP_1_SP_2_QTE_END;

    /// <summary>The fight begins.</summary>
    public void ProcessAlwaysTriggeredAttributes()
    {
        if (skill.trigger != AttributeTrigger.Always || !CheckPlayerData(false))
            return;

        switch (skill.attribute)
        {
            case Attribute.Player_Take_Hit_Damage or Attribute.Player_Take_SP_Damage:
                _mode = Mode.OnOpponentHits;
                break;
            case Attribute.Opponent_Take_Hit_Damage or Attribute.Opponent_Take_SP_Damage:
                _mode = Mode.OnPlayerHits;
                break;
            case Attribute.Player_SP_Gain or Attribute.Opponent_SP_Gain
                or >= Attribute.Player_Health_Gain and <= Attribute.Opponent_Stop_Health_Gain when !IsInterval:
            case >= Attribute.Player_Damage and <= Attribute.Opponent_Health when IsInterval:
            case Attribute.Player_SP_1_Filled or Attribute.Player_SP_2_Filled:
                ProcessFromStart();
                break;
            case >= Attribute.Player_Team_Damage and <= Attribute.Opponent_Team_Health
                or Attribute.Player_Team_SP_Points or Attribute.Opponent_Team_SP_Points
                or >= Attribute.Player_Team_SP_Gain and <= Attribute.Opponent_Team_Health_Gain:
                ProcessFromStart();
                MarkTeam(other => other.skill.attribute == skill.attribute);       // once a team, whatever rows it comes from
                break;
        }
    }

    public void OnHitAnimSetState(AnimationController robot, eCharacterState state, bool afterEvent)
    {
        if (afterEvent && !IsAboutEvents || !CheckPlayerData(false))        // other skills have already been told, when the special struck
            return;

        bool isOwn = IsOwnSide(robot);
        Hear(state, isOwn, afterEvent && isOwn);
        HearFromBench();
    }

    internal void HearFromBench()
    {
        if (!IsAboutHits && !IsInRing && skill.trigger == AttributeTrigger.Always && !bSkipTrigger)
            Fire();
    }

    /// <summary>A robot is about to be counted out.</summary>
    public void OnPreAnimSetState(AnimationController robot)
    {
        if (bTimeBased || skill.bIsSpecialTrigger || !robot.m_objHealthSystem.WillDie()
            || !IsOfKnockDown(skill.trigger) || !CheckPlayerData(false))
            return;

        bool isMeant = (skill.trigger, IsOwnSide(robot)) switch
        {
            (AttributeTrigger.Player_Knockdown, true) => IsInRing,
            (AttributeTrigger.Player_Team_Member_Knockdown, true) => !IsInRing,
            (AttributeTrigger.Opponent_Knockdown, false) => IsInRing,
            (AttributeTrigger.Opponent_Team_Member_Knockdown, false) => true,
            _ => false,
        };
        if (isMeant)
            Fire();
    }

    /// <summary>The owner is in the ring, and one of the two sides has done something.</summary>
    internal void Hear(eCharacterState state, bool isOwn, bool afterEvent)
    {
        if (!IsInRing)
            return;

        if (ActsOnHits && IsHit(state, isOwn))
        {
            ProcessAttribute(andExecute: true);
            return;
        }
        if (skill.bIsSpecialTrigger)
            return;

        bool isMeant = skill.trigger == AttributeTrigger.Always
            ? !bSkipTrigger && (!IsAboutHits || IsHit(state, isOwn) && IsOfItsKind(state))
            : IsRivalsDeed(skill.trigger) != isOwn && IsSetOffBy(state, isOwn ? Player : Opponent, afterEvent);
        if (isMeant)
            Fire();
        ExecuteActivatedAttribute();
    }

    /// <summary>Whether this is a hit that counts: one that the owner lands, or one that it takes. A guarded hit is reported by the robot that guards.</summary>
    bool IsHit(eCharacterState state, bool isOwn)
    {
        if (_mode == Mode.OnPlayerHits)
            return isOwn && state.IsAction();

        return isOwn ? state.IsGuardedHit() && Opponent.m_acRobot.state.IsAction() : state.IsAction();
    }

    /// <summary>A skill that changes the damage of specials waits for a special, or for a guard.</summary>
    bool IsOfItsKind(eCharacterState hit) =>
        skill.attribute != (_mode == Mode.OnPlayerHits ? Attribute.Opponent_Take_SP_Damage : Attribute.Player_Take_SP_Damage)
        || hit.IsSpecial() || hit.IsGuardedHit();

    void Fire()
    {
        IsTriggered = true;
        PassiveSkills.Instance.OnPassiveSkillTriggered(this, skill);
        CheckAndProcess();
    }

    void ProcessFromStart()
    {
        CheckAndProcess();
        bSkipTrigger = true;
    }

    /// <summary>Marks skills of the whole team as finished for good.</summary>
    void MarkTeam(Predicate<PassiveSkill> which)
    {
        foreach (PassiveSkill other in PassiveSkills.Instance.activeSkills)
            if (other.Player.Team == Player.Team && which(other))
                other.IsPerformedOnce = true;
    }

    /// <summary>Whether the skill waits for what the other side does.</summary>
    static bool IsRivalsDeed(AttributeTrigger trigger) => trigger is AttributeTrigger.Opponent_Block or AttributeTrigger.Opponent_Tag_Out
        or AttributeTrigger.Opponent_LP or AttributeTrigger.Opponent_HP or AttributeTrigger.Opponent_LP_HP or AttributeTrigger.Opponent_SP
        or AttributeTrigger.Opponent_LP_Combo or AttributeTrigger.Opponent_HP_Combo or AttributeTrigger.Opponent_LP_HP_Combo
        or AttributeTrigger.Opponent_Combos_SP or AttributeTrigger.Opponent_Health_Percentage
        or AttributeTrigger.Opponent_Knockdown or AttributeTrigger.Opponent_Team_Member_Knockdown;

    bool IsSetOffBy(eCharacterState state, RobotData robot, bool afterEvent) => skill.trigger switch
    {
        AttributeTrigger.Player_Block or AttributeTrigger.Opponent_Block => state.IsGuardedHit(),
        AttributeTrigger.Player_SP or AttributeTrigger.Opponent_SP => state.IsSpecial(),
        AttributeTrigger.Player_LP_HP or AttributeTrigger.Opponent_LP_HP => state.IsBlow(),
        AttributeTrigger.Player_LP or AttributeTrigger.Opponent_LP => state.IsLight(),
        AttributeTrigger.Player_HP or AttributeTrigger.Opponent_HP => state.IsHeavy(),
        AttributeTrigger.Player_LP_Combo or AttributeTrigger.Opponent_LP_Combo => state.IsLight() && state != LP1,
        AttributeTrigger.Player_HP_Combo or AttributeTrigger.Opponent_HP_Combo => state.IsHeavy() && state != HP1,
        AttributeTrigger.Player_Combos_SP or AttributeTrigger.Opponent_Combos_SP => EndsCombo(state) || state.IsSpecial(),
        AttributeTrigger.Player_LP_HP_Combo or AttributeTrigger.Opponent_LP_HP_Combo => EndsCombo(state),
        AttributeTrigger.Player_Tag_Out or AttributeTrigger.Opponent_Tag_Out => state.IsGetOut() && robot.IsAlive,
        AttributeTrigger.Player_SP_1 => state == SP1,
        AttributeTrigger.Player_SP_2 => state == SP2,
        AttributeTrigger.Player_SP_3 => state == SP3,
        AttributeTrigger.Player_SP_1_QTE_END => afterEvent && state == SP1,
        AttributeTrigger.Player_SP_2_QTE_END => afterEvent && state == SP2,
        AttributeTrigger.Player_SP_1_SP_2_QTE_END => afterEvent && state is SP1 or SP2,
        _ => false,
    };

    static bool EndsCombo(eCharacterState state) => state is LP4 or HP3;

    static bool IsOfKnockDown(AttributeTrigger trigger) =>
        trigger is AttributeTrigger.Player_Knockdown or AttributeTrigger.Opponent_Knockdown
            or AttributeTrigger.Player_Team_Member_Knockdown or AttributeTrigger.Opponent_Team_Member_Knockdown;
}
