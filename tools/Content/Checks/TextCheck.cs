using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that every text that the game uses exists in all languages, with the same placeholders.</summary>
static partial class TextCheck
{
    const string English = "English";
    const int Sentence = 4;             // words: fewer may be the same in both languages
    const char FirstWide = '\u2E80';    // from here on, a character is as wide as two letters

    public static IEnumerable<string> Find()
    {
        using App app = new(new HeadlessHost());
        DataFile source = Open(English);
        Dictionary<string, Row> texts = ByKey(source);
        foreach (string language in Texts.Languages)
        {
            DataFile file = language == English ? source : Open(language);
            Dictionary<string, Row> others = language == English ? texts : ByKey(file);
            foreach (string missing in texts.Keys.Except(others.Keys))
                yield return $"{file.Name}:{LineFor(missing, texts, others)}: {missing} is missing";
            foreach (string unknown in others.Keys.Except(texts.Keys))
                others[unknown].Wrong("key", unknown, "does not exist in English");
            foreach (var (key, row) in others)
                if (row.Text("text", out string text) && texts.TryGetValue(key, out Row? original))
                    CheckText(row, text, original);
            foreach (string mistake in file.Mistakes)
                yield return mistake;
        }
        foreach (var (place, term) in Terms.Of().Concat(Terms.Asked()).DistinctBy(asked => asked.Term))
            if (!texts.ContainsKey(term))
                yield return $"{place}: {source.Name} has no text \"{term}\"";
    }

    /// <summary>The line for a missing text: below the one that precedes it in English.</summary>
    static int LineFor(string missing, Dictionary<string, Row> texts, Dictionary<string, Row> others) =>
        texts.Keys.TakeWhile(key => key != missing).LastOrDefault(others.ContainsKey) is { } before ? others[before].Line + 1 : 1;

    static void CheckText(Row row, string text, Row original)
    {
        string marks = Marks(text), wanted = Marks(original["text"]);
        if (marks != wanted)
            row.Wrong("text", text, wanted == "" ? $"has {marks}, but English has not"
                : $"has {(marks == "" ? "nothing" : marks)} where English has {wanted}");
        if (!IsClosed(text))
            row.Wrong("text", text, "has a colour tag that is not closed, or a broken tag");
        if (row != original && text == original["text"] && Word().Count(Tag().Replace(text, "")) >= Sentence && !row["key"].EndsWith("_name", StringComparison.Ordinal))
            row.Wrong("text", text, "is still English");
        if (Loose().IsMatch(text))
            row.Wrong("text", text, "has a normal space before : ; ! ? or », or after « (write a no-break space, or it may begin a line)");
        int length = Mark().Replace(Tag().Replace(text, ""), "0").Sum(sign => sign < FirstWide ? 1 : 2);
        if (row.Int("max", out int max) && length > max)
            row.Wrong("text", text, $"is too long: {length} letters, but only {max} fit");
    }

    /// <summary>All placeholders, sorted, as their order may differ between languages.</summary>
    static string Marks(string text) => string.Join(' ', Mark().Matches(text).Select(m => m.Value).Distinct().Order(StringComparer.Ordinal));

    /// <summary>Whether each tag for a colour or bold text is closed before the next one.</summary>
    static bool IsClosed(string text)
    {
        string[] tags = [.. Tag().Matches(text).Select(m => m.Value)];
        return tags.Length % 2 == 0 && tags.Chunk(2).All(pair => pair[1] == (pair[0] == "[b]" ? "[/b]" : "[-]"))
            && Tag().Replace(text, "").IndexOfAny(['[', ']']) < 0;
    }

    static DataFile Open(string language) => new($"content/texts/{language}.csv", ContentFolder.Shipped.Text($"texts/{language}.csv") ?? "");

    static Dictionary<string, Row> ByKey(DataFile file)
    {
        Dictionary<string, Row> texts = [];
        foreach (Row row in file.Rows)
            if (row.Text("key", out string key) && !texts.TryAdd(key, row))
                row.Wrong("key", key, "is there twice");
        return texts;
    }

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Mark();

    [GeneratedRegex(@"\p{L}{2,}")]
    private static partial Regex Word();

    [GeneratedRegex(" [:;!?»]|« ")]
    private static partial Regex Loose();

    [GeneratedRegex(@"\[(?:-|/?b|[0-9A-Fa-f]{6})\]")]
    private static partial Regex Tag();
}
