namespace Clankdown.Engine.Synthesis;

/// <summary>How the characters of a track's pattern are read.</summary>
public enum Reading
{
    /// <summary>Steps of the scale.</summary>
    Melody,

    /// <summary>Tones of the chord that sounds: 1 is its root.</summary>
    Chord,

    /// <summary>Whole chords; the performer chooses how to lay them.</summary>
    Voiced,

    Drum,
}
