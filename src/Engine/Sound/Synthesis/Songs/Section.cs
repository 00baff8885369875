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

/// <summary>A chord as a step of the scale, 1 to 7, with or without its seventh.</summary>
public readonly record struct Chord(int Degree, bool Seventh);

/// <summary>One bar of one track, cut into its steps.</summary>
public sealed record Bar(string Where, string[] Steps);
