using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// A robot's blow, from the frame of its clip at which it should land to the health that it costs. There are no hitboxes or hurtboxes (hit detection):
/// it lands if the rival is then near enough and in front.
/// </summary>
sealed class Blow(AnimationController robot)
{
    const float HitAngle = 40;              // in degrees: a robot that has turned away further does not hit
    const float CounterSeconds = 0.5f;      // so long the player can do nothing after a blow on a shield

    bool _isOver;

    /// <summary>Whether the blow of this state has hurt the rival.</summary>
    public bool HasLanded { get; private set; }

    public bool FellShort { get; private set; }

    public bool IsComing => !_isOver && robot.state.IsBlow();

    /// <summary>A state begins, and perhaps a blow with it.</summary>
    public void Begin() => _isOver = HasLanded = FellShort = false;

    /// <summary>Takes back the blow, so that another one can begin at once. False if it is too late for that.</summary>
    public bool TryTakeBack()
    {
        if (!IsComing)
            return false;

        _isOver = robot.bIsReadyToAct = true;
        return true;
    }

    public void Step()
    {
        bool isDue = IsComing && robot.animState?.Time >= robot.Frames.hitFrameTime;
        if (!isDue)
            return;

        _isOver = true;
        FellShort = !Reaches(robot.state);
        RingEvent news = FellShort ? robot.News(RingMoment.Missed) with { Outcome = BlowOutcome.FallsShort }
            : !IsAimed() ? robot.News(RingMoment.Missed) with { Outcome = BlowOutcome.FindsNobody }
            : Strike(robot.Rival);
        HasLanded = news.Outcome is BlowOutcome.Landed or BlowOutcome.Interrupts;
        robot.Fight.Tell(news);
    }

    /// <summary>Whether the rival is near enough for an attack.</summary>
    public bool Reaches(eCharacterState attack) => robot.Footwork.DistanceToRival <= robot.FramesOf(attack).hitDist;

    /// <summary>Whether the rival is in front.</summary>
    bool IsAimed() => robot.Footwork.AngleToRival < HitAngle;

    /// <summary>The blow has found the rival. Unless that goes on undisturbed, it loses health and reacts.</summary>
    RingEvent Strike(AnimationController rival)
    {
        eCharacterState met = rival.state, reaction = ReactionOf(rival);
        bool wasStriking = rival.Blow.IsComing;
        bool isTooWeak = robot.state is LP1 or HP1 && wasStriking && met is HP2 or HP3;      // the first blow of a combo cannot stop a heavy one
        bool isHit = !isTooWeak && rival.MayEnter(reaction);
        float damage = 0;
        if (met == CounterBlock)
            robot.Fight.Input.Close(CounterSeconds);
        if (isHit)
        {
            damage = Hit.OfBlow(robot, rival, robot.state, reaction);
            rival.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: true);
            Push(rival, reaction);
        }

        BlowOutcome outcome = met switch
        {
            CounterBlock => BlowOutcome.Countered,
            UpperBlock or UpperBlockReaction when rival.IsAlive => BlowOutcome.Guarded,
            _ when met.IsDown() || met.IsTagging() => BlowOutcome.FindsNobody,
            _ when damage == 0 => BlowOutcome.ShruggedOff,
            _ => wasStriking ? BlowOutcome.Interrupts : BlowOutcome.Landed,
        };
        return robot.News(isHit ? RingMoment.Landed : RingMoment.Missed) with { Outcome = outcome, Met = met, Damage = damage };
    }

    /// <summary>How the rival takes the blow, by what it is doing.</summary>
    eCharacterState ReactionOf(AnimationController rival) => rival.state switch
    {
        _ when rival.state.IsTagging() => None,
        UpperBlock or UpperBlockReaction => UpperBlockReaction,
        CounterBlock => CounterBlock,
        _ => robot.Frames.opponentReactionState,
    };

    /// <summary>The rival reacts. The frame data of the blow say how far it slides back, and when it may act again.</summary>
    void Push(AnimationController rival, eCharacterState reaction)
    {
        if (!rival.IsAlive && reaction is not (FallBackReaction or FallChestReaction))
        {
            rival.SetState(FallDown);       // knocked out, it collapses where it stands
            return;
        }
        rival.SetState(reaction);

        AnimationInfo blow = robot.Frames;
        Footwork feet = rival.Footwork;
        switch (reaction)
        {
            case UpperBlockReaction:
                float room = feet.SafeDistance + Footwork.LeastDash - feet.DistanceToRival;      // it stays near enough for the light blow that answers
                feet.SlideBack(Math.Min(blow.blockReactionPushBackDistance, Math.Max(0, room)));
                rival.BeReadyBeforeEnd(blow.opponentBlockReactionStateAnimOver);
                break;
            case CounterBlock:
                feet.SlideBack(blow.blockReactionPushBackDistance);
                break;
            default:
                feet.SlideBack(blow.pushBackDistance);
                rival.BeReadyBeforeEnd(blow.opponentReactionStateAnimOver);
                break;
        }
    }
}
