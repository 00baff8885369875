using System.Numerics;

namespace Clankdown.Art;

/// <summary>A part that swings on a hinge (antenna, skirt plate, tail): it lags behind and folds away on the floor.</summary>
/// <param name="Hangs">Whether it hangs straight down, however its parent is turned, like chains and ropes.</param>
public record struct LoosePart(int Bone, int Parent, Vector3 At, Vector3 Tip, float Stiff, bool Hangs);
