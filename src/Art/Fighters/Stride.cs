namespace Clankdown.Art;

/// <summary>Lengthens the step of a clip so that its blow reaches the rival: one clip fits every distance.</summary>
sealed class Stride(Fighter me, Aim aim)
{
    const float Longest = 1.55f;                        // metres
    const float Fastest = 0.34f;                        // metres a frame
    const float Leaps = 0.3f;                           // legs by which the blow's own step may be longer; the rest is covered by a run-up
    const float Spare = 0.2f;                           // legs by which a step may be too long or too short, because the trunk leans
    const float LeastAhead = 0.2f, Swings = 0.5f;       // legs; metres between the bodies that the next blow needs

    Lunge? _lunge;                                      // the current one, or the first one to come
    LongerStep? _step;                                  // for the next blow of the lunge
    LongerStep? _runUp;                                 // before the first blow
    float _ahead;                                       // legs by which it stands nearer to the rival than the clip says, after the combo's last blow
    float _fitted;                                      // the movement's frame when last drawn

    /// <summary>Called when a movement begins. The next blow of a combo starts from where the last one has ended.</summary>
    /// <param name="hips">How far forward they are drawn now, in legs.</param>
    public void Begin(float hips)
    {
        _lunge = null;
        _ahead = 0;
        if (aim.Target is not { } target || me.Movement.Staged || !me.Movement.IsBeforeBlows(me.Frame))
            return;

        float most = (me.Apart - me.Front.Trunk - target.Front.Trunk - Swings) / me.Robot.Leg;
        float ahead = MathF.Min(most, hips - me.Movement.Hips(me.Time).Forward);
        _ahead = ahead > LeastAhead ? ahead : 0;
    }

    /// <summary>Moves hips and feet farther than the clip does, as far as the blow needs it.</summary>
    public void Fit(Posture pose)
    {
        FollowLunge();
        if (_lunge != null && (_step is { IsAsKeyed: false } || _ahead != 0))
        {
            if (me.Frame < _lunge.From)
                RunUp(pose);
            else
                StepUp(pose, _lunge, _step!);
        }
    }

    /// <summary>Plans another step when the lunge, the blow or the rival has changed, and follows a rival that moves meanwhile.</summary>
    void FollowLunge()
    {
        bool isNew = aim.FollowRival();
        Lunge? lunge = !me.Movement.Staged && me.Movement.IsBeforeBlows(me.Frame) ? me.Movement.Lunges[0] : me.Movement.LungeAt(me.Frame);
        if (lunge != null && (isNew || lunge != _lunge || lunge.Next(me.Frame) != _step?.Blow))
            Plan(lunge.Next(me.Frame), lunge);
        else if (lunge != null && !me.Movement.Staged && me.Frame < _step!.Blow.Frame)
            Refit(lunge, MathF.Max(0, me.Frame - _fitted));
        _lunge = lunge;
        _fitted = me.Frame;
    }

    /// <summary>Finds how much longer the step has to be for the next blow to reach the rival.</summary>
    void Plan(Strike blow, Lunge lunge)
    {
        bool goesOn = lunge == _lunge;
        float more = Wanted(blow, lunge), from = MathF.Max(me.Frame, blow.Frame - FootSteps.Longest * 1.25f);
        float ahead = goesOn && _runUp is { } run ? run.Glide(me.Frame) : _ahead;
        var runUp = new LongerStep(blow, from, ahead, me.Movement.Staged ? ahead : MathF.Max(ahead, more - Leaps));
        float before = goesOn ? _step!.More : more;
        if (goesOn && me.Movement.IsBeforeBlows(me.Frame))
            before += runUp.More - _runUp!.More;        // the body goes on from where it is, even if it runs to another rival now
        _step = new LongerStep(blow, from, before, more);
        _runUp = runUp;
    }

    void Refit(Lunge lunge, float frames)
    {
        float way = Wanted(_step!.Blow, lunge) - _step.More, most = frames * Fastest / me.Robot.Leg;
        if (MathF.Abs(way) < Spare)
            return;

        _step = _step with { More = _step.More + Math.Clamp(way, -most, most) };
        _runUp = _runUp! with { More = MathF.Max(_runUp.Before, _step.More - Leaps) };
    }

    /// <summary>By how many legs the step would have to be longer than the clip's. A blow without a step gets none.</summary>
    float Wanted(Strike blow, Lunge lunge)
    {
        float keyed = lunge.Struck.Hips - lunge.Start.Hips;
        return aim.Target != null && keyed > 0.02f ? Math.Clamp(aim.Missing(blow), -0.7f * keyed, Longest / me.Robot.Leg) : 0;
    }

    /// <summary>Moves the whole body nearer before the clip's own step begins.</summary>
    void RunUp(Posture pose)
    {
        for (int side = 0; side < 2; side++)
        {
            ref FootGoal foot = ref pose.Foot(side);
            (float way, float lift) = _runUp!.At(me.Frame);
            foot.Forward += way;
            foot.Lift += lift;
        }
        pose.Hips.Forward += _runUp!.Glide(me.Frame);
    }

    void StepUp(Posture pose, Lunge lunge, LongerStep step)
    {
        Footing rest = me.Frame < lunge.First ? lunge.Start : lunge.End;
        bool isBefore = me.Movement.IsBeforeBlows(me.Frame), strikes = lunge.IsStriking(me.Frame);
        float done = strikes ? 1 : Lunge.Progress(pose.Hips.Forward, rest.Hips, lunge.Struck.Hips, 1);
        float run = isBefore ? _runUp!.More : 0;        // the part that the run-up has covered
        float left = StepFoot(0, rest.Left, lunge.Struck.Left), right = StepFoot(1, rest.Right, lunge.Struck.Right);
        if (me.Frame > lunge.Last)
            done = MathF.Max(done, (left + right) / 2);        // the hips do not return before the feet
        pose.Hips.Forward += (isBefore ? _runUp!.Glide(me.Frame) : 0) + (step.At(me.Frame).More - run) * done;

        // Returns the foot's progress, as "done" is that of the hips.
        float StepFoot(int side, float from, float to)
        {
            ref FootGoal foot = ref pose.Foot(side);
            bool steps = MathF.Abs(to - from) > 0.05f;
            (float more, float lift) = step.At(me.Frame);
            (float ahead, float leap) = isBefore ? _runUp!.At(me.Frame) : default;
            float length = MathF.Abs(more - ahead), moved = done;
            if (steps)                                  // its keyed step becomes longer, and higher
            {
                moved = Lunge.Progress(foot.Forward, from, to, done);
                foot.Lift += MathF.Min(foot.Lift, FootSteps.Height(to - from)) * MathF.Min(1, length) * 4;
            }
            else if (length < LongerStep.Least)
                more = ahead;
            else if (!strikes)
            {
                (moved, lift) = me.Frame < lunge.First ? lunge.Out.At(me.Frame, done, length) : lunge.Back.At(me.Frame, 1 - done, length);
                if (me.Frame > lunge.Last)
                    moved = 1 - moved;
            }
            foot.Forward += ahead + (more - run) * moved;
            foot.Lift += leap + (!steps || strikes ? lift : 0);
            return moved;
        }
    }
}
