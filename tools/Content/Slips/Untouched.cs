using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>The content as it is on the disk. What was read from it once serves all trials that change something else: reading takes most of their time.</summary>
static class Untouched
{
    /// <summary>The files that each of these is read from. Anything that is not listed is read again.</summary>
    static readonly Dictionary<string, string[]> Sources = new()
    {
        [nameof(LayoutFile)] = ["screens"],
        [nameof(TextTable)] = ["texts"],
        [nameof(Theme)] = ["interface"],
        [nameof(Typeface)] = ["interface"],
        [nameof(SpriteTable)] = ["sprites", "drawings"],
        [nameof(Cookbook)] = ["sounds"],
        [nameof(SongBook)] = ["songs"],
        [nameof(SoundTable)] = ["sounds", "songs"],
        [nameof(Roster)] = ["tables"],
        [nameof(StyleTable)] = ["tables"],
        [nameof(Moves)] = ["tables", "clips"],
        ["MovementReader"] = ["tables", "clips"],
        [nameof(Arena)] = ["arenas"],
        [nameof(EffectBook)] = ["effects"],
    };

    public static ContentFolder Folder { get; } = new(ContentFolder.Shipped.Place) { Flaws = _ => { } };

    public static ContentFolder With(Slip slip, IReadOnlyDictionary<string, string> edits, Action<string> flaws)
    {
        ContentFolder folder = new(Folder.Place) { Edits = edits, Flaws = flaws };
        string source = slip.File.Split('/', '.')[0];
        foreach (var (key, made) in Folder.Shared)
            if (source != "aliases" && Sources.TryGetValue(KindOf(key.Item1), out string[]? sources) && !sources.Contains(source))
                folder.Shared[key] = made;
        return folder;
    }

    static string KindOf(Type made) => (made.IsGenericType ? made.GetGenericArguments()[0] : made).Name;
}
