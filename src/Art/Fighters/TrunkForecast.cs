using System.Numerics;

namespace Clankdown.Art;

/// <summary>Predicts the trunk at a later frame of the movement, in the fighter's own space.</summary>
/// <param name="now">The body as it is drawn now.</param>
sealed class TrunkForecast(Fighter me, Skeleton now)
{
    readonly Posture _pose = new();
    readonly Skeleton _body = new(now.Robot);

    public void Show(float frame)
    {
        me.Sample(frame / Movement.FramesPerSecond, _pose);
        _body.Trunk.Place(_pose);
    }

    public HandGoal Hand(int side) => _pose.Hand(side);

    public Vector3 Joint(int bone) => _body.Joint(bone);
}
