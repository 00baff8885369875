namespace Clankdown.Engine.Synthesis;

/// <summary>One sounding note. Step, chord and line are kept for the tool that checks the music.</summary>
public readonly record struct Note(Track Track, int Bar, int Step, float Start, float Seconds, int Pitch, float Velocity, Chord Chord, string Where)
{
    public float End => Start + Seconds;
}
