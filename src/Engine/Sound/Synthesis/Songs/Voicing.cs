namespace Clankdown.Engine.Synthesis;

/// <summary>Chooses chord voicings as a pianist does: near the middle of the track's range, and no finger moves further than it must.</summary>
sealed class Voicing(Scale scale, Track track)
{
    readonly float _middle = (track.Range.Low + track.Range.High) / 2f;
    int[]? _last;
    Chord _chord;

    /// <summary>The keys of the next chord, lowest first. While the chord lasts, they stay the same.</summary>
    public int[] Of(Chord chord)
    {
        if (_last != null && chord == _chord)
            return _last;

        _chord = chord;
        return _last = Hands(chord, new int[track.Voices], 0, track.Range.Low).MinBy(Cost)
            ?? throw new ContentError(track.Where, $"the range of {track.Name} has no room for chord {chord.Degree}");
    }

    /// <summary>In semitones of movement.</summary>
    float Cost(int[] hand) => MathF.Abs((float)hand.Average() - _middle) + (_last == null ? 0 : hand.Zip(_last, (now, last) => Math.Abs(now - last)).Sum());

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
            if (!scale.Holds(chord, pitch))
                continue;
            hand[voice] = pitch;
            foreach (int[] done in Hands(chord, hand, voice + 1, pitch + 1))
                yield return done;
        }
    }

    /// <summary>The third and the seventh must be there, and no tone twice; the root may be left to the bass.</summary>
    bool IsComplete(Chord chord, int[] hand) =>
        hand.Any(pitch => Is(chord, 3, pitch))
        && (!chord.Seventh || hand.Any(pitch => Is(chord, 7, pitch)))
        && hand.Select(pitch => pitch % 12).Distinct().Count() == hand.Length;

    bool Is(Chord chord, int tone, int pitch) => (pitch - scale.Pitch(chord.Degree + tone - 1, 4)) % 12 == 0;
}
