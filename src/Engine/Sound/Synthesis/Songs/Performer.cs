using System.Globalization;

namespace Clankdown.Engine.Synthesis;

/// <summary>Reads the patterns of a song as players would: swing, a little looseness, free choices, good voicings.</summary>
public sealed class Performer
{
    const float RareNote = 0.45f;   // how often a note with "?" is left out
    const float Loose = 0.004f;     // seconds by which players miss the beat at most

    readonly Song _song;
    readonly int _pass;
    readonly List<Note> _notes = [];
    readonly List<(Section Section, int Bar)> _bars = [];   // the section of each bar, and the bar's index in it

    Performer(Song song, int pass)
    {
        (_song, _pass) = (song, pass);
        foreach (Section section in song.Order.Skip(pass == 0 ? 0 : song.LoopFrom))
            for (int bar = 0; bar < section.Chords.Length; bar++)
                _bars.Add((section, bar));
    }

    int Steps => _bars.Count * _song.Grid;

    /// <summary>All notes of one pass in the order of time. The pass seeds the free choices: no two are alike.</summary>
    public static IReadOnlyList<Note> Play(Song song, int pass = 0)
    {
        Performer performer = new(song, pass);
        foreach (Track track in song.Tracks)
            performer.Play(track);
        return [.. performer._notes.OrderBy(n => n.Bar).ThenBy(n => n.Start)];
    }

    void Play(Track track)
    {
        Chance chance = new(_song.Name + track.Name, _pass);
        Voicing voicing = new(_song.Scale, track);
        int lastPitch = 0;
        for (int at = 0; at < Steps; at++)
        {
            string sign = Sign(track, at);
            if (sign is "." or "-")
                continue;

            float strength = Strength(at) * chance.Near(0.05f);
            if (!Choose(ref sign, ref strength, ref chance))
                continue;
            if (track.Reading is Reading.Drum or Reading.Voiced && sign is not ("" or "x" or "X" or "o" or [>= '1' and <= '9']))
                throw new ContentError(Pattern(track, at)!.Where, $"\"{sign}\" is no stroke (write x, X, o or 1 to 9)");
            (float start, float seconds) = When(track, at, ref chance);
            Chord chord = ChordAt(at).Chord;
            void Add(int pitch, float velocity, float later = 0) =>
                _notes.Add(new(
                    track, at / _song.Grid, at % _song.Grid, start + later, seconds - later,
                    pitch, Math.Clamp(velocity, 0.05f, 1.2f)));

            switch (track.Reading)
            {
                case Reading.Drum:
                    Add(0, strength * Accent(sign));
                    break;
                case Reading.Voiced:
                    int[] hand = voicing.Of(chord);
                    for (int i = 0; i < hand.Length; i++)       // a hand rolls a little from the thumb upwards
                        Add(hand[i], strength * Accent(sign) * 0.9f, i * Loose);
                    break;
                case Reading.Chord:
                    lastPitch = ChordTone(track, sign, chord, at, lastPitch);
                    Add(lastPitch, strength);
                    break;
                default:
                    int pitch = _song.Scale.Pitch(Degree(sign, at, track), track.Octave) + Octaves(sign);
                    Add(pitch, strength * (1 + 0.012f * (pitch - _song.Scale.Pitch(4, track.Octave))));   // a tune swells as it climbs
                    break;
            }
        }
    }

    /// <summary>Players are never exact, and late rather than early; only the very first note is on time.</summary>
    (float Start, float Seconds) When(Track track, int at, ref Chance chance)
    {
        int end = at + 1;
        while (end < Steps && Sign(track, end) == "-")
            end++;
        float late = at == 0 ? 0 : (chance.Both() + 0.3f) * Loose;
        return (MathF.Max(0, Time(at) + late), Time(end) - Time(at));
    }

    Bar? Pattern(Track track, int at)
    {
        (Section section, int bar) = _bars[at / _song.Grid];
        return section.Parts.TryGetValue(track.Name, out List<Bar>? bars) ? bars[bar % bars.Count] : null;
    }

    string Sign(Track track, int at) => Pattern(track, at)?.Steps[at % _song.Grid] ?? ".";

    /// <summary>Notes on the beat are a little louder than those between; the section's dynamics are added to both.</summary>
    float Strength(int at)
    {
        (Section section, int bar) = _bars[at / _song.Grid];
        float through = (bar + at % _song.Grid / (float)_song.Grid) / section.Chords.Length;
        float swell = float.Lerp(section.Dynamics.From, section.Dynamics.To, through);
        return (at % _song.StepsPerBeat == 0 ? 1 : 0.86f) * Dsp.FromDb(swell);
    }

    /// <summary>A note with `?` is soft, and left out now and then: false.</summary>
    static bool Choose(ref string sign, ref float strength, ref Chance chance)
    {
        if (!sign.EndsWith('?'))
            return true;

        strength *= 0.7f;
        sign = sign[..^1];
        return chance.Unit() >= RareNote;
    }

    /// <summary>X loud, x normal, o soft, or 1 to 9 for a roll that grows.</summary>
    static float Accent(string sign) => sign switch
    {
        "X" => 1.2f,
        "o" => 0.45f,
        [>= '1' and <= '9'] => (sign[0] - '0') / 8f,
        _ => 1,
    };

    float Time(int at)
    {
        // swing moves the second half of every beat; the steps between slide with it
        float beat = MathF.Floor(at / (float)_song.StepsPerBeat), swing = _song.Swing;
        float x = at / (float)_song.StepsPerBeat - beat;
        x = x < 0.5f ? x * 2 * swing : swing + (x - 0.5f) * 2 * (1 - swing);
        return (beat + x) * 60 / _song.Tempo;
    }

    /// <summary>The chord at a step, and a number that changes with every chord.</summary>
    (Chord Chord, int Place) ChordAt(int at)
    {
        (Section section, int bar) = _bars[at / _song.Grid];
        int part = at % _song.Grid * section.Chords[bar].Length / _song.Grid;
        return (section.Chords[bar][part], at / _song.Grid * 8 + part);
    }

    /// <summary>The next chord after a step; behind the last bar the loop begins again.</summary>
    Chord ChordAfter(int at)
    {
        int place = ChordAt(at).Place;
        for (int next = at + 1; next < Steps; next++)
            if (ChordAt(next).Place != place)
                return ChordAt(next).Chord;
        return _song.Order[Math.Max(0, _song.LoopFrom)].Chords[0][0];
    }

    /// <summary>Roots are in the lowest octave of the range and the other tones above them, so that a line keeps its direction.</summary>
    int ChordTone(Track track, string sign, Chord chord, int at, int last)
    {
        Scale scale = _song.Scale;
        if (sign.TrimEnd(',', '\'') == "a")
        {
            // one scale step before the next root, from the side on which the line already is
            Chord next = ChordAfter(at);
            int goal = Root(next), shift = goal - scale.Pitch(next.Degree, 0);
            int below = scale.Pitch(next.Degree - 1, 0) + shift, above = scale.Pitch(next.Degree + 1, 0) + shift;
            return last < goal && below >= track.Range.Low ? below : above;
        }
        int degree = chord.Degree + Degree(sign, at, track) - 1;
        int pitch = Root(chord) + scale.Pitch(degree, 0) - scale.Pitch(chord.Degree, 0) + Octaves(sign);
        while (pitch < track.Range.Low)
            pitch += 12;
        while (pitch > track.Range.High)
            pitch -= 12;
        return pitch;

        int Root(Chord of)
        {
            int root = scale.Pitch(of.Degree, 0);
            while (root < track.Range.Low)
                root += 12;
            return root;
        }
    }

    int Degree(string sign, int at, Track track) =>
        int.TryParse(sign.TrimEnd(',', '\''), CultureInfo.InvariantCulture, out int degree) ? degree
            : throw new ContentError(Pattern(track, at)!.Where, $"\"{sign}\" is no note");

    static int Octaves(string sign) => 12 * (sign.Count(c => c == '\'') - sign.Count(c => c == ','));
}

/// <summary>One sounding note.</summary>
public readonly record struct Note(Track Track, int Bar, int Step, float Start, float Seconds, int Pitch, float Velocity);
