using System.Numerics;

namespace Clankdown.Art;

/// <summary>The edge of a weapon, which cuts the air and the rival.</summary>
public record Blade(int Bone, Vector3 From, Vector3 To);
