namespace Clankdown.Engine.Synthesis;

/// <summary>Chooses chord voicings as a pianist does: the fingers move a little each time, and no two in parallel fifths or octaves.</summary>
sealed class Voicing(Scale scale, Track track)
{
    const float ChordsPerWave = 11;   // the hand wanders up and down the keys, so that a chord is not always played the same way

    // costs of a voicing, measured in semitones of movement
    const float OffGoal = 1.5f;       // for each semitone between the hand and its goal
    const float Cluster = 2;          // two fingers a whole tone apart
    const float Hole = 5;             // more than a sixth between two fingers
    const float Parallel = 10;        // a fifth or octave that moves as one
    const float Frozen = 9;           // nothing moves at all
    const float SleepyTop = 2;        // the highest voice, which is heard best, does not move; more each time

    readonly float _middle = (track.Range.Low + track.Range.High) / 2f, _wave = (track.Range.High - track.Range.Low) / 4f;
    int[]? _last;
    int _topRests, _chords;
    float _goal;

    public int[] Next(Chord chord)
    {
        if (track.Voices < 3)
            chord = chord with { Seventh = false };   // two fingers keep to the plain chord
        _goal = _middle + _wave * Dsp.Sin(_chords++ / ChordsPerWave);
        int[] best = Hands(chord, new int[track.Voices], 0, track.Range.Low).MinBy(Cost)
            ?? throw new ContentError(track.Where, $"the range of {track.Name} has no room for chord {chord.Degree}");
        _topRests = _last != null && best[^1] == _last[^1] ? _topRests + 1 : 0;
        return _last = best;
    }

    float Cost(int[] hand) => Shape(hand) + (_last == null ? 0 : Movement(_last, hand));

    /// <summary>All voicings of the chord inside the range, lowest voice first.</summary>
    IEnumerable<int[]> Hands(Chord chord, int[] hand, int voice, int from)
    {
        if (voice == hand.Length)
        {
            if (IsComplete(chord, hand))
                yield return (int[])hand.Clone();
            yield break;
        }
        for (int pitch = from; pitch <= track.Range.High; pitch++)
        {
            if (!Fits(chord, pitch))
                continue;
            hand[voice] = pitch;
            foreach (int[] done in Hands(chord, hand, voice + 1, pitch + 2))
                yield return done;
        }
    }

    bool Is(Chord chord, int tone, int pitch) => (pitch - scale.Pitch(chord.Degree + tone - 1, 4)) % 12 == 0;

    /// <summary>A chord with a seventh may have the ninth, too, unless that is a semitone away from root or third.</summary>
    bool Fits(Chord chord, int pitch)
    {
        int Step(int tone) => scale.Pitch(chord.Degree + tone, 4) - scale.Pitch(chord.Degree + tone - 1, 4);
        return scale.Holds(chord, pitch) || chord.Seventh && Is(chord, 9, pitch) && Step(1) == 2 && Step(2) == 2;
    }

    /// <summary>The third and the seventh must be there; the root may be left to the bass.</summary>
    bool IsComplete(Chord chord, int[] hand) =>
        hand.Any(p => Is(chord, 3, p))
        && (!chord.Seventh || hand.Any(p => Is(chord, 7, p)))
        && hand.Select(p => p % 12).Distinct().Count() == hand.Length;

    float Shape(int[] hand)
    {
        float cost = MathF.Abs((float)hand.Average() - _goal) * OffGoal;
        for (int i = 1; i < hand.Length; i++)
            cost += (hand[i] - hand[i - 1]) switch
            {
                2 => Cluster,
                > 9 => Hole,
                _ => 0,
            };
        return cost;
    }

    float Movement(int[] last, int[] hand)
    {
        float cost = 0;
        for (int i = 0; i < hand.Length; i++)
        {
            cost += Math.Abs(hand[i] - last[i]);
            for (int j = i + 1; j < hand.Length; j++)
            {
                int now = (hand[j] - hand[i]) % 12;
                if (now is 0 or 7 && now == (last[j] - last[i]) % 12 && hand[i] != last[i])
                    cost += Parallel;
            }
        }
        if (cost == 0)
            cost = Frozen;
        return cost + (hand[^1] == last[^1] ? SleepyTop * (1 + _topRests) : 0);
    }
}
