namespace Clankdown.Art;

/// <summary>The step that brings a blow to the rival: one clip fits every distance.</summary>
sealed class Stride(Fighter me, Aim aim)
{
    const float RearFootStays = 0.1f;                   // legs; more would tear the authored pose apart
    const float Longest = 1.4f;                         // metres
    const float Fastest = 0.34f;                         // metres a frame: who comes within reach late is met as far as time allows
    const float LeastAhead = 0.2f, Swings = 0.5f;       // legs; metres between the bodies for the next blow to gather speed

    Lunge? _lunge;
    LongerStep? _step;                                  // for the next blow of the lunge
    float _ahead;                                       // legs by which it still stands nearer to the rival, from the blow before

    /// <summary>A movement begins. Blows of one combo come from where the last one ended: nobody runs home in between.</summary>
    /// <param name="hips">How far forward they are in the picture, in legs.</param>
    public void Begin(float hips)
    {
        (_lunge, _ahead) = (null, 0);
        if (aim.Target is not { } target || me.Movement.Staged || !me.Movement.IsBeforeBlows(me.Frame))
            return;
        float most = (me.Apart - me.Front.Trunk - target.Front.Trunk - Swings) / me.Robot.Leg;
        float ahead = MathF.Min(most, hips - me.Movement.Hips(me.Time).Forward);
        _ahead = ahead > LeastAhead ? ahead : 0;
    }

    /// <summary>Takes hips and feet as much farther than the clip as the blow needs.</summary>
    public void Fit(Posture pose)
    {
        FollowLunge();
        float ahead = me.Movement.IsBeforeBlows(me.Frame) ? _ahead : 0;
        if (_lunge == null)
            StandAhead(pose, ahead);
        else if (_step is { IsAsKeyed: false } || ahead != 0)
            StepUp(pose, _lunge, _step!, ahead);
    }

    /// <summary>Plans another step when the lunge, the blow or the rival has changed.</summary>
    void FollowLunge()
    {
        bool isNew = aim.FollowRival();
        Lunge? lunge = me.Movement.LungeAt(me.Frame);
        if (lunge != null && (isNew || lunge != _lunge || lunge.Next(me.Frame) != _step?.Blow))
            _step = StepFor(lunge.Next(me.Frame), lunge);
        _lunge = lunge;
    }

    /// <summary>Finds how much longer the step has to be for the next blow to reach the rival.</summary>
    LongerStep StepFor(Strike blow, Lunge lunge)
    {
        float keyed = lunge.Struck.Hips - lunge.Start.Hips, more = 0;
        if (aim.Target != null && keyed > 0.02f)
        {
            float reached = MathF.Max(_ahead, lunge == _lunge ? _step!.More : 0), left = MathF.Max(0, blow.Frame - me.Frame);
            more = Math.Clamp(aim.Missing(blow), -0.7f * keyed, MathF.Min(Longest / me.Robot.Leg, reached + left * Fastest / me.Robot.Leg));        // else a blow from the spot
        }
        return new LongerStep(blow, MathF.Max(me.Frame, blow.Frame - FootSteps.Longest * 1.25f), lunge == _lunge ? _step!.More : more, more);
    }

    static void StandAhead(Posture pose, float legs)
    {
        pose.Hips.Forward += legs;
        pose.Foot(0).Forward += legs;
        pose.Foot(1).Forward += legs;
    }

    void StepUp(Posture pose, Lunge lunge, LongerStep step, float ahead)
    {
        Footing rest = me.Frame < lunge.First ? lunge.Start : lunge.End;
        float done = lunge.IsStriking(me.Frame) ? 1 : Lunge.Progress(pose.Hips.Forward, rest.Hips, lunge.Struck.Hips, 1);
        float left = StepFoot(ref pose.Foot(0), rest.Left, lunge.Struck.Left), right = StepFoot(ref pose.Foot(1), rest.Right, lunge.Struck.Right);
        if (me.Frame > lunge.Last)
            done = MathF.Max(done, (left + right) / 2);        // on the way back the hips wait for the feet
        pose.Hips.Forward += float.Lerp(ahead, step.At(me.Frame, 0.25f).More, done);

        // Answers how much of its way the foot has behind it, as "done" does for the hips.
        float StepFoot(ref FootGoal foot, float from, float to)
        {
            bool rear = from < rest.Hips, kicks = step.Blow.With == StrikeWith.Foot, steps = MathF.Abs(to - from) > 0.05f, strikes = lunge.IsStriking(me.Frame);
            (float more, float lift) = step.At(me.Frame, rear == kicks ? 0.5f : 0);
            if (rear)
                more = MathF.Max(0, more - RearFootStays);      // it stays as long as its leg allows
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
            foot.Forward += float.Lerp(ahead, more, moved);
            if (!steps || strikes)
                foot.Lift += lift;
            return moved;
        }
    }
}
