using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Where a clip puts its node, relative to the node's parent.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static Pose Mix(Pose from, Pose to, float share) =>
        share >= 1 ? to : new(
            Vector3.Lerp(from.Position, to.Position, share),
            Quaternion.Slerp(from.Rotation, to.Rotation, share),
            Vector3.Lerp(from.Scale, to.Scale, share));
}
