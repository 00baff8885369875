namespace Clankdown.Art;

/// <summary>A blow: when it lands, with what, on what, and how many frames the picture stops. Both: the other hand goes along with this one.</summary>
public sealed record Strike(float Frame, int Side, StrikeWith With, int TargetBone, int StopFrames, bool Both = false);
