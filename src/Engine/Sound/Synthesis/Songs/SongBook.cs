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

    /// <summary>The songs of a playlist, in their order on the disk.</summary>
    public IReadOnlyList<Song> Playlist(string name) => [.. Songs.Where(song => song.Playlists.Contains(name))];
}
