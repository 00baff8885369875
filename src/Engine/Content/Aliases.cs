using System.Text.RegularExpressions;

namespace Clankdown.Engine;

/// <summary>Aliases for content paths, a line each: the path that is asked for = the path of the file. The comment at the top of the file explains them.</summary>
sealed partial class Aliases
{
    readonly Dictionary<string, string> _single = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(Regex Asked, string Place)> _patterns = [];

    /// <summary>Lines that cannot be read, each with its number.</summary>
    public List<string> Mistakes { get; } = [];

    public Aliases(string text)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            if (line.Trim() is { Length: > 0 } rule && rule[0] != '#')
                Read(rule, number);
        }
    }

    void Read(string rule, int number)
    {
        if (rule.Split(" = ", StringSplitOptions.TrimEntries) is not [var asked, var place])
            Mistakes.Add($"{number}: \"{rule}\" is no alias (write: asked = place)");
        else if (asked.EndsWith('/') != place.EndsWith('/'))
            Mistakes.Add($"{number}: a folder can only stand for a folder (end both with /, or none)");
        else if (BlankOfOnly(place, asked) is { } unknown)
            Mistakes.Add($"{number}: {unknown} does not stand in what is asked for");
        else if (place.Contains('{') && BlankOfOnly(asked, place) is { } unused)
            Mistakes.Add($"{number}: {unused} does not stand in the place");
        else if (asked.EndsWith('/') || asked.Contains('{'))
            _patterns.Add((Pattern(asked), place));
        else if (!_single.TryAdd(asked, place))
            Mistakes.Add($"{number}: {asked} stands here twice");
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
