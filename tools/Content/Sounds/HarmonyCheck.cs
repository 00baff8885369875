using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Do the voices agree? No grinding semitones, chords that move, and a tune that does not stick to the bass.</summary>
static class HarmonyCheck
{
    const float LongestClash = 0.3f;      // seconds
    const float MostMovement = 4;         // semitones a voice and change of chord
    const int LongestStill = 3;           // changes of chord during which the top voice may rest
    const float MostParallels = 0.12f;    // of the beats; a hint for modal music, not a law

    public static void Run(Song song, IReadOnlyList<Note> notes, Findings findings)
    {
        Note[] pitched = [.. notes.Where(note => note.Track.Reading != Reading.Drum).OrderBy(note => note.Start)];
        FindClashes(pitched, findings);
        foreach (Track track in song.Tracks.Where(track => track.Reading == Reading.Voiced))
            JudgeVoices(track, pitched, findings);
        if (song.Tracks.Where(track => track.Reading == Reading.Chord).MinBy(track => track.Range.Low) is { } bass)
            JudgeOuter(song, bass, pitched, findings);
    }

    /// <summary>Semitones and minor ninths that sound together for longer than a passing note.</summary>
    static void FindClashes(Note[] notes, Findings findings)
    {
        for (int i = 0; i < notes.Length; i++)
            for (int j = i + 1; j < notes.Length && notes[j].Start < notes[i].End; j++)
            {
                Note a = notes[i], b = notes[j];
                float together = MathF.Min(a.End, b.End) - b.Start;
                findings.AddIf(
                    Math.Abs(a.Pitch - b.Pitch) is 1 or 13 && together > LongestClash, b.Where,
                    $"bar {b.Bar + 1} step {b.Step + 1}: {b.Track.Name} {Scale.Name(b.Pitch)} grinds against "
                    + $"{a.Track.Name} {Scale.Name(a.Pitch)} for {together:0.0} s");
            }
    }

    static void JudgeVoices(Track track, Note[] notes, Findings findings)
    {
        Note[][] hands = [.. notes.Where(note => note.Track == track).GroupBy(note => (note.Bar, note.Step))
            .Select(hand => hand.OrderBy(note => note.Pitch).ToArray())];
        int changes = 0, moved = 0, still = 0;
        for (int i = 1; i < hands.Length; i++)
        {
            Note[] last = hands[i - 1], now = hands[i];
            if (last[0].Chord == now[0].Chord)
                continue;
            changes++;
            moved += now.Zip(last, (a, b) => Math.Abs(a.Pitch - b.Pitch)).Sum();
            still = now[^1].Pitch == last[^1].Pitch ? still + 1 : 0;
            if (still <= LongestStill)
                continue;
            findings.Add(now[0].Where, $"bar {now[0].Bar + 1}: the top voice of {track.Name} sleeps through {still} chords");
            still = 0;
        }
        float movement = moved / (float)Math.Max(1, changes * track.Voices);
        findings.AddIf(changes > 0 && movement is 0 or > MostMovement, track.Where, $"{track.Name} moves {movement:0.0} semitones a voice and change of chord");
    }

    /// <summary>Tune against bass on the beats: fifths or octaves twice in a row, both moving the same way, thin the music out.</summary>
    static void JudgeOuter(Song song, Track bass, Note[] notes, Findings findings)
    {
        Note[] low = [.. notes.Where(note => note.Track == bass)];
        int moves = 0;
        List<string> parallel = [];
        foreach (Track track in song.Tracks.Where(track => track.Reading == Reading.Melody))
        {
            (int Tune, int Bass, float End)? last = null;
            foreach (Note note in notes.Where(note => note.Track == track && note.Step % song.StepsPerBeat == 0))
            {
                int under = low.LastOrDefault(b => b.Start <= note.Start + 0.03f).Pitch;
                if (under == 0)
                    continue;
                if (last is { } before && note.Start - before.End < 60 / song.Tempo && before.Tune != note.Pitch && before.Bass != under)
                {
                    moves++;
                    int interval = (note.Pitch - under) % 12;
                    if (note.Pitch > before.Tune == under > before.Bass && interval is 0 or 7 && (before.Tune - before.Bass) % 12 == interval)
                        parallel.Add($"{track.Name} in bar {note.Bar + 1}");
                }
                last = (note.Pitch, under, note.End);
            }
        }
        findings.AddIf(
            moves > 10 && parallel.Count > moves * MostParallels, song.File,
            $"tune against bass: {parallel.Count} parallel fifths or octaves in {moves} moves: {string.Join(", ", parallel)}");
    }
}
