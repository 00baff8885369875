using System.Numerics;

namespace Clankdown.Art;

/// <summary>A hydraulic cylinder between two bones; its two halves are extra bones aimed at each other.</summary>
public record struct Piston(int Bone, int BoneA, Vector3 A, int BoneB, Vector3 B, float Length);

/// <summary>A part that swings on a hinge (antenna, skirt plate, tail): it lags behind and folds away on the floor.</summary>
/// <param name="Hangs">Whether it hangs straight down, however its parent is turned, like chains and ropes.</param>
public record struct LoosePart(int Bone, int Parent, Vector3 At, Vector3 Tip, float Stiff, bool Hangs);

/// <summary>An eye or another part that glows.</summary>
public record struct Lamp(int Bone, Vector3 At, Vector3 Color);

/// <summary>The edge of a weapon, for aiming its blows and drawing its trail.</summary>
public record Blade(int Bone, Vector3 From, Vector3 To)
{
    /// <summary>The point that a blow aims with, two thirds up the edge.</summary>
    public Vector3 Cuts { get; } = Vector3.Lerp(From, To, 0.66f);
}

/// <summary>
/// A prop in the ring, shown while a clip places it. Or a weapon that hangs on the back until a clip draws it: that is two props, on the back
/// and in the hand, of which one is visible at a time.
/// </summary>
public record struct Prop(int Bone, int Parent, bool Drawn, string Name)
{
    /// <summary>The parent of a prop that belongs to no bone but stands in the ring.</summary>
    public const int Ring = -1;
}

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
