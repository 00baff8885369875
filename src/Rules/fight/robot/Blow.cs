using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// A robot's blow, until the rival loses health by it. Hit detection has no hitboxes or hurtboxes: a blow lands at one moment of its clip,
/// if the rival is then near enough and in front. The rival's reaction is a state like any other.
/// </summary>
sealed class Blow(AnimationController robot)
{
    internal const float HitAngle = 40;     // in degrees: a robot that has turned away further does not hit
    const float CounterSeconds = 0.5f;

    bool _isOver;

    /// <summary>Whether the blow of this state has hurt the rival.</summary>
    public bool HasLanded { get; private set; }

    public bool IsComing => !_isOver && robot.state.IsBlow();

    /// <summary>A state begins, and perhaps a blow with it.</summary>
    public void Begin() => _isOver = HasLanded = false;

    /// <summary>The blow of this state will not land. False if its moment is over.</summary>
    public bool TryStop()
    {
        bool isComing = IsComing;
        _isOver = true;
        return isComing;
    }

    public void Step()
    {
        bool isDue = IsComing && robot.animState?.Time >= robot.Frames.hitFrameTime;
        if (!isDue)
            return;

        _isOver = true;
        Attack attack = !Reaches(robot.state) ? new(robot, robot.state, BlowOutcome.FallsShort)
            : !IsAimed() ? new(robot, robot.state, BlowOutcome.FindsNobody)
            : Meet(robot.Rival);
        HasLanded = attack.Outcome is BlowOutcome.Landed or BlowOutcome.Interrupts;
        robot.Fight.Tell(attack);
    }

    /// <summary>Whether the rival is near enough for an attack.</summary>
    public bool Reaches(eCharacterState attack) => robot.Footwork.DistanceToRival <= robot.animInfoList[(int)attack]?.hitDist;

    /// <summary>Whether the rival is in front.</summary>
    public bool IsAimed() => robot.Footwork.AngleToRival < HitAngle;

    /// <summary>The blow meets the rival: unless that goes on undisturbed, it reacts, and loses health. A shield also blocks the player's input for a moment.</summary>
    internal Attack Meet(AnimationController rival)
    {
        eCharacterState attack = robot.state, met = rival.state;
        bool wasStriking = rival.Blow.IsComing;
        bool isTooWeak = attack is LP1 or HP1 && wasStriking && met is HP2 or HP3;      // the first blow of a combo cannot stop a heavy one
        Answer answer = AnswerTo(robot.Frames, met);
        bool isHit = !isTooWeak && rival.MayEnter(answer.Reaction);

        if (met == CounterBlock)
            robot.Fight.Input.Close(CounterSeconds);
        float damage = isHit ? Hit.OfBlow(rival, attack, answer.Reaction) : 0;
        if (isHit)
            Hurt(rival, answer, damage);
        return new(robot, attack, Judge(), met, isHit ? rival.state : None, damage);

        BlowOutcome Judge()
        {
            if (met == CounterBlock)
                return BlowOutcome.Countered;
            if (answer.Reaction == UpperBlockReaction && rival.IsAlive)
                return BlowOutcome.Guarded;
            if (met.IsDown() || met.IsTagging())
                return BlowOutcome.FindsNobody;
            if (damage == 0)
                return BlowOutcome.ShruggedOff;
            return wasStriking ? BlowOutcome.Interrupts : BlowOutcome.Landed;
        }
    }

    static void Hurt(AnimationController rival, Answer answer, float damage)
    {
        rival.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: true);
        eCharacterState reaction = rival.KnockOut.ReactionTo(answer.Reaction);
        rival.SetState(reaction, AnimationController.Blend);
        if (reaction != answer.Reaction)
            return;         // it is knocked out, and falls in its own time

        float push = answer.Push;
        if (reaction == UpperBlockReaction)         // a guard stays near enough for the light blow that answers
        {
            float room = rival.Footwork.SafeDistance + Footwork.LeastDash - rival.Footwork.DistanceToRival;
            push = Math.Min(push, Math.Max(0, room));
        }
        rival.Footwork.SlideBack(push);
        if (answer.FramesBeforeEnd is { } frames)
            rival.ReadyTime = rival.TimeBeforeEnd(reaction, frames);
    }

    /// <summary>What the attacker's frame data say.</summary>
    internal static Answer AnswerTo(AnimationInfo blow, eCharacterState during) => during switch
    {
        _ when during.IsTagging() => new(None, 0, null),
        UpperBlock or UpperBlockReaction => new(UpperBlockReaction, blow.blockReactionPushBackDistance, blow.opponentBlockReactionStateAnimOver),
        CounterBlock => new(CounterBlock, blow.blockReactionPushBackDistance, null),
        _ => new(blow.opponentReactionState, blow.pushBackDistance, blow.opponentReactionStateAnimOver),
    };

    /// <summary>How a robot takes a blow.</summary>
    /// <param name="Push">How far it slides back.</param>
    /// <param name="FramesBeforeEnd">How many frames before its clip's end it may act again; null: as its own frame data say.</param>
    internal readonly record struct Answer(eCharacterState Reaction, float Push, int? FramesBeforeEnd);
}
