using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>The triggers. An attack is reported when it has landed: of the owner's side if the owner's team has struck.</content>
public sealed partial class PassiveSkill
{
    /// <summary>Whether the skill waits until a special's quick-time event is over.</summary>
    bool IsAboutEvents => skill.trigger is AttributeTrigger.Player_SP_1_QTE_END or AttributeTrigger.Player_SP_2_QTE_END or AttributeTrigger.Player_SP_1_SP_2_QTE_END;

    /// <summary>Whether the skill is triggered only once, when the fight begins. All others that "always" work are triggered by whatever happens in the ring.</summary>
    internal bool BeginsWithFight => skill.trigger == AttributeTrigger.Always && skill.attribute switch
    {
        Attribute.Player_SP_1_Filled or Attribute.Player_SP_2_Filled => true,
        Attribute.Player_SP_Gain or Attribute.Opponent_SP_Gain or Attribute.Player_Health_Gain or Attribute.Opponent_Health_Gain
            or Attribute.Player_Stop_Health_Gain or Attribute.Opponent_Stop_Health_Gain => !IsInterval,
        Attribute.Player_Damage or Attribute.Opponent_Damage or Attribute.Player_Health or Attribute.Opponent_Health => IsInterval,
        _ => skill.ChangesTeam,
    };

    /// <summary>The fight begins.</summary>
    public void ProcessAlwaysTriggeredAttributes()
    {
        if (!BeginsWithFight)
            return;

        CheckAndProcess();
        if (skill.ChangesTeam)
            MarkTeam(other => other.skill.attribute == skill.attribute);       // once a team, whatever rows it comes from
    }

    /// <summary>One of the two sides has done something.</summary>
    public void OnHitAnimSetState(AnimationController robot, eCharacterState state, bool afterEvent)
    {
        if (afterEvent && !IsAboutEvents || !CheckPlayerData(false))        // other skills have already been told, when the special struck
            return;

        bool isOwn = IsOwnSide(robot);
        if (IsInRing)
            Hear(state, isOwn, afterEvent && isOwn);
        else
            HearFromBench();
    }

    internal void HearFromBench()
    {
        if (skill.trigger == AttributeTrigger.Always && !BeginsWithFight && WorksOn == Hits.None)
            Fire();
    }

    internal void Hear(eCharacterState state, bool isOwn, bool afterEvent)
    {
        if (IsRunning && IsHit(state, isOwn))
        {
            ProcessAttribute();
            return;
        }
        if (skill.bIsSpecialTrigger)
            return;

        bool isMeant = skill.trigger == AttributeTrigger.Always
            ? !BeginsWithFight && (WorksOn == Hits.None || IsHit(state, isOwn) && IsOfItsKind(state))
            : skill.WaitsForRivals != isOwn && IsSetOffBy(state, isOwn ? Player : Opponent, afterEvent);
        if (isMeant)
            Fire();
        ExecuteActivatedAttribute();
    }

    /// <summary>A robot is about to be counted out.</summary>
    public void OnPreAnimSetState(AnimationController robot)
    {
        if (IsTimed || !robot.m_objHealthSystem.WillDie() || !CheckPlayerData(false))
            return;

        bool isMeant = skill.trigger switch
        {
            AttributeTrigger.Player_Knockdown => IsOwnSide(robot) && IsInRing,
            AttributeTrigger.Player_Team_Member_Knockdown => IsOwnSide(robot) && !IsInRing,
            AttributeTrigger.Opponent_Knockdown => !IsOwnSide(robot) && IsInRing,
            AttributeTrigger.Opponent_Team_Member_Knockdown => !IsOwnSide(robot),
            _ => false,
        };
        if (isMeant)
            Fire();
    }

    bool IsOwnSide(AnimationController robot) => robot.Side == Player.type;

    /// <summary>Whether this is a hit on which the skill works. A guarded hit is reported by the robot that guards.</summary>
    bool IsHit(eCharacterState state, bool isOwn) => WorksOn switch
    {
        Hits.OfPlayer => isOwn && state.IsAction(),
        Hits.OfOpponent => isOwn ? state.IsGuardedHit() && Opponent.m_acRobot.state.IsAction() : state.IsAction(),
        _ => false,
    };

    /// <summary>A skill that changes the damage of specials waits for a special, or for a guard.</summary>
    bool IsOfItsKind(eCharacterState hit) =>
        skill.attribute is not (Attribute.Player_Take_SP_Damage or Attribute.Opponent_Take_SP_Damage) || hit.IsSpecial() || hit.IsGuardedHit();

    bool IsHealthLow()
    {
        RobotHealthSystem health = (skill.WaitsForRivals ? Opponent : Player).m_acRobot.m_objHealthSystem;
        return health.m_fCurrentHealth <= health.m_initialAPS.Armor * skill.triggerPercentage;
    }

    bool IsSetOffBy(eCharacterState state, RobotData robot, bool afterEvent) => skill.trigger switch
    {
        AttributeTrigger.Player_Block or AttributeTrigger.Opponent_Block => state.IsGuardedHit(),
        AttributeTrigger.Player_SP or AttributeTrigger.Opponent_SP => state.IsSpecial(),
        AttributeTrigger.Player_LP_HP or AttributeTrigger.Opponent_LP_HP => state.IsBlow(),
        AttributeTrigger.Player_LP or AttributeTrigger.Opponent_LP => state.IsLight(),
        AttributeTrigger.Player_HP or AttributeTrigger.Opponent_HP => state.IsHeavy(),
        AttributeTrigger.Player_LP_Combo or AttributeTrigger.Opponent_LP_Combo => state.IsLight() && state != LP1,
        AttributeTrigger.Player_HP_Combo or AttributeTrigger.Opponent_HP_Combo => state.IsHeavy() && state != HP1,
        AttributeTrigger.Player_LP_HP_Combo or AttributeTrigger.Opponent_LP_HP_Combo => state is LP4 or HP3,
        AttributeTrigger.Player_Combos_SP or AttributeTrigger.Opponent_Combos_SP => state is LP4 or HP3 || state.IsSpecial(),
        AttributeTrigger.Player_Tag_Out or AttributeTrigger.Opponent_Tag_Out => state.IsGetOut() && robot.IsAlive,
        AttributeTrigger.Player_SP_1 => state == SP1,
        AttributeTrigger.Player_SP_2 => state == SP2,
        AttributeTrigger.Player_SP_3 => state == SP3,
        AttributeTrigger.Player_SP_1_QTE_END => afterEvent && state == SP1,
        AttributeTrigger.Player_SP_2_QTE_END => afterEvent && state == SP2,
        AttributeTrigger.Player_SP_1_SP_2_QTE_END => afterEvent && state is SP1 or SP2,
        _ => false,
    };
}
