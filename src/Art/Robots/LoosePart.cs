using System.Numerics;

namespace Clankdown.Art;

/// <summary>A part that swings on a hinge (antenna, skirt plate, tail): follows late and folds away on the floor.</summary>
public record struct LoosePart(int Bone, int Parent, Vector3 At, Vector3 Tip, float Stiff);
