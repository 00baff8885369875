using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Can one sing it? Tunes go mostly by step, turn back after a leap, breathe, and agree with the chord on the beat.</summary>
static class MelodyCheck
{
    const int WidestRange = 17;           // semitones: an octave and a fourth
    const int WidestLeap = 12;
    const int BigLeap = 7;                // a fifth; after it the tune turns back
    const float LeastSteps = 0.6f;        // of all moves inside a phrase
    const float LeastChordTones = 0.75f;  // of the time that begins on a beat
    const float LongestBreath = 17;       // beats
    const float Rest = 0.12f;             // seconds of silence that end a phrase
    const int ShortestTune = 12;          // fewer notes are a signal, in which the motif's own leaps weigh too much

    public static void Run(Song song, IReadOnlyList<Note> notes, Findings findings)
    {
        foreach (Track track in song.Tracks.Where(track => track.Reading == Reading.Melody))
        {
            Note[] tune = [.. notes.Where(note => note.Track == track)];
            if (tune.Length == 0)
                continue;

            void Rule(bool isWrong, Note at, string what) => findings.AddIf(isWrong, at.Where, $"{track.Name}, bar {at.Bar + 1}: {what}");
            int range = tune.Max(note => note.Pitch) - tune.Min(note => note.Pitch), steps = 0, moves = 0;
            foreach (List<Note> phrase in Phrases(tune))
            {
                float beats = (phrase[^1].End - phrase[0].Start) * song.Tempo / 60;
                Rule(beats > LongestBreath, phrase[^1], $"no breath for {beats:0} beats");
                for (int i = 1; i < phrase.Count; i++)
                {
                    int move = phrase[i].Pitch - phrase[i - 1].Pitch, next = i + 1 < phrase.Count ? phrase[i + 1].Pitch - phrase[i].Pitch : 0;
                    moves++;
                    if (Math.Abs(move) <= 2)
                        steps++;
                    Rule(Math.Abs(move) > WidestLeap, phrase[i], $"leaps {move} semitones");
                    Rule(Math.Abs(move) >= BigLeap && next * move > 0, phrase[i], $"goes on in the same direction after a leap of {move}");
                }
            }
            float stepwise = steps / (float)Math.Max(1, moves), fitting = ChordTones(song, tune);
            Rule(range > WidestRange, tune[0], $"ranges over {range} semitones in the song");
            Rule(tune.Length > ShortestTune && stepwise < LeastSteps, tune[0], $"only {stepwise:P0} of the moves in the song are steps");
            Rule(fitting < LeastChordTones, tune[0], $"only {fitting:P0} chord tones on the beat in the song");
        }
    }

    static IEnumerable<List<Note>> Phrases(Note[] tune)
    {
        List<Note> phrase = [];
        foreach (Note note in tune)
        {
            if (phrase.Count > 0 && note.Start - phrase[^1].End > Rest)
            {
                yield return phrase;
                phrase = [];
            }
            phrase.Add(note);
        }
        yield return phrase;
    }

    static float ChordTones(Song song, Note[] tune)
    {
        Note[] strong = [.. tune.Where(note => note.Step % song.StepsPerBeat == 0)];
        return strong.Where(note => song.Scale.Holds(note.Chord, note.Pitch)).Sum(note => note.Seconds) / MathF.Max(0.01f, strong.Sum(note => note.Seconds));
    }
}
