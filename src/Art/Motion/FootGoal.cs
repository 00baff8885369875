namespace Clankdown.Art;

/// <summary>Where the ball of a foot is. Lengths in legs, so that a clip fits robots of any size (retargeting); angles in degrees.</summary>
public struct FootGoal { public float Side, Forward, ToeOut, Lift, HeelUp, Drag; }
