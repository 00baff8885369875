/*
 * Decides whether an event of the fight triggers this skill, by matching the event's moment and
 * the skill's trigger as a pair. The robot in the event is compared with the owner and the rival,
 * then its state narrows the choice. Any pair not listed is false.
 */
using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.FightMoment;
using static Clankdown.Rules.PassiveSkills.AttributeTrigger;

namespace Clankdown.Rules;

/// <content>The triggers: the column "when" of the table of skills.</content>
public partial class PassiveSkill
{
    /// <summary>
    /// Keeps no memory: a low-health trigger is true again on each step while health stays low, at
    /// 25 of 100 with a share of 0.25, for example. FightEvent.Of reports a guarded blow as the
    /// guard's deed, so it answers Player_Block and not the attacker's triggers.
    /// </summary>
    internal virtual bool IsTriggeredBy(FightEvent news)
    {
        eCharacterState state = news.State;
        bool isOwner = news.Robot == Player.m_acRobot;
        // Needs the owner in the ring, so a benched owner's skill ignores what the rival does.
        bool isRival = IsInRing && news.Robot == Opponent.m_acRobot;
        return (news.At, skill.trigger) switch
        {
            (Start, Always) => true,
            (Step, Player_Health_Percentage) => IsLow(Player),
            (Deed, Player_LP_Combo) => isOwner && state.IsLight() && state != LP1,
            (Deed, Player_HP) => isOwner && state.IsHeavy(),
            (Deed, Player_HP_Combo) => isOwner && state.IsHeavy() && state != HP1,
            (Deed, Player_LP_HP_Combo) => isOwner && state is LP4 or HP3,
            (Deed, Player_SP) => isOwner && state.IsSpecial(),
            (Deed, Player_SP_1) => isOwner && state == SP1,
            (Deed, Player_Block) => isOwner && state.IsGuardedHit(),
            (Deed, Player_Tag_Out) => isOwner && state.IsGetOut() && Player.IsAlive,
            (Deed, Opponent_LP) => isRival && state.IsLight(),
            (Deed, Opponent_HP) => isRival && state.IsHeavy(),
            (Deed, Opponent_SP) => isRival && state.IsSpecial(),
            (Deed, Opponent_Tag_Out) => isRival && state.IsGetOut() && Opponent.IsAlive,
            (QuickTimeEnd, Player_SP_2_QTE_END) => isOwner && state == SP2,
            (Beaten, Player_Knockdown) => isOwner,
            (Beaten, Player_Team_Member_Knockdown) => !isOwner && news.Robot?.Side == Player.type,
            (Beaten, Opponent_Knockdown) => isRival,
            _ => false,
        };
    }

    /// <summary>Whether a robot has no more than the row's share of its health left.</summary>
    internal bool IsLow(RobotData robot) =>
        robot.m_acRobot.m_objHealthSystem.CurrentHealth <= robot.m_acRobot.m_objHealthSystem.MaxHealth * skill.triggerPercentage;
}
