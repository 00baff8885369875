using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that the files and pictures exist to which aliases.txt and sprites.txt refer.</summary>
static partial class AliasCheck
{
    public static IEnumerable<string> Find()
    {
        ContentFolder content = ContentFolder.Shipped;
        using App app = new(new HeadlessHost());
        SpriteTable sprites = SpriteTable.Current;
        return
        [
            .. Find("aliases.txt", place => place.Contains('{') || (place.EndsWith('/') ? content.List(place).Count > 0 : content.File(place, _ => true) != null)),
            .. Find("sprites.txt", place => place.Contains('{') ? sprites.Names.Any(new Regex($"^{Gap().Replace(place, ".+")}$").IsMatch) : sprites.Has(place)),
        ];
    }

    static IEnumerable<string> Find(string file, Func<string, bool> exists) =>
        from line in TextLine.Read(ContentFolder.Shipped, file)
        let rule = line.Text.Split(" = ", StringSplitOptions.TrimEntries)
        where rule.Length == 2 && !exists(rule[1])
        select $"{line.Where}: there is no \"{rule[1]}\"";

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Gap();
}
