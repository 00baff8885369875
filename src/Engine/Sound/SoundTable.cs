using System.Collections.Concurrent;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>All sounds that content names, by group and name. Read once for the whole process, because it never changes. A sound with a mistake is silent.</summary>
sealed class SoundTable
{
    readonly ContentFolder _content = ContentFolder.Shipped;
    readonly Cookbook _cookbook = Cookbook.Shipped;
    readonly SongBook _songs = SongBook.Shipped;
    readonly Dictionary<string, SoundGroup> _groups;
    readonly Dictionary<(string Group, string Name), SoundSource> _sounds = [];
    readonly ConcurrentDictionary<(SoundSource Shared, string Owner), SoundSource> _versions = [];
    readonly ConcurrentDictionary<string, SoundSource?> _paths = [];
    readonly ConcurrentDictionary<(string Name, string Place), SoundSource[]> _playlists = [];

    SoundTable()
    {
        _groups = SoundGroup.ReadAll(_content);
        foreach (Recipe recipe in _cookbook.Sounds.Values)
            if (Source(recipe, $"{Cookbook.Folder}/{recipe.Name}") is { } source)
                foreach (string group in recipe.Groups)
                    _sounds[(group, recipe.Name)] = source;
        foreach (Song song in _songs.Songs)
            if (song.Group != "")
                _sounds[(song.Group, song.Name)] = SoundSource.Of(song);
    }

    public static SoundTable Shipped => ContentFolder.Shipped.Once(static () => new SoundTable());

    public SoundGroup Group(string name) => _groups.GetValueOrDefault(name) ?? SoundGroup.Unknown;

    /// <param name="owner">The robot or place that makes the sound. For sounds that differ by owner, this one's version is found.</param>
    public SoundSource? Find(string group, string name, string owner = "")
    {
        if (_sounds.GetValueOrDefault((group, name)) is not { } shared)
            return null;
        return _versions.GetOrAdd((shared, owner), static (key, table) => table.Version(key.Shared, key.Owner), this);
    }

    /// <summary>The groups that have a sound of this name.</summary>
    public IEnumerable<string> GroupsWith(string name) => _sounds.Keys.Where(sound => sound.Name == name).Select(sound => sound.Group);

    /// <summary>The last part of a path is the name of the recipe.</summary>
    public SoundSource? Find(string path) =>
        _paths.GetOrAdd(path, static (path, table) => table._cookbook.Find(path) is { } recipe ? table.Source(recipe, path) : null, this);

    public SoundSource[] Playlist(string name, string place) =>
        _playlists.GetOrAdd((name, place), static (list, songs) => [.. songs.Playlist(list.Name, list.Place).Select(SoundSource.Of)], _songs);

    SoundSource Version(SoundSource shared, string owner)
    {
        if (shared.Recipe is not { } recipe)
            return shared;

        Recipe own = _cookbook.Version(recipe, owner);
        return own == recipe ? shared : Source(own, shared.Path) ?? shared;
    }

    /// <summary>Null if its recipe has a mistake.</summary>
    SoundSource? Source(Recipe recipe, string path)
    {
        SoundSource? source = null;
        _content.Try(() => source = SoundSource.Of(_cookbook, recipe, path));
        return source;
    }
}
