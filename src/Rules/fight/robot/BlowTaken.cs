using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>How a robot takes the rival's blows: chooses its reaction, which is a state like any other.</summary>
sealed class BlowTaken(AnimationController robot)
{
    const float CounterSeconds = 0.5f;

    /// <summary>The blow to which the robot's state is the answer; null if none has led there.</summary>
    public Hit? Now;

    /// <summary>Whether that blow has met a guard.</summary>
    public bool IsGuarded => Now != null && robot.state.IsGuardedHit();

    /// <summary>The rival strikes. Null if that does not move the robot now. A shield also blocks the player's input for a moment.</summary>
    public Hit? Take()
    {
        if (robot.state == CounterBlock)
            robot.Fight.Input.Close(CounterSeconds);
        (eCharacterState reaction, float push, int? framesBeforeEnd) = AnswerTo(robot.Rival.Row, robot.state);
        if (reaction == None || reaction.IsReaction() && !robot.IsReadyToReactState())
            return null;

        Hit hit = Hit.OfBlow(robot, reaction);
        if (!robot.SetState(reaction, AnimationController.Blend, hit))
            return null;

        if (robot.state == reaction)        // else it is knocked out, and falls in its own time
        {
            robot.Footwork.SlideBack(push);
            if (framesBeforeEnd is { } frames)
                robot.ReadyTime = robot.TimeBeforeEnd(reaction, frames);
        }
        return hit;
    }

    /// <summary>The robot loses the health. A blow that takes the last of it knocks the robot down.</summary>
    public void Settle(Hit hit)
    {
        robot.m_objHealthSystem.SetDamageInflicted(hit.Damage, eDamageType.lp_hp, bShowDamage: true);
        if (!robot.IsPlayers)
            robot.Fight.Reporter.CountDamage(hit.Damage);
    }

    /// <summary>What the attacker's frame data say: the reaction, how far the robot slides back, and how many frames before the clip's end it may act again.</summary>
    internal static (eCharacterState Reaction, float Push, int? FramesBeforeEnd) AnswerTo(AnimationInfo blow, eCharacterState during) => during switch
    {
        _ when during.IsTagging() => (None, 0, null),
        UpperBlock or UpperBlockReaction => (blow.opponentBlockReactionState, blow.blockReactionPushBackDistance, blow.opponentBlockReactionStateAnimOver),
        CounterBlock => (blow.oppoentCounterBlockReactionState, blow.blockReactionPushBackDistance, null),
        _ => (blow.opponentReactionState, blow.pushBackDistance, blow.opponentReactionStateAnimOver),
    };
}
