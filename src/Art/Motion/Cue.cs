namespace Clankdown.Art;

/// <summary>What is seen at a frame of a clip: an effect at a place, or a shake of the camera.</summary>
public sealed record Cue(float Frame, string Effect = "", Func<Fighter, Spot>? Where = null, float Shake = 0);
