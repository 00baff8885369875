using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds missing translations: every text that tables, layouts and code ask for must exist in all languages, with the same placeholders, and no other may.</summary>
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
            CheckSkills(tables["skills"], others);
            CheckTasks(tables["quests"], others, language == English);
            foreach (string mistake in file.Mistakes)
                yield return mistake;
        }
        (string Place, string Term)[] terms = [.. Terms.Of(tables).Concat(Terms.Asked()).DistinctBy(asked => asked.Term)];
        foreach (var (place, term) in terms)
            if (!texts.ContainsKey(term))
                yield return $"{place}: {source.Name} has no text \"{term}\"";
        AskedNames names = new(ContentFolder.Shipped);
        foreach (string idle in texts.Keys.Except(terms.Select(asked => asked.Term)).Where(key => !names.Has(key) && !names.HasText(key)))
            yield return $"{source.Name}:{texts[idle].Line}: nobody asks for the text {idle}";
        foreach (string counted in SourceCode.Files.SelectMany(file => Counted().Matches(file.Text)).Select(call => call.Groups[1].Value).Distinct())
            foreach (var (key, row) in texts)
                if (Numbered(counted, key) is > 1 and var number && counted.Replace("{0}", $"{number - 1}") is var before && !texts.ContainsKey(before))
                    yield return $"{source.Name}:{row.Line}: {key} is never shown: the game counts these texts, and {before} is missing";
    }

    /// <summary>The number in a key like "tip_text_{0}"; 0 if it is another text.</summary>
    static int Numbered(string counted, string key) => counted.Split("{0}") is [var start, var end] && key.Length > start.Length + end.Length
        && key.StartsWith(start, StringComparison.Ordinal) && key.EndsWith(end, StringComparison.Ordinal)
        && int.TryParse(key[start.Length..^end.Length], out int number) ? number : 0;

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

    /// <summary>A robot's card names all its own skills, and every text about a skill states its figure.</summary>
    static void CheckSkills(IReadOnlyList<Row> skills, Dictionary<string, Row> texts)
    {
        foreach (Row skill in skills)
        {
            if (texts.TryGetValue($"{skill["id"]}_disc_text", out Row? told))
                CheckFigure(skill, told);
            foreach (string robot in skill["whose"] == nameof(PassiveSkills.AppliedOn.Player) ? skill["robots"].Split(':') : [])
                if (texts.TryGetValue($"{skill["id"]}_text", out Row? name) && texts.TryGetValue($"{robot}_ability_text", out Row? card))
                {
                    if (!card["text"].Contains(name["text"], StringComparison.Ordinal))
                        card.Wrong("text", card["text"], $"does not name {robot}'s skill \"{name["text"]}\" ({skill["id"]})");
                    CheckFigure(skill, card);
                }
        }
    }

    /// <summary>Points or per cent. How many times faster something goes, a text says in words.</summary>
    static void CheckFigure(Row skill, Row told)
    {
        if (skill["changes"].EndsWith("_Gain", StringComparison.Ordinal) || !skill.Float("by", out float by))
            return;

        string figure = Math.Round(Math.Abs(by) * (skill["of"] == nameof(PassiveSkills.CalculateBasedOn.Min) ? 1 : 100), 2).ToString(Globals.ci);
        if (!Number().Matches(told["text"]).Any(number => number.Value.Replace(',', '.') == figure))
            told.Wrong("text", told["text"], $"does not name the {figure} of {skill["id"]}");
    }

    /// <summary>When a task changes, its texts have to change, too, in all languages.</summary>
    static void CheckTasks(IReadOnlyList<Row> tasks, Dictionary<string, Row> texts, bool isEnglish)
    {
        foreach (Row task in tasks)
        {
            if (!texts.TryGetValue($"Quest_{task["section"]}_{task["set"]}_{task["quest"]}", out Row? told))
                continue;

            string text = told["text"], place = $"content/tables/quests.csv:{task.Line}";
            string[] figures = [.. Number().Matches(Thousands().Replace(text, "")).Select(number => number.Value)];
            if (isEnglish && text != task["#text"])
                told.Wrong("text", text, $"is not the task of {place}, \"{task["#text"]}\"");
            else if (figures.Length > 0 && !QuestCheck.Figures(task).SelectMany(Written).Any(figures.Contains))
                told.Wrong("text", text, $"does not name how often {place} asks for it");
        }
    }

    /// <summary>In figures, or with the thousands as a word.</summary>
    static string[] Written(string figure) => [figure, figure.Replace("000", "", StringComparison.Ordinal)];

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

    [GeneratedRegex(@"Texts\.Count\(""([^""]+)""\)")]
    private static partial Regex Counted();

    [GeneratedRegex(@"\{\d\}|\*")]
    private static partial Regex Mark();

    [GeneratedRegex(@"\p{L}{2,}")]
    private static partial Regex Word();

    [GeneratedRegex(@"\d+(?:[.,]\d+)?")]
    private static partial Regex Number();

    [GeneratedRegex(@"(?<=\d)[.,\s](?=\d{3}\b)")]
    private static partial Regex Thousands();

    [GeneratedRegex(" [:;!?»]|« ")]
    private static partial Regex Loose();

    [GeneratedRegex(@"\[(?:-|/?b|[0-9A-Fa-f]{6})\]")]
    private static partial Regex Tag();
}
