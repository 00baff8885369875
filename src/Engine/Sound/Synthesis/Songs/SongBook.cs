namespace Clankdown.Engine.Synthesis;

/// <summary>All songs of content/songs.</summary>
public sealed class SongBook
{
    public const string Folder = "songs";

    static readonly Lazy<SongBook> Found = new(() => new(ContentFolder.Shipped));

    public SongBook(ContentFolder content) =>
        Songs = [.. content.List(Folder).Select(name => content.File(name, ending => ending == ".txt"))
            .OfType<string>().Select(file => SongReader.Read(content, file))];

    /// <summary>The game's own songs, read once.</summary>
    public static SongBook Shipped => Found.Value;

    public IReadOnlyList<Song> Songs { get; }

    public Song? Find(string name) => Songs.FirstOrDefault(song => song.Name == name);

    /// <summary>
    /// The songs of a playlist, in their order on the disk. A place hears those that are at home there, first what is heard nowhere else;
    /// without any, those that are at home nowhere, and else all.
    /// </summary>
    public IReadOnlyList<Song> Playlist(string name, string place = "")
    {
        Song[] all = [.. Songs.Where(song => song.Playlists.Contains(name))];
        Song[] own = [.. all.Where(song => song.Places.Contains(place)).OrderBy(song => song.Places.Count)];
        Song[] common = [.. all.Where(song => song.Places is [])];
        return own is not [] ? own : common is not [] ? common : all;
    }
}
