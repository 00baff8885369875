namespace Clankdown.Engine.Synthesis;

/// <summary>A chord as a step of the scale, 1 to 7, with or without its seventh.</summary>
public readonly record struct Chord(int Degree, bool Seventh);
