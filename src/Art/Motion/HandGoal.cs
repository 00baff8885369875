namespace Clankdown.Art;

/// <summary>
/// Where a wrist is, seen from its shoulder in arm lengths. Elbow: 0 down, 1 out to the side. Reach: the distance from the
/// shoulder. The others are switches between 0 and 1.
/// </summary>
public struct HandGoal { public float Side, Up, Forward, Elbow, Aimed, WithChest, OnFloor, Reach; }
