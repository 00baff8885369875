using System.Text.RegularExpressions;

namespace Clankdown.Engine;

/// <summary>Aliases for content paths, a line each: the path that is asked for = the path of the file. The comment at the top of the file explains them.</summary>
sealed partial class Aliases
{
    readonly Dictionary<string, string> _single = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(Regex Asked, string Place)> _patterns = [];

    /// <param name="file">If it is missing, there are none.</param>
    public Aliases(ContentFolder content, string file)
    {
        if (content.Text(file) != null)
            content.ReadLines(file, line => Read(line.Text));
    }

    void Read(string rule)
    {
        if (rule.Split(" = ", StringSplitOptions.TrimEntries) is not [var asked, var place])
            throw new FormatException($"\"{rule}\" is no alias (write: asked = place)");
        if (asked.EndsWith('/') != place.EndsWith('/'))
            throw new FormatException("a folder can only stand for a folder (end both with /, or none)");
        if (BlankOfOnly(place, asked) is { } unknown)
            throw new FormatException($"{unknown} does not stand in what is asked for");
        if (place.Contains('{') && BlankOfOnly(asked, place) is { } unused)
            throw new FormatException($"{unused} does not stand in the place");

        if (asked.EndsWith('/') || asked.Contains('{'))
            _patterns.Add((Pattern(asked), place));
        else if (!_single.TryAdd(asked, place))
            throw new FormatException($"{asked} stands here twice");
    }

    /// <summary>A blank that the first text has, but not the other.</summary>
    static string? BlankOfOnly(string text, string other) => Blank().Matches(text).FirstOrDefault(blank => !other.Contains(blank.Value))?.Value;

    /// <summary>Where the asked path lies, or null if no alias fits.</summary>
    public string? Place(string asked)
    {
        if (_single.TryGetValue(asked, out string? single))
            return single;

        foreach (var (pattern, place) in _patterns)
            if (pattern.Match(asked) is { Success: true } match)
                return Blank().Replace(place, blank => match.Groups[blank.Groups[1].Value].Value) + match.Groups["rest"].Value;
        return null;
    }

    /// <summary>A blank that occurs twice has to stand for the same text both times.</summary>
    static Regex Pattern(string asked)
    {
        HashSet<string> seen = [];
        string pattern = Blank().Replace(Regex.Escape(asked).Replace("\\{", "{"), Group);
        string rest = asked.EndsWith('/') ? "(?<rest>.+)" : "";
        return new($"^{pattern}{rest}$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

        string Group(Match blank)
        {
            string name = blank.Groups[1].Value;
            return seen.Add(name) ? $"(?<{name}>[^/]+)" : $"\\k<{name}>";
        }
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Blank();
}
