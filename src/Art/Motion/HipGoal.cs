namespace Clankdown.Art;

/// <summary>The hips. Lengths in legs. Lie: 0 on its feet, 1 the trunk rests on the floor, LieHeight above it.</summary>
public struct HipGoal { public float Side, Up, Forward, Lie, LieHeight; }
