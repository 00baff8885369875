using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// The longest texts that the game can show in a label, such as the longest name of a robot. Texts with the same column "place"
/// can replace each other.
/// </summary>
sealed partial class LongTexts
{
    static readonly ConcurrentDictionary<string, LongTexts> Known = [];

    static readonly Lazy<Dictionary<string, string>> Kinds = new(() => Read("English", "place"));

    readonly Dictionary<string, string> _texts;
    readonly ConcurrentDictionary<(string Kind, bool Word), string> _longest = [];

    LongTexts(string language) => _texts = Read(language, "text");

    public static LongTexts Of(string language) => Known.GetOrAdd(language, l => new(l));

    /// <summary>Puts them into all labels of a page, until the result is disposed.</summary>
    /// <param name="word">Whether to use the texts with the longest word instead.</param>
    public IDisposable Fill(Node page, bool word)
    {
        Filled filled = new();
        foreach (Label label in page.All<Label>(off: true))
            if (label is { IsSample: true, Term: { } term })
            {
                filled.Before.Add((label, term));
                label.Term = Longest(term, word);
            }
        return filled;
    }

    string Longest(string term, bool word)
    {
        if (term.StartsWith('='))
            return Inside().Replace(term, match => $"@{Longest(match.Groups[1].Value, word)}@");

        string[] part = term.Split('|', 2);
        if (!Kinds.Value.TryGetValue(part[0], out string? kind))
            return term;

        string longest = _longest.GetOrAdd((kind, word), _ => Kinds.Value.Where(pair => pair.Value == kind && _texts.ContainsKey(pair.Key)).Select(pair => pair.Key)
            .MaxBy(key => word ? _texts[key].Split(' ', '-', '\n').Max(w => w.Length) : _texts[key].Length)!);
        return part.Length > 1 ? $"{longest}|{part[1]}" : longest;
    }

    static Dictionary<string, string> Read(string language, string field) =>
        new DataFile(language, File.ReadAllText(Path.Combine(ContentFolder.Shipped.Place, "texts", language + ".csv"))).Rows
            .ToDictionary(row => row["key"], row => row[field]);

    [GeneratedRegex("@([^@\n]+)@")]
    private static partial Regex Inside();

    sealed class Filled : IDisposable
    {
        public List<(Label Label, string Term)> Before { get; } = [];

        public void Dispose()
        {
            foreach ((Label label, string term) in Before)
                label.Term = term;
        }
    }
}
