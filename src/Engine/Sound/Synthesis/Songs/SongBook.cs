namespace Clankdown.Engine.Synthesis;

/// <summary>All songs of content/songs.</summary>
public sealed class SongBook
{
    public const string Folder = "songs";

    readonly List<Song> _songs = [];

    /// <summary>A song with a mistake is left out.</summary>
    public SongBook(ContentFolder content)
    {
        foreach (string name in content.List(Folder))
            if (content.File(name, ending => ending == ".txt") is { } file)
                content.Try(() => _songs.Add(SongReader.Read(content, file)));
    }

    /// <summary>The game's own songs, read once.</summary>
    public static SongBook Shipped => ContentFolder.Shipped.Once(static () => new SongBook(ContentFolder.Shipped));

    public IReadOnlyList<Song> Songs => _songs;

    public Song? Find(string name) => Songs.FirstOrDefault(song => song.Name == name);

    /// <summary>
    /// The songs of a playlist for a place: those that name the place, first the ones with the fewest places. If there are none, those that
    /// name no place at all, and otherwise all.
    /// </summary>
    public IReadOnlyList<Song> Playlist(string name, string place = "")
    {
        Song[] all = [.. Songs.Where(song => song.Playlists.Contains(name))];
        Song[] own = [.. all.Where(song => song.Places.Contains(place)).OrderBy(song => song.Places.Count)];
        Song[] common = [.. all.Where(song => song.Places is [])];
        return own is not [] ? own : common is not [] ? common : all;
    }
}
