using System.Numerics;

namespace Clankdown.Art;

/// <summary>Light of an effect that falls on robots and floor; "reach" in metres.</summary>
public readonly record struct PointLight(Vector3 At, Vector3 Color, float Reach);
