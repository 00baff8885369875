using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Does the piece hold together without tiring? The motif returns, and no long stretch comes back unchanged.</summary>
static class FormCheck
{
    const int LongestCopy = 4;    // bars

    /// <summary>The game's motif is 5 1 2 4 1. Its first four notes (here as moves in semitones) stay, its end may develop.</summary>
    static readonly int[] Motif = [5, 2, 3];

    public static void Run(Song song, IReadOnlyList<Note> notes, Findings findings)
    {
        foreach (Track track in song.Tracks)
            findings.AddIf(notes.All(note => note.Track != track), track.Where, $"{song.Name}: {track.Name} never plays");
        findings.AddIf(!song.Tracks.Any(track => HasMotif([.. notes.Where(note => note.Track == track)])), song.File, "the motif 5 1 2 4 1 is missing");

        string Content(int bar) => string.Join(' ', notes.Where(note => note.Bar == bar).Select(note => $"{note.Track.Name}{note.Step}:{note.Pitch}").Order());
        int copy = LongestReturn([.. Enumerable.Range(0, song.Bars).Select(Content)]);
        findings.AddIf(copy > LongestCopy, song.File, $"{copy} bars in a row come back unchanged");
    }

    static bool HasMotif(Note[] line) =>
        line.Length > Motif.Length && line[0].Track.Reading is Reading.Melody or Reading.Chord
        && Enumerable.Range(0, line.Length - Motif.Length)
            .Any(i => Motif.Select((move, k) => line[i + k + 1].Pitch - line[i + k].Pitch == move).All(isSame => isSame));

    static int LongestReturn(string[] bars)
    {
        int longest = 0;
        for (int i = 0; i < bars.Length; i++)
            for (int j = i + 1; j < bars.Length; j++)
            {
                int n = 0;
                while (j + n < bars.Length && i + n < j && bars[i + n] == bars[j + n])
                    n++;
                longest = Math.Max(longest, n);
            }
        return longest;
    }
}
