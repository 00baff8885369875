using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Checks that each song can be played: its notes, chords and instruments.</summary>
static class SongCheck
{
    public static IEnumerable<string> Find(DesignTables tables)
    {
        Synth synth = new(Cookbook.Shipped);
        foreach (Song song in SongBook.Shipped.Songs)
            ContentFolder.Shipped.Try(() =>
            {
                foreach (Track track in song.Tracks)
                    if (!Cookbook.Shipped.Kinds.ContainsKey(track.Instrument))
                        throw new RecipeError(track.Where, $"there is no instrument \"{track.Instrument}\"");
                Performer.Play(song);
            });
        foreach (Track track in SongBook.Shipped.Songs.SelectMany(song => song.Tracks).DistinctBy(track => track.Instrument))
            if (Cookbook.Shipped.Kinds.ContainsKey(track.Instrument))
                ContentFolder.Shipped.Try(() => synth.Note(track.Instrument, 440, 0.01f, 1, 1).Dispose());

        return Check.Lines("songs").Where(line => line.Words[0] == "place")
            .SelectMany(line => line.Words.Skip(1).Where(place => !NameCheck.Is<eArena>(place) && !SourceCode.Has(place)).Select(place => $"{line.Where}: there is no place \"{place}\""));
    }
}
