namespace Clankdown.Engine.Synthesis;

/// <summary>A part of the band: which instrument, where it sits in the mix, how its pattern is read.</summary>
public sealed class Track
{
    public required string Name { get; init; }

    public required string Instrument { get; init; }

    public required string Where { get; init; }

    public Reading Reading { get; private set; }

    public int Octave { get; private set; } = 4;

    /// <summary>Lowest and highest pitch.</summary>
    public (int Low, int High) Range { get; private set; } = (0, 127);

    /// <summary>Fingers on the keys, if it plays whole chords.</summary>
    public int Voices { get; private set; } = 3;

    public float Gain { get; private set; } = 1;

    /// <summary>Panning: -1 left to 1 right.</summary>
    public float Pan { get; private set; }

    /// <summary>Above 0: every note is played twice, this far to the left and right of Pan, as if by two players.</summary>
    public float Spread { get; private set; }

    /// <summary>How much of it goes through the reverb.</summary>
    public float Send { get; private set; }

    /// <summary>track NAME INSTRUMENT reading options…</summary>
    public static Track Read(TextLine line)
    {
        Track track = new() { Name = line[1], Instrument = line[2], Where = line.Where };
        for (int i = 3; i < line.Words.Length; i++)
        {
            float Next() => line.Number(++i);
            switch (line[i])
            {
                case "melody": track.Reading = Reading.Melody; break;
                case "chord": track.Reading = Reading.Chord; break;
                case "voiced": (track.Reading, track.Voices) = (Reading.Voiced, (int)Next()); break;
                case "drum": track.Reading = Reading.Drum; break;
                case "octave": track.Octave = (int)Next(); break;
                case "range": track.Range = ((int)Next(), (int)Next()); break;
                case "gain": track.Gain = Dsp.FromDb(Next()); break;
                case "pan": track.Pan = Next(); break;
                case "spread": track.Spread = Next(); break;
                case "send": track.Send = Dsp.FromDb(Next()); break;
                default: throw new ContentError(line.Where, $"unknown option \"{line[i]}\"");
            }
        }
        return track;
    }
}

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
