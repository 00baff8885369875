namespace Clankdown.Art;

/// <summary>Position and rotation of the ball of a foot. Lengths in legs, so that a clip fits robots of any size (retargeting); angles in degrees.</summary>
public struct FootGoal { public float Side, Forward, ToeOut, Lift, HeelUp, Drag; }
