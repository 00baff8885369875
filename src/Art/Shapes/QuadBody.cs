using System.Numerics;

namespace Clankdown.Art;

/// <summary>How solid a quad is. All from 0 to 1; 0 everywhere means pure light.</summary>
/// <param name="Worn">How much of the shape is eaten away.</param>
/// <param name="Solid">How much it hides of what is behind it.</param>
/// <param name="Lit">How much its colour depends on the light of the place.</param>
public readonly record struct QuadBody(float Worn, float Solid, float Lit)
{
    internal Vector3 Packed => new(Worn, Solid, Lit);
}
