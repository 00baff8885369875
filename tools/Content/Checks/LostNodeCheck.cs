using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// Finds nodes that layouts have lost: the code searches for them by name, and no layout has one of that name any more. Where a page can do without, nothing else tells.
/// </summary>
static partial class LostNodeCheck
{
    static readonly Lazy<(string Name, string Where)[]> Searches = new(ReadCode);

    public static IEnumerable<string> Find()
    {
        ContentFolder content = ContentFolder.Shipped;
        HashSet<string> names = [.. ((string[])["screens", "scenes"]).SelectMany(content.List).Select(name => content.File(name, ending => ending == ".xml")).OfType<string>()
            .SelectMany(file => Value().Matches(content.Text(file) ?? "")).SelectMany(value => value.Groups["text"].Value.Split(' ', '/')).Select(Open)];
        foreach (var (name, where) in Searches.Value)
            foreach (string part in Open(name).Split('/').Where(part => !names.Contains(part)))
                if (!part.Contains('*') || !names.Any(new Regex($"^{Regex.Escape(part).Replace(@"\*", ".+")}$").IsMatch))
                    yield return $"{where}: searches for \"{part}\", and no layout has it: has one lost a line?";
    }

    /// <summary>With "*" for each gap that is filled later: "range_{which}" and "range_{column}{ending}" are alike.</summary>
    static string Open(string name) => Gaps().Replace(name, "*");

    /// <summary>What the code also names elsewhere, it makes itself. Names with blanks are bones.</summary>
    static (string, string)[] ReadCode()
    {
        (Match Literal, string Where)[] literals = [.. from file in SourceCode.Files
            from line in file.Text.Split('\n').Index()
            from Match literal in Literal().Matches(line.Item)
            select (literal, $"{file.Name}:{line.Index + 1}")];
        HashSet<string> made = [.. literals.Where(each => !each.Literal.Groups["search"].Success).Select(each => each.Literal.Groups["text"].Value)];
        return [.. literals.Where(each => each.Literal.Groups["search"].Success).Select(each => (each.Literal.Groups["text"].Value, each.Where))
            .Where(search => !search.Value.Contains(' ') && !made.Contains(search.Value)).DistinctBy(search => search.Value)];
    }

    [GeneratedRegex(@"(?<search>\.Search(?:<\w+>)?\()?\$?""(?<text>[^""\\]+)""")]
    private static partial Regex Literal();

    [GeneratedRegex(@"=""(?<text>[^""]+)""")]
    private static partial Regex Value();

    [GeneratedRegex(@"(?:\{[^{}]*\})+")]
    private static partial Regex Gaps();
}
