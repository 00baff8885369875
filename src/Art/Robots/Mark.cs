using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// A number or a letter on the body. Robots on the right of the ring are mirror images; there it turns round, so that it reads as on the left.
/// </summary>
public readonly record struct Mark(int Bone, int Parent, Vector3 At)
{
    public Matrix4x4 Place(in Matrix4x4 parent, bool isMirrored) =>
        Matrix4x4.CreateRotationY(isMirrored ? MathF.PI : 0) * Matrix4x4.CreateTranslation(At) * parent;
}
