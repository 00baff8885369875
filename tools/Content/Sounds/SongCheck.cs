using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that each song can be played: its notes, chords and instruments.</summary>
static class SongCheck
{
    public static IEnumerable<string> Find()
    {
        Synth synth = new(Cookbook.Shipped);
        foreach (Song song in SongBook.Shipped.Songs)
            ContentFolder.Shipped.Try(() =>
            {
                foreach (Track track in song.Tracks)
                    if (!Cookbook.Shipped.Kinds.ContainsKey(track.Instrument))
                        throw new ContentError(track.Where, $"there is no instrument \"{track.Instrument}\"");
                Performer.Play(song);
            });
        foreach (Track track in SongBook.Shipped.Songs.SelectMany(song => song.Tracks).DistinctBy(track => track.Instrument))
            if (Cookbook.Shipped.Kinds.ContainsKey(track.Instrument))
                ContentFolder.Shipped.Try(() => synth.Note(track.Instrument, 440, 0.01f, 1, 1).Dispose());

        return from line in Check.Lines("songs")
               where line.Words[0] == "place"
               from place in line.Words.Skip(1)
               where !NameCheck.Is<eArena>(place) && !SourceCode.Has(place)
               select $"{line.Where}: there is no place \"{place}\"";
    }
}
