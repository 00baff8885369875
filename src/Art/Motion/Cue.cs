namespace Clankdown.Art;

public enum CueKind { Effect, Sound, Shake }

/// <summary>An event at a frame of a clip, such as an effect. Spot.Of explains how the clip says where.</summary>
public sealed record Cue(float Frame, CueKind Kind, string Name, string Where = "", float Strength = 0);
