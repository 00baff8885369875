using System.Collections.Concurrent;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>All sounds that content names, by group and name. Read once for the whole process, because it never changes.</summary>
sealed class SoundTable
{
    static readonly Lazy<SoundTable> Found = new(() => new());

    readonly Dictionary<string, SoundGroup> _groups;
    readonly Dictionary<(string Group, string Name), SoundSource> _sounds = [];
    readonly ConcurrentDictionary<(SoundSource Shared, string Owner), SoundSource> _versions = [];
    readonly ConcurrentDictionary<string, SoundSource?> _paths = [];
    readonly ConcurrentDictionary<(string Name, string Place), SoundSource[]> _playlists = [];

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

    /// <param name="owner">Whoever makes it: what sounds different with each of them is found in this one's version.</param>
    public SoundSource? Find(string group, string name, string owner = "") =>
        _sounds.GetValueOrDefault((group, name)) is { } shared ? _versions.GetOrAdd((shared, owner), static key => Version(key.Shared, key.Owner)) : null;

    /// <summary>A path's last part names the recipe.</summary>
    public SoundSource? Find(string path) =>
        _paths.GetOrAdd(path, static path => Cookbook.Shipped.Find(path) is { } recipe ? SoundSource.Of(recipe, path) : null);

    public SoundSource[] Playlist(string name, string place) =>
        _playlists.GetOrAdd((name, place), static list => [.. SongBook.Shipped.Playlist(list.Name, list.Place).Select(SoundSource.Of)]);

    static SoundSource Version(SoundSource shared, string owner) =>
        shared.Recipe is { } recipe && Cookbook.Shipped.Version(recipe, owner) is var own && own != recipe ? SoundSource.Of(own, shared.Path) : shared;
}
