using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that aliases of files (aliases.txt) and pictures (sprites.txt) exist, and that something uses them.</summary>
static partial class AliasCheck
{
    const string Data = "data";         // the game does without some of these files
    const string Robots = "robots";     // each of their folders has some names only
    const string Any = "any";

    public static IEnumerable<string> Find(DesignTables tables)
    {
        ContentFolder content = ContentFolder.Shipped;
        using App app = new(new HeadlessHost());
        AskedNames asked = new(content);
        return
        [
            .. content.Mistakes, .. Find("aliases.txt", asked, place => place.EndsWith('/') ? content.List(place).Count > 0 : content.File(place, _ => true) != null, _ => true),
            .. SpriteTable.Current.Mistakes, .. Find("sprites.txt", asked, SpriteTable.Current.Has, place => SpriteTable.Current.Names.Any(place.IsMatch)),
            .. FindLostPaths(content), .. FindLostPictures(content),
        ];
    }

    /// <summary>What the code asks for and no line leads to any more.</summary>
    static IEnumerable<string> FindLostPaths(ContentFolder content)
    {
        HashSet<string> folders = [.. TextLine.Read(content, "aliases.txt").Select(line => line.Text.Split('/')[0]).Where(folder => folder != Data)];
        HashSet<string> open = [.. folders.Where(folder => !folder.StartsWith(Robots, StringComparison.Ordinal))];
        return AskedNames.Paths(folders, Cast.All.First()).Where(path => content.File(path, _ => true) == null && content.List(path).Count == 0)
            .Concat(AskedNames.Folders(open).Where(folder => content.File(folder + Any, _ => true) == null && content.List(folder).Count == 0))
            .Select(path => $"content/aliases.txt:1: no line tells where \"{path}\" lies");
    }

    /// <summary>The code counts these up: behind a picture that is missing in a row it finds none.</summary>
    static IEnumerable<string> FindLostPictures(ContentFolder content)
    {
        foreach (TextLine line in TextLine.Read(content, "sprites.txt"))
            if (Numbered().Match(line.Text) is { Success: true } row && int.Parse(row.Groups["number"].Value) is > 1 and var number
                && !SpriteTable.Current.Has($"{row.Groups["start"].Value}{number - 1}") && SpriteTable.Current.Has($"{row.Groups["start"].Value}{number - 2}"))
                yield return $"{line.Where}: there is no {row.Groups["start"].Value}{number - 1} before it";
    }

    static IEnumerable<string> Find(string file, AskedNames asked, Func<string, bool> exists, Func<Regex, bool> leads)
    {
        foreach (TextLine line in TextLine.Read(ContentFolder.Shipped, file))
            if (line.Text.Split(" = ") is [var name, var place])
            {
                if (place.Contains('{') ? !leads(new($"^{Gap().Replace(place.Trim(), ".+")}$")) : !exists(place.Trim()))
                    yield return $"{line.Where}: there is no \"{place.Trim()}\"";
                if (name.Contains('{') || name.EndsWith('/') ? !asked.HasStart(Start(name)) || name.Contains('{') && !(asked.HasParts(name) && asked.Fills(name)) : !asked.Has(name.Trim()))
                    yield return $"{line.Where}: nobody asks for \"{name.Trim()}\"";
            }
    }

    /// <summary>What stands before a blank to fill; of a folder the last name, for code may put a path together.</summary>
    static string Start(string name) => name.EndsWith('/') ? name[(name.TrimEnd('/').LastIndexOf('/') + 1)..] : name.Split('{')[0];

    /// <summary>Products, in capitals, come and go.</summary>
    [GeneratedRegex(@"^(?<start>[a-z_]+_)(?<number>\d) =")]
    private static partial Regex Numbered();

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Gap();
}
