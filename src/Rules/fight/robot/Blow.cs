namespace Clankdown.Rules;

/// <summary>
/// A robot's blow, until it finds the rival. Hit detection has no hitboxes or hurtboxes: a blow lands at one moment of its clip,
/// if the rival is then near enough and in front. What follows is in <see cref="AnimationController.TakeBlow"/>.
/// </summary>
sealed class Blow(AnimationController robot)
{
    const float HitAngle = 40;     // in degrees: a robot that has turned away further does not hit

    bool _isOver;

    /// <summary>Whether the blow of this state has hurt the rival.</summary>
    public bool HasLanded { get; private set; }

    public bool IsComing => !_isOver && robot.state.IsBlow();

    /// <summary>A state begins, and perhaps a blow with it.</summary>
    public void Begin() => _isOver = HasLanded = false;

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
        RingEvent blow = !Reaches(robot.state) ? robot.News(RingMoment.Missed) with { Outcome = BlowOutcome.FallsShort }
            : !IsAimed() ? robot.News(RingMoment.Missed) with { Outcome = BlowOutcome.FindsNobody }
            : robot.Rival.TakeBlow();
        HasLanded = blow.Outcome is BlowOutcome.Landed or BlowOutcome.Interrupts;
        robot.Fight.Tell(blow);
    }

    /// <summary>Whether the rival is near enough for an attack.</summary>
    public bool Reaches(eCharacterState attack) => robot.Footwork.DistanceToRival <= robot.FramesOf(attack).hitDist;

    /// <summary>Whether the rival is in front.</summary>
    public bool IsAimed() => robot.Footwork.AngleToRival < HitAngle;
}
