using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// All words by which code, tables and layouts could ask for something. Code also builds names: "rank_{grade}" and "rank_" stand for all that begin so.
/// Whatever has a name that nothing can ask for is a typo, or is no longer needed.
/// </summary>
sealed partial class AskedNames
{
    const int LeastStart = 4, LeastPart = 2;        // letters: shorter ones would fit everything

    static readonly Lazy<SourceWords> Source = new(ReadCode);

    readonly HashSet<string> _words = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="Words">All texts in quotes.</param>
    /// <param name="Members">The parts of all names.</param>
    /// <param name="Patterns">Texts with gaps, such as "rank_{grade}".</param>
    /// <param name="Nodes">The parts of all paths, and all names.</param>
    sealed record SourceWords(HashSet<string> Words, HashSet<string> Members, Regex[] Patterns, HashSet<string> Nodes, Regex[] NodePatterns);

    public AskedNames(ContentFolder content)
    {
        foreach (string name in ((string[])["tables", "screens", "scenes", "services"]).SelectMany(content.List))
            foreach (string ending in (string[])[".csv", ".xml", ".json", ".txt"])
                _words.UnionWith(Word().Matches(content.Text(name + ending) ?? "").Select(word => word.Value));
    }

    static SourceWords Code => Source.Value;

    /// <summary>What the code asks for by a name that begins and ends so.</summary>
    public static IEnumerable<string> Like(string start, string ending = "") => Code.Words.Where(word =>
        word.StartsWith(start, StringComparison.Ordinal) && word.EndsWith(ending, StringComparison.Ordinal) && word.Length > start.Length + ending.Length && Identifier().Match(word).Value == word);

    /// <summary>Whether the code can ask for it. Also true if there is no source code to search.</summary>
    public bool IsInCode(string name) => Code.Words.Count == 0 || Code.Words.Contains(name) || Code.Patterns.Any(pattern => Fits(pattern, name));

    /// <summary>What stands in the gaps of a pattern are words, too: of a table, or members of the code.</summary>
    bool Fits(Regex pattern, string name) => pattern.Match(name) is { Success: true } match
        && match.Groups.Values.Skip(1).All(gap => IsWord(gap.Value) || gap.Value.Split('_', '-', '/').All(IsWord));

    bool IsWord(string text) => int.TryParse(text, out _) || _words.Contains(text) || Code.Members.Contains(text);

    /// <summary>Whether the code can look for a node of this name: by "close", "pages/close" or "page_{number}", or by a member of an enum.</summary>
    public bool IsNode(string name) => Code.Words.Count == 0 || Code.Nodes.Contains(name) || Code.NodePatterns.Any(pattern => Fits(pattern, name));

    static SourceWords ReadCode()
    {
        HashSet<string> words = new(StringComparer.OrdinalIgnoreCase), members = new(StringComparer.OrdinalIgnoreCase), whole = [], starts = [];
        foreach (var (_, source) in SourceCode.Files)
        {
            whole.UnionWith(Identifier().Matches(source).Select(name => name.Value));
            members.UnionWith(Member().Matches(source).Select(member => member.Value));
            foreach (Match literal in Literal().Matches(source))
            {
                string text = literal.Groups["text"].Value;
                words.Add(text);
                if (literal.Groups["filled"].Length > 0 || text.EndsWith('_') || text.EndsWith('/'))
                    starts.Add(text);
            }
        }
        IEnumerable<string> patterns = starts.Where(start => LettersOf(start) >= LeastStart);
        IEnumerable<string> nodePatterns = Parts(starts).Where(part => LettersOf(part) >= LeastPart && (Hole().IsMatch(part) || part.EndsWith('_')));
        return new(words, members, [.. patterns.Select(PatternOf)], [.. Parts(words), .. whole], [.. nodePatterns.Select(PatternOf)]);

        static int LettersOf(string pattern) => Hole().Replace(pattern, "").Length;
    }

    /// <summary>The names in all paths.</summary>
    static IEnumerable<string> Parts(IEnumerable<string> paths) => paths.SelectMany(path => path.Split('/'));

    static Regex PatternOf(string text) =>
        new($"^{string.Join("(.+)", Hole().Split(text).Select(Regex.Escape))}{(text.EndsWith('_') || text.EndsWith('/') ? "(.+)" : "")}$", RegexOptions.IgnoreCase);

    [GeneratedRegex(@"[^\s""',:;|=<>]+")]
    private static partial Regex Word();

    [GeneratedRegex(@"(?<filled>\$?)""(?<text>(?:[^""\\\n]|\\.)*)""")]
    private static partial Regex Literal();

    [GeneratedRegex(@"[A-Za-z]\w+")]
    private static partial Regex Identifier();

    [GeneratedRegex(@"[A-Za-z][A-Za-z0-9]*")]
    private static partial Regex Member();

    [GeneratedRegex(@"\{[^{}]*\}")]
    private static partial Regex Hole();
}
