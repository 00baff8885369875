namespace Clankdown.Engine.Synthesis;

/// <summary>A part of a song: its chord progression (one or more chords a bar) and what each track plays.</summary>
public sealed class Section
{
    public required string Name { get; init; }

    public Chord[][] Chords { get; set; } = [];

    public Dictionary<string, List<Bar>> Parts { get; } = [];

    /// <summary>Loudness at the beginning and the end, in dB.</summary>
    public (float From, float To) Dynamics { get; set; }
}
