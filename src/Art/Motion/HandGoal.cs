namespace Clankdown.Art;

/// <summary>
/// The position of a wrist relative to its shoulder, in arm lengths. Elbow: 0 down, 1 out to the side. Reach: the distance from the
/// shoulder. The other fields are switches, blended between 0 and 1.
/// </summary>
public struct HandGoal { public float Side, Up, Forward, Elbow, Aimed, WithChest, OnFloor, Reach; }
