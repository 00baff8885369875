using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The transform of a bone, relative to its parent.</summary>
public readonly record struct Bone(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static Bone Rest => new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static Bone Mix(Bone from, Bone to, float share) =>
        share >= 1 ? to : new(
            Vector3.Lerp(from.Position, to.Position, share),
            Quaternion.Slerp(from.Rotation, to.Rotation, share),
            Vector3.Lerp(from.Scale, to.Scale, share));
}
