using System.Numerics;

namespace Clankdown.Art;

/// <summary>The step that brings a blow to the rival: one clip fits every distance.</summary>
public sealed partial class Fighter
{
    const float RearFootStays = 0.1f;                    // legs; more would tear the authored pose apart
    const float NotWorthAStep = 0.05f;                   // legs that only the hips move
    const float LongestStep = 1.4f;                     // metres
    record struct Footing(float Hips, float Left, float Right);     // how far forward they are, in legs
    Footing _start, _strike, _end;
    Lunge? _lunge;
    Strike? _next;                                      // the blow that the present step is for
    float _moreStep, _lastStep, _stepFrom;              // legs added to the keyed step: for this blow, for the one before it; the frame in which that changes
    float _ahead;                                       // legs by which it still stands nearer to the rival, from the blow before
    readonly Posture _probe = new();

    /// <summary>The clip at this moment, with a longer or shorter step than authored.</summary>
    void SampleClip(Posture into)
    {
        Movement.Sample(_time, into);
        for (int side = 0; side < 2; side++)
            into.Foot(side).Side *= Robot.StanceWidth;
        FollowLunge();
        float ahead = IsBeforeBlows(Movement) ? _ahead : 0;
        if (_lunge == null)
            StandAhead(into, ahead);
        else if (_moreStep != 0 || _lastStep != 0 || ahead != 0)
            StepUp(into, _lunge, ahead);
    }

    /// <summary>Another lunge, blow or rival wants another step.</summary>
    void FollowLunge()
    {
        Lunge? lunge = null;
        foreach (Lunge l in Movement.Lunges)
            if (Frame >= l.From && Frame <= l.Until)
                lunge = l;
        bool isNew = Rival != _faced;
        if (isNew)
        {
            FindTarget();
            if (!IsBeforeBlows(Movement))               // this blow was for somebody else
                _target = null;
        }
        if (lunge != null && (isNew || lunge != _lunge || lunge.Next(Frame) != _next))
            ChooseStep(lunge);
        _lunge = lunge;
    }

    /// <summary>Takes hips and feet as much farther as the blow needs.</summary>
    void StepUp(Posture into, Lunge lunge, float ahead)
    {
        Footing rest = Frame < lunge.First ? _start : _end;
        float done = lunge.IsStriking(Frame) ? 1 : Lunge.Progress(into.Hips.Forward, rest.Hips, _strike.Hips, 1);
        float feet = (StepFoot(into, 0, lunge, rest, ahead, done) + StepFoot(into, 1, lunge, rest, ahead, done)) / 2;
        if (Frame > lunge.Last)
            done = MathF.Max(done, feet);      // on the way back the hips wait for the feet
        into.Hips.Forward += float.Lerp(ahead, StepNow(0.25f).More, done);
    }

    /// <param name="done">How much of their way the hips have behind them.</param>
    /// <returns>The same of the foot.</returns>
    float StepFoot(Posture into, int side, Lunge lunge, Footing rest, float ahead, float done)
    {
        ref FootGoal foot = ref into.Foot(side);
        (float from, float to) = side == 0 ? (rest.Left, _strike.Left) : (rest.Right, _strike.Right);
        bool rear = from < rest.Hips, steps = MathF.Abs(to - from) > 0.05f, strikes = lunge.IsStriking(Frame);
        (float more, float lift) = StepNow(rear == _next!.With is StrikeWith.Foot ? 0.5f : 0);
        if (rear)
            more = MathF.Max(0, more - RearFootStays);        // it stays as long as its leg allows
        float length = MathF.Abs(more - ahead), moved = done;
        if (steps)                                  // its keyed step becomes longer, and higher
        {
            moved = Lunge.Progress(foot.Forward, from, to, done);
            foot.Lift += MathF.Min(foot.Lift, FootSteps.Height(to - from)) * MathF.Min(1, length) * 4;
        }
        else if (length < NotWorthAStep)
            more = 0;
        else if (!strikes)
        {
            (moved, lift) = Frame < lunge.First ? lunge.Out.At(Frame, done, length) : lunge.Back.At(Frame, 1 - done, length);
            if (Frame > lunge.Last)
                moved = 1 - moved;
        }
        foot.Forward += float.Lerp(ahead, more, moved);
        if (!steps || strikes)
            foot.Lift += lift;
        return moved;
    }

    bool IsBeforeBlows(Movement movement) => movement.Lunges.Count > 0 && Frame < movement.Lunges[0].First;

    static void StandAhead(Posture pose, float legs)
    {
        pose.Hips.Forward += legs;
        pose.Foot(0).Forward += legs;
        pose.Foot(1).Forward += legs;
    }

    /// <summary>Blows of one string come from where the last one ended: nobody runs home in between.</summary>
    void StayAhead()
    {
        const float Least = 0.2f, Swings = 0.5f;        // legs; metres between the bodies for the next blow to gather speed
        _ahead = 0;
        if (_target == null || Movement.Staged || !IsBeforeBlows(Movement))
            return;
        Movement.Sample(_time, _probe);
        float most = (Apart - _trunk - _target._trunk - Swings) / Robot.Leg, ahead = MathF.Min(most, _shown.Hips.Forward - _probe.Hips.Forward);
        _ahead = ahead > Least ? ahead : 0;
    }

    /// <summary>Between two blows the rival goes on, and one more step follows it: first the rear foot, then the hips, then the front foot; before a kick the other way round.</summary>
    (float More, float Lift) StepNow(float late)
    {
        float t = Math.Clamp((Frame - _stepFrom) / MathF.Max(1, _next!.Frame - _stepFrom) * 1.5f - late, 0, 1), way = _moreStep - _lastStep;
        return (_lastStep + way * t * t * (3 - 2 * t), MathF.Abs(way) < NotWorthAStep ? 0 : FootSteps.LeapHeight(way) * 4 * t * (1 - t));
    }

    static Footing FootingOf(Posture p) => new(p.Hips.Forward, p.Foot(0).Forward, p.Foot(1).Forward);

    /// <summary>Finds how much longer the step has to be for the next blow to reach the rival.</summary>
    void ChooseStep(Lunge lunge)
    {
        Footing At(float frame)
        {
            Movement.Sample(frame / 30, _probe);
            return FootingOf(_probe);
        }
        (_start, _end, _strike) = (At(lunge.From), At(lunge.Until), At(lunge.First));
        bool another = lunge == _lunge;
        (_next, _lastStep, _moreStep) = (lunge.Next(Frame), _moreStep, 0);
        _stepFrom = MathF.Max(Frame, _next.Frame - FootSteps.Longest * 1.25f);
        float keyed = _strike.Hips - _start.Hips;
        if (_target != null && keyed > 0.02f)
            _moreStep = Math.Clamp(Missing(_next), -0.7f * keyed, LongestStep / Robot.Leg);      // else a blow from the spot
        if (!another)
            _lastStep = _moreStep;
    }

    /// <summary>How many legs the body would be too far away when it strikes as the clip says.</summary>
    float Missing(Strike strike)
    {
        Movement.Sample(strike.Frame / 30, _probe);
        _edge = Vector3.TransformNormal(EdgePoint, Turned(_probe.Turn(End(strike))));
        float reach = strike.With == StrikeWith.Foot ? Robot.Leg * 0.97f : Robot.Arm * MathF.Min(0.97f, _probe.Hand(strike.Side).Reach);
        PlaceTrunk(_probe);
        Vector3 root = _bone[Root(strike)].Translation, gap = Mark(strike, root) - root;
        if (Movement.Staged)
            gap += Rival!.WayUntil(strike.Frame, strike.TargetBone) * new Vector3(1, 1, -1);       // it looks the other way
        return (gap.Z - MathF.Sqrt(MathF.Max(0.01f, reach * reach - gap.X * gap.X - gap.Y * gap.Y))) / Robot.Leg;
    }

    /// <summary>How far a bone of the trunk goes until the clip arrives at a frame, in this fighter's own space.</summary>
    Vector3 WayUntil(float frame, int bone)
    {
        Matrix4x4[] now = [.. _bone];
        Movement.Sample(frame / 30, _probe);
        PlaceTrunk(_probe);
        Vector3 way = _bone[bone].Translation - now[bone].Translation;
        now.CopyTo(_bone, 0);
        return way;
    }
}
