namespace Clankdown.Art;

/// <summary>The position of the hips, in legs. Lie: 0 the robot stands, 1 its trunk rests LieHeight above the floor.</summary>
public struct HipGoal { public float Side, Up, Forward, Lie, LieHeight; }
