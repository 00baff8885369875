namespace Clankdown.Engine.Synthesis;

/// <summary>Turns scale steps into pitches, counted as in MIDI: 60 is middle C, 69 the A of 440 Hz.</summary>
public sealed class Scale(int tonic, int[] steps)
{
    static readonly Dictionary<string, int[]> Known = new()
    {
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
    };

    static readonly string[] Names = ["C", "Db", "D", "Eb", "E", "F", "Gb", "G", "Ab", "A", "Bb", "B"];

    readonly int _tonic = tonic;

    public static Scale Default { get; } = new(2, Known["dorian"]);

    /// <summary>key TONIC NAME</summary>
    public static Scale Read(TextLine line)
    {
        int key = Array.IndexOf(Names, line[1]);
        if (key < 0 || !Known.TryGetValue(line[2], out int[]? steps))
            throw new ContentError(line.Where, $"there is no key \"{line[1]} {line[2]}\"");

        return new(key, steps);
    }

    /// <summary>The tonic near middle C, to which drums are tuned.</summary>
    public float DrumHz => Hz(_tonic < 9 ? 60 + _tonic : 48 + _tonic);

    /// <summary>The same steps on the tonic of another scale.</summary>
    public Scale On(Scale other) => new(other._tonic, steps);

    public static float Hz(int pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12f);

    public static string Name(int pitch) => Names[pitch % 12] + (pitch / 12 - 1);

    /// <summary>Degree 1 is the tonic, 8 the one above it, 0 the step below; octave 4 begins at middle C.</summary>
    public int Pitch(int degree, int octave)
    {
        int octaves = (int)Math.Floor((degree - 1) / 7.0);
        return 12 * (octave + 1 + octaves) + _tonic + steps[degree - 1 - 7 * octaves];
    }

    /// <summary>Whether this pitch is root, third or fifth of the chord, or the seventh that it asks for.</summary>
    public bool Holds(Chord chord, int pitch)
    {
        for (int tone = 0; tone <= (chord.Seventh ? 6 : 4); tone += 2)
            if ((pitch - Pitch(chord.Degree + tone, 4)) % 12 == 0)
                return true;
        return false;
    }
}
