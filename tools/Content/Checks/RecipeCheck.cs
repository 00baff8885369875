using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Checks that every robot, place and effect can be read.</summary>
static class RecipeCheck
{
    const float LargestPart = 2;            // metres, of what is no thing for a special

    static readonly string[] OwnClips = ["sp1", "sp2", "sp3", "win"];

    /// <summary>One check for each of them, so that a mistake in one does not hide the others.</summary>
    public static IEnumerable<Check> Each =>
    [
        .. Names("robots").Union(Cast.All).Select(robot => new Check(_ => Read(content => RobotReader.Read(content, robot)))),
        .. Cast.All.Select(robot => new Check(_ => FindBareBones(robot))),
        .. Cast.All.SelectMany(robot => OwnClips.Select(clip => new Check(_ => Read(_ => Cast.Moves(robot)[clip])))),
        .. from arena in Names("arenas") from won in (bool[])[false, true] select new Check(_ => Read(content => ArenaReader.Load(content, arena, won))),
        .. EffectBook.Of(ContentFolder.Shipped).Entries.DistinctBy(effect => effect.Recipe).Select(effect => new Check(_ => Read(content => ReadEffects(content, effect.Recipe)))),
        new(_ => FindPoses()),
        new(_ => FindClips()),
        new(_ => FindEffects()),
        new(_ => FindProps()),
        new(_ => FindBareThings()),
        new(_ => FindHugeParts()),
        new(_ => FindLostCameras()),
    ];

    static IEnumerable<string> Names(string folder) =>
        ContentFolder.Shipped.List(folder).Select(path => path[(folder.Length + 1)..]).Where(name => !name.Contains('/'));

    /// <summary>The readers of recipes report their mistakes themselves.</summary>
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

    /// <summary>Clips show effects by their names.</summary>
    static IEnumerable<string> FindEffects()
    {
        EffectBook effects = EffectBook.Of(ContentFolder.Shipped);
        foreach (string file in ContentFolder.Shipped.List("clips").Select(name => ContentFolder.Shipped.File(name, ending => ending == ".txt")).OfType<string>())
            foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, file))
                if (line.Words is ["effect", var name, ..] && !effects.Has(name))
                    yield return $"{line.Where}: there is no effect \"{name}\"";
    }

    /// <summary>Clips move the things that their robot stands into the ring.</summary>
    static IEnumerable<string> FindProps()
    {
        ILookup<string, string> things = Check.Lines("robots").Where(line => line.Words is ["drawn", _, "on", "Ring", ..])
            .ToLookup(line => Path.GetFileName(line.File), line => line[1]);
        return Check.Lines("clips/robots").Where(line => line.Words is ["prop", var name, ..] && !things[Path.GetFileName(line.File)].Contains(name))
            .Select(line => $"{line.Where}: {Path.GetFileNameWithoutExtension(line.File)} has no \"{line[1]}\" on the ring");
    }

    /// <summary>Without its "on BONE" a part hangs on the bone of those above it, and its own one is bare.</summary>
    static IEnumerable<string> FindBareBones(string robot)
    {
        Robot body = RobotReader.Load(ContentFolder.Shipped, robot, bakedFolder: null, kept: []);
        return Enumerable.Range(0, Rig.Count).Where(bone => bone is not (Rig.Spine or Rig.Belly) && body.Hull[bone] is [])
            .Select(bone => $"content/robots/{robot}.txt:1: no part hangs on {Rig.Names[bone]}");
    }

    /// <summary>The same for what a robot has besides: loose parts, marks, and what it takes into its hands.</summary>
    static IEnumerable<string> FindBareThings()
    {
        ILookup<string, string> shaped = Check.Lines("robots").Where(line => line.Words[0] is "on" or "mark" or "stowed")
            .ToLookup(line => line.File, line => string.Join(' ', line.Words.SkipWhile(word => word != "on").Skip(1).TakeWhile(word => word != "at")));
        return from line in Check.Lines("robots").Where(line => line.Words[0] is "drawn" or "loose" or "mark" or "stowed")
               let name = string.Join(' ', line.Words[1..].TakeWhile(word => word != "on"))
               where !shaped[line.File].Contains(name)
               select $"{line.Where}: no parts follow an \"on {name}\"";
    }

    /// <summary>A part of the body that is larger than its robot has lost a point.</summary>
    static IEnumerable<string> FindHugeParts()
    {
        HashSet<(string, string)> things = [];
        string on = "";
        foreach (TextLine line in Check.Lines("robots"))
            if (line.Words[0] is "drawn" or "stowed")
                things.Add((line.File, line[1]));
            else if (line.Words[0] is "on" or "robot")
                on = line.Words[^1];
            else if (!things.Contains((line.File, on)) && line.Words[0] is "box" or "cyl" or "ball" or "fin" or "plate" or "lathe" or "capsule"
                && line.Words.Skip(2).TakeWhile(word => Numeral.TryRead(word, out _)).Select(Numeral.Read).Any(size => MathF.Abs(size) > LargestPart))
                yield return $"{line.Where}: \"{line.Text}\" is larger than {LargestPart} m";
    }

    /// <summary>After its last shot a special gives the picture back to the fight.</summary>
    static IEnumerable<string> FindLostCameras()
    {
        TextLine[] lines = [.. Check.Lines("clips/robots").Where(line => line.Words[0] is "clip" or "camera")];
        return lines.Zip(lines.Skip(1)).Where(pair => pair.First.Words[0] == "camera" && pair.First[1] != "home" && pair.Second.Words[0] == "clip")
            .Select(pair => $"{pair.First.Where}: no \"camera home\" follows before the next clip");
    }

    /// <summary>A mistyped clip is never played: another one of this name, or none, takes its place. The rules ask for those that have frame data, the pictures for a few more.</summary>
    static IEnumerable<string> FindClips()
    {
        StyleTable table = StyleTable.Of(ContentFolder.Shipped);
        AskedNames asked = new(ContentFolder.Shipped);
        HashSet<string> known = [.. table.Styles.SelectMany(table.Needed), .. Cast.Styles];
        return Check.Lines("clips").Where(line => line.Words is ["clip", var name, ..] && !known.Contains(name) && !asked.IsInCode(name))
            .Select(line => $"{line.Where}: nobody plays a clip \"{line[1]}\"");
    }

    static IEnumerable<string> FindPoses()
    {
        Moves portraits = Moves.OfStyle(ContentFolder.Shipped, "portrait");
        return Cast.Styles.Where(style => !portraits.Has(style)).Select(style => $"content/clips/portrait.txt: there is no pose for the style {style}");
    }
}
