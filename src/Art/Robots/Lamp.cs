using System.Numerics;

namespace Clankdown.Art;

/// <summary>An eye or another part that glows.</summary>
public record struct Lamp(int Bone, Vector3 At, Vector3 Color);
