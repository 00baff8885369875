using System.Collections.Concurrent;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>All sounds that content names, by group and name. Read once for the whole process, because it never changes.</summary>
sealed class SoundTable
{
    static readonly Lazy<SoundTable> Found = new(() => new());

    readonly Dictionary<string, SoundGroup> _groups;
    readonly Dictionary<(string Group, string Name), SoundSource> _sounds = [];
    readonly ConcurrentDictionary<string, SoundSource?> _paths = [];
    readonly ConcurrentDictionary<string, SoundSource[]> _playlists = [];

    SoundTable()
    {
        _groups = SoundGroup.ReadAll(ContentFolder.Shipped);
        foreach (Recipe recipe in Cookbook.Shipped.Sounds.Values)
            foreach (string group in recipe.Groups)
                _sounds[(group, recipe.Name)] = SoundSource.Of(recipe, $"{Cookbook.Folder}/{recipe.Name}");
        foreach (Song song in SongBook.Shipped.Songs)
            if (song.Group != "")
                _sounds[(song.Group, song.Name)] = SoundSource.Of(song);
    }

    public static SoundTable Shipped => Found.Value;

    public SoundGroup Group(string name) => _groups.GetValueOrDefault(name) ?? SoundGroup.Unknown;

    public SoundSource? Find(string group, string name) => _sounds.GetValueOrDefault((group, name));

    /// <summary>A path's last part names the recipe.</summary>
    public SoundSource? Find(string path) =>
        _paths.GetOrAdd(path, static path => Cookbook.Shipped.Find(path) is { } recipe ? SoundSource.Of(recipe, path) : null);

    public SoundSource[] Playlist(string name) =>
        _playlists.GetOrAdd(name, static name => [.. SongBook.Shipped.Playlist(name).Select(SoundSource.Of)]);
}
