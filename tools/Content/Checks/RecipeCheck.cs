using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that the files of all robots, clips, arenas and effects can be read.</summary>
static class RecipeCheck
{
    static readonly string[] OwnClips = ["sp1", "sp2", "sp3", "win"];

    /// <summary>A separate check for each file, so that a mistake in one does not hide the others.</summary>
    public static IEnumerable<Check> Each =>
    [
        .. Names("robots").Union(Cast.All).Select(robot => new Check(() => Read(content => RobotReader.Read(content, robot)))),
        .. Cast.All.SelectMany(robot => OwnClips.Select(clip => new Check(() => Read(_ => Cast.Moves(robot)[clip])))),
        .. from arena in Names("arenas") from won in (bool[])[false, true] select new Check(() => Read(content => ArenaReader.Load(content, arena, won))),
        .. EffectBook.Of(ContentFolder.Shipped).Entries.DistinctBy(effect => effect.Recipe).Select(effect => new Check(() => Read(content => ReadEffects(content, effect.Recipe)))),
        new(FindPoses),
        new(FindClips),
        new(FindLengths),
        new(FindEffects),
        new(FindProps),
    ];

    static IEnumerable<string> Names(string folder) =>
        ContentFolder.Shipped.List(folder).Select(path => path[(folder.Length + 1)..]).Where(name => !name.Contains('/'));

    /// <summary>Reads a file. Its reader reports the mistakes.</summary>
    static IEnumerable<string> Read(Func<ContentFolder, object> recipe)
    {
        recipe(ContentFolder.Shipped);
        return [];
    }

    static EffectBook ReadEffects(ContentFolder content, string recipe)
    {
        EffectBook effects = EffectBook.Of(content);
        foreach (EffectBook.Entry effect in effects.Entries.Where(effect => effect.Recipe == recipe))
            effects.RecipeOf(effect, EffectBook.Families[0]);
        return effects;
    }

    /// <summary>Finds clips with unknown effects.</summary>
    static IEnumerable<string> FindEffects()
    {
        EffectBook effects = EffectBook.Of(ContentFolder.Shipped);
        foreach (string file in ContentFolder.Shipped.List("clips").Select(name => ContentFolder.Shipped.File(name, ending => ending == ".txt")).OfType<string>())
            foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, file))
                if (line.Words is ["effect", var name, ..] && !effects.Has(name))
                    yield return $"{line.Where}: there is no effect \"{name}\"";
    }

    /// <summary>Finds clips with props that their robot does not have.</summary>
    static IEnumerable<string> FindProps()
    {
        ILookup<string, string> things = Check.Lines("robots").Where(line => line.Words is ["drawn", _, "on", "Ring", ..])
            .ToLookup(line => Path.GetFileName(line.File), line => line[1]);
        return Check.Lines("clips/robots").Where(line => line.Words is ["prop", var name, ..] && !things[Path.GetFileName(line.File)].Contains(name))
            .Select(line => $"{line.Where}: {Path.GetFileNameWithoutExtension(line.File)} has no \"{line[1]}\" on the ring");
    }

    /// <summary>Finds clips with unknown names, which are never played. Known are those with frame data, and those that the code names.</summary>
    static IEnumerable<string> FindClips()
    {
        StyleTable table = StyleTable.Of(ContentFolder.Shipped);
        HashSet<string> known = [.. table.Styles.SelectMany(table.Needed), .. Cast.Styles];
        return Check.Lines("clips").Where(line => line.Words is ["clip", var name, ..] && !known.Contains(name) && !SourceCode.Has(name))
            .Select(line => $"{line.Where}: the game never plays a clip \"{line[1]}\"");
    }

    /// <summary>Finds clips that are longer or shorter than their style says; of a style's robots, the first one. Borrowed clips are stretched.</summary>
    static IEnumerable<string> FindLengths() =>
        from robot in Roster.Of(ContentFolder.Shipped).All
        from name in Cast.Moves(robot.Id).Names
        let clip = Cast.Moves(robot.Id)[name]
        where clip.Data is { } data && clip.Length == clip.Written && clip.Length != data.Length
        group clip by (robot.Style, name) into wrong
        select $"{wrong.First().Source(0)}: {wrong.Key.name} has {wrong.First().Length} frames, but its clip_frames in styles.csv is {wrong.First().Data!.Length}";

    static IEnumerable<string> FindPoses()
    {
        Moves portraits = Moves.OfStyle(ContentFolder.Shipped, "portrait");
        return Cast.Styles.Where(style => !portraits.Has(style)).Select(style => $"content/clips/portrait.txt: there is no pose for the style {style}");
    }
}
