using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Reads a song's notes as a strict but friendly teacher would: tune, harmony, form.</summary>
public static class NoteCheck
{
    const int Rounds = 4;   // each makes its free choices anew, so one alone proves little

    public static void Run(Song song, Findings findings)
    {
        FormCheck.Run(song, Performer.Play(song), findings);
        for (int pass = 0; pass == 0 || pass < Rounds && song.Loops; pass++)
        {
            IReadOnlyList<Note> notes = Performer.Play(song, pass);
            MelodyCheck.Run(song, notes, findings);
            HarmonyCheck.Run(song, notes, findings);
        }
    }
}
