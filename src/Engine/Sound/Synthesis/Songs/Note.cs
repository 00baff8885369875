namespace Clankdown.Engine.Synthesis;

/// <summary>One sounding note.</summary>
public readonly record struct Note(Track Track, int Bar, int Step, float Start, float Seconds, int Pitch, float Velocity);
