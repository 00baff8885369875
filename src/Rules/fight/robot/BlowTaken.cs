using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>How a robot takes the rival's blows: chooses its reaction, which is a state like any other.</summary>
sealed class BlowTaken(AnimationController robot)
{
    const float CounterSeconds = 0.5f;

    /// <summary>Whether the robot is entering its state because a blow has met its guard: it may also raise a shield without one.</summary>
    public bool IsGuarded { get; private set; }

    /// <summary>The rival's blow meets the robot: unless it goes on undisturbed, it reacts, and loses health. A shield also blocks the player's input for a moment.</summary>
    public BlowOutcome Take(eCharacterState attack)
    {
        eCharacterState before = robot.state;
        bool isStriking = robot.BlowGiven.IsComing;
        bool swingsThrough = isStriking && before is HP2 or HP3 && attack is LP1 or HP1;        // the first blow of a combo cannot stop a heavy one
        (eCharacterState reaction, float push, int? framesBeforeEnd) = AnswerTo(robot.Rival.Row, before);
        bool isHit = !swingsThrough && robot.MayEnter(reaction);

        if (before == CounterBlock)
            robot.Fight.Input.Close(CounterSeconds);
        if (!robot.IsPlayers)
            robot.Fight.Reporter.CountBlow(attack, isHit, before);
        if (isHit)
            React(reaction, push, framesBeforeEnd);

        return before == CounterBlock ? BlowOutcome.Countered
            : reaction == UpperBlockReaction && robot.IsAlive ? BlowOutcome.Guarded
            : before.IsDown() || before.IsTagging() ? BlowOutcome.FindsNobody
            : !isHit || !robot.IsPlayers && robot.Fight.Terms.OnlySpecialsHurt ? BlowOutcome.ShruggedOff
            : isStriking ? BlowOutcome.Interrupts
            : BlowOutcome.Landed;
    }

    void React(eCharacterState reaction, float push, int? framesBeforeEnd)
    {
        float damage = Hit.OfBlow(robot, reaction);
        if (robot.IsPlayers)
            robot.Fight.Reporter.CountHit(damage, reaction);
        robot.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: true);
        IsGuarded = robot.IsAlive && reaction.IsGuardedHit();
        robot.SetState(reaction, AnimationController.Blend);
        IsGuarded = false;
        if (robot.state != reaction)
            return;         // it is knocked out, and falls in its own time

        if (reaction == UpperBlockReaction)         // a guard stays near enough for the light blow that answers
            push = Math.Min(push, Math.Max(0, robot.Marks.SafeDistance + Marks.WorthADash - robot.Marks.DistanceToRival));
        robot.Footwork.SlideBack(push);
        if (framesBeforeEnd is { } frames)
            robot.ReadyTime = robot.TimeBeforeEnd(reaction, frames);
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
