using System.Numerics;

namespace Clankdown.Art;

/// <summary>The edge of a weapon, for aiming its blows and drawing its trail.</summary>
public record Blade(int Bone, Vector3 From, Vector3 To)
{
    /// <summary>The point that a blow aims with, two thirds up the edge.</summary>
    public Vector3 Cuts { get; } = Vector3.Lerp(From, To, 0.66f);
}
