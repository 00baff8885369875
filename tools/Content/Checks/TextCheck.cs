using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds missing translations: every text that tables, layouts and code ask for must exist in all languages, with the same placeholders.</summary>
static partial class TextCheck
{
    const string English = "English";
    const int Sentence = 4;             // words: fewer may be the same in both languages
    const char FirstWide = '\u2E80';    // from here on signs take the room of two letters

    public static IEnumerable<string> Find(DesignTables tables)
    {
        DataFile source = Open(English);
        Dictionary<string, Row> texts = ByKey(source);
        foreach (string language in Texts.Languages)
        {
            DataFile file = language == English ? source : Open(language);
            Dictionary<string, Row> others = language == English ? texts : ByKey(file);
            foreach (string missing in texts.Keys.Except(others.Keys))
                yield return $"{file.Name}:{LineFor(missing, texts, others)}: {missing} is missing";
            foreach (string unknown in others.Keys.Except(texts.Keys))
                others[unknown].Wrong("key", unknown, "is no text that English has");
            foreach (var (key, row) in others)
                if (row.Text("text", out string text) && texts.TryGetValue(key, out Row? original))
                    CheckText(row, text, original);
            foreach (string mistake in file.Mistakes)
                yield return mistake;
        }
        foreach (var (place, term) in Terms.Of(tables).Concat(Terms.Asked()).DistinctBy(asked => asked.Term))
            if (!texts.ContainsKey(term))
                yield return $"{place}: {source.Name} has no text \"{term}\"";
    }

    /// <summary>Where English has it: behind the same neighbour.</summary>
    static int LineFor(string missing, Dictionary<string, Row> texts, Dictionary<string, Row> others) =>
        texts.Keys.TakeWhile(key => key != missing).LastOrDefault(others.ContainsKey) is { } before ? others[before].Line + 1 : 1;

    static void CheckText(Row row, string text, Row original)
    {
        string marks = Marks(text), wanted = Marks(original["text"]);
        if (marks != wanted)
            row.Wrong("text", text, wanted == "" ? $"has {marks}, which English has not"
                : $"has {(marks == "" ? "nothing" : marks)} where English has {wanted}");
        if (!IsClosed(text))
            row.Wrong("text", text, "has a colour that does not end, or a broken tag");
        if (row != original && text == original["text"] && Word().Count(Tag().Replace(text, "")) >= Sentence && !row["key"].EndsWith("_name", StringComparison.Ordinal))
            row.Wrong("text", text, "is still English");
        if (Loose().IsMatch(text))
            row.Wrong("text", text, "lets a line begin with a : ; ! or ? (French wants a no-break space before it)");
        int length = Tag().Replace(text, "").Sum(sign => sign < FirstWide ? 1 : 2);
        if (row.Int("max", out int max) && length > max)
            row.Wrong("text", text, $"is too long: it takes the room of {length} letters, {max} fit");
    }

    /// <summary>All that is filled in, in one order: languages may have another.</summary>
    static string Marks(string text) => string.Join(' ', Mark().Matches(text).Select(m => m.Value).Distinct().Order(StringComparer.Ordinal));

    /// <summary>Each colour and each bold word ends before the next begins.</summary>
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
                row.Wrong("key", key, "stands there twice");
        return texts;
    }

    [GeneratedRegex(@"\{\d\}|\*")]
    private static partial Regex Mark();

    [GeneratedRegex(@"\p{L}{2,}")]
    private static partial Regex Word();

    [GeneratedRegex(" [:;!?»]|« ")]
    private static partial Regex Loose();

    [GeneratedRegex(@"\[(?:-|/?b|[0-9A-Fa-f]{6})\]")]
    private static partial Regex Tag();
}
