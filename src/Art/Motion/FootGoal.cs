namespace Clankdown.Art;

/// <summary>Where the ball of a foot is. Lengths in legs, angles in degrees.</summary>
public struct FootGoal { public float Side, Forward, ToeOut, Lift, HeelUp, Drag; }
