namespace Clankdown.Art;

/// <summary>Lets a robot that jumps into the ring land a little farther back if its arms or weapon would go through the rival.</summary>
sealed class JumpIn(Actor me, Skeleton body, Arms arms)
{
    const float Farthest = 0.8f;        // metres
    const float Swings = 0.35f, Settles = 0.9f;         // the part of the clip in which the arms come near the rival
    const int Samples = 8;

    readonly Posture _pose = new();

    float _back;                        // legs

    /// <summary>Samples the clip to find how far the arms would reach into the rival.</summary>
    public void Plan()
    {
        _back = 0;
        if (!me.Movement.IsEntrance || me.Rival is not { } rival)
            return;

        float most = 0;
        Body own = new(me.Robot, bone => body[bone] * me.ToRing);
        for (int i = 0; i < Samples; i++)
        {
            float frame = me.Movement.Length * float.Lerp(Swings, Settles, i / (Samples - 1f));
            me.Sample(frame / Movement.FramesPerSecond, _pose);
            body.Trunk.Place(_pose);
            arms.Place(_pose, 1);
            most = MathF.Max(most, own.ArmsWayBack(rival.Body, -me.Post.Forward));
        }
        _back = MathF.Min(most, Farthest) / me.Robot.Leg;
    }

    public void KeepBack(Posture pose)
    {
        pose.Hips.Forward -= _back;
        for (int side = 0; side < 2; side++)
            pose.Foot(side).Forward -= _back;
    }
}
