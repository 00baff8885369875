using System.Numerics;

namespace Clankdown.Art;

/// <summary>A hydraulic cylinder between two bones; its two halves are extra bones aimed at each other.</summary>
public record struct Piston(int Bone, int BoneA, Vector3 A, int BoneB, Vector3 B, float Length);
