using System.Collections.Frozen;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The game's own texts, for replies in the player's language: "@key" stands for one.</summary>
static class Words
{
    const char Mark = '@';
    const string Usual = "English";

    public static string Of(ContentFolder content, string text, string language) =>
        !text.StartsWith(Mark) ? text : Find(content, text[1..], language) ?? Find(content, text[1..], Usual) ?? "";

    static string? Find(ContentFolder content, string key, string language) => content.Once($"words of {language}", () => Read(content, language)).GetValueOrDefault(key);

    static FrozenDictionary<string, string> Read(ContentFolder content, string language) =>
        new DataFile(language, content.Text($"texts/{language}.csv") ?? "").Rows
            .DistinctBy(row => row["key"]).ToFrozenDictionary(row => row["key"], row => row["text"]);
}
