namespace Clankdown.Art;

public enum CueKind { Effect, Sound, Shake }

/// <summary>What happens beside the movement at a frame of a clip. Where: as the clip says it, see Spot.Of.</summary>
public sealed record Cue(float Frame, CueKind Kind, string Name, string Where = "", float Strength = 0);
