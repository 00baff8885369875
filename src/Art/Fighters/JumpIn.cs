namespace Clankdown.Art;

/// <summary>Moves the landing place of a robot that jumps into the ring back a little if its arms or weapon would go through the rival; it steps up from there.</summary>
sealed class JumpIn(Fighter me, Skeleton body, Arms arms)
{
    const float Farthest = 0.8f;        // metres
    const float Swings = 0.35f, Settles = 0.9f;         // shares of the clip: arms matter from when it is near until it is on guard
    const int Looks = 8;

    readonly Posture _pose = new();

    float _back;                        // legs

    /// <summary>Looks where the clip leads the arms, and how the rival stands.</summary>
    public void Plan()
    {
        _back = 0;
        if (!me.Movement.IsEntrance || me.Rival is not { } rival)
            return;

        float most = 0;
        Body own = new(me.Robot, bone => body[bone] * me.ToRing);
        for (int i = 0; i < Looks; i++)
        {
            me.Sample(me.Movement.Length * float.Lerp(Swings, Settles, i / (Looks - 1f)) / Movement.FramesPerSecond, _pose);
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
