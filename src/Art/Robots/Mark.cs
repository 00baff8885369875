using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// A number or a letter on the body. Robots on the right of the ring are mirror images; there it is turned round, so that it can be read.
/// </summary>
/// <param name="Spins">Whether it also has to rotate the same way on both sides, like the hand of a clock.</param>
public readonly record struct Mark(int Bone, int Parent, Vector3 At, bool Spins)
{
    public Matrix4x4 Place(in Matrix4x4 parent, bool isMirrored)
    {
        Matrix4x4 place = Matrix4x4.CreateTranslation(At) * parent, round = Matrix4x4.CreateRotationY(isMirrored ? MathF.PI : 0);
        if (!Spins)
            return round * place;

        Vector3 at = place.Translation;
        place.Translation = default;
        return place * round * Matrix4x4.CreateTranslation(at);
    }
}
