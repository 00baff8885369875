using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that aliases of files (aliases.txt) and pictures (sprites.txt) exist, and that something uses them.</summary>
static partial class AliasCheck
{
    public static IEnumerable<string> Find(DesignTables tables)
    {
        ContentFolder content = ContentFolder.Shipped;
        using App app = new(new HeadlessHost());
        AskedNames asked = new(content);
        return
        [
            .. content.Mistakes, .. Find("aliases.txt", asked, place => place.EndsWith('/') ? content.List(place).Count > 0 : content.File(place, _ => true) != null, _ => true),
            .. SpriteTable.Current.Mistakes, .. Find("sprites.txt", asked, SpriteTable.Current.Has, place => SpriteTable.Current.Names.Any(place.IsMatch)),
        ];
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

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Gap();
}
