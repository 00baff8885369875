using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// All words by which code, tables and layouts could ask for something. Code also builds names: "rank_{grade}" and "rank_" stand for all that begin so.
/// Whatever has a name that nothing can ask for is a typo, or is no longer needed.
/// </summary>
sealed partial class AskedNames
{
    const int LeastStart = 4;       // letters: shorter ones would fit everything

    static readonly Lazy<(HashSet<string> Words, Regex[] Patterns)> Code = new(ReadCode);

    readonly HashSet<string> _words = new(StringComparer.OrdinalIgnoreCase);

    public AskedNames(ContentFolder content)
    {
        foreach (string name in ((string[])["tables", "screens", "scenes", "services"]).SelectMany(content.List))
            foreach (string ending in (string[])[".csv", ".xml", ".json", ".txt"])
                _words.UnionWith(Word().Matches(content.Text(name + ending) ?? "").Select(word => word.Value));
    }

    /// <summary>Also true where there is no code to look into.</summary>
    public bool Has(string name) =>
        _words.Contains(name) || IsInCode(name);

    /// <summary>Whether the code itself can ask for it.</summary>
    public bool IsInCode(string name) => Code.Value.Words.Count == 0 || Code.Value.Words.Contains(name) || Code.Value.Patterns.Any(pattern => pattern.IsMatch(name));

    /// <summary>Whether somebody asks for names that begin so.</summary>
    public bool HasStart(string start) =>
        Code.Value.Words.Count == 0 || Code.Value.Words.Concat(_words).Any(word => word.StartsWith(start, StringComparison.OrdinalIgnoreCase));

    /// <summary>It does not change while this program runs.</summary>
    static (HashSet<string>, Regex[]) ReadCode()
    {
        string code = Path.Combine(Path.GetDirectoryName(ContentFolder.Shipped.Place)!, "src");
        HashSet<string> words = new(StringComparer.OrdinalIgnoreCase), starts = [];
        if (Directory.Exists(code))
            foreach (string file in Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories))
                foreach (Match literal in Literal().Matches(File.ReadAllText(file)))
                {
                    string text = literal.Groups["text"].Value;
                    words.Add(text);
                    if (literal.Groups["filled"].Length > 0 || text.EndsWith('_') || text.EndsWith('/'))
                        starts.Add(text);
                }
        return (words, [.. starts.Where(start => Hole().Replace(start, "").Length >= LeastStart).Select(PatternOf)]);
    }

    static Regex PatternOf(string text) =>
        new($"^{string.Join(".+", Hole().Split(text).Select(Regex.Escape))}{(text.EndsWith('_') || text.EndsWith('/') ? ".+" : "")}$", RegexOptions.IgnoreCase);

    [GeneratedRegex(@"[^\s""',:;|=<>]+")]
    private static partial Regex Word();

    [GeneratedRegex(@"(?<filled>\$?)""(?<text>(?:[^""\\\n]|\\.)*)""")]
    private static partial Regex Literal();

    [GeneratedRegex(@"\{[^{}]*\}")]
    private static partial Regex Hole();
}
