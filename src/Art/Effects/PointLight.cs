using System.Numerics;

namespace Clankdown.Art;

/// <summary>A point light of an effect that falls on robots and floor; "reach" is its range in metres.</summary>
public readonly record struct PointLight(Vector3 At, Vector3 Color, float Reach);
