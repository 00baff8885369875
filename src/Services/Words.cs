using System.Collections.Frozen;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The game's own texts, for replies in the player's language: "@key" is replaced.</summary>
static class Words
{
    const char Mark = '@';
    const string Usual = "English", Folder = "texts/";

    public static string Of(ContentFolder content, string text, string language)
    {
        if (!text.StartsWith(Mark))
            return text;

        string key = text[1..];
        return Find(content, key, language) ?? Find(content, key, Usual) ?? "";
    }

    /// <summary>Null if there is no such language: a request can name any.</summary>
    static string? Find(ContentFolder content, string key, string language) =>
        content.List(Folder).Contains(Folder + language) ? content.Once($"words of {language}", () => Read(content, language)).GetValueOrDefault(key) : null;

    static FrozenDictionary<string, string> Read(ContentFolder content, string language) =>
        new DataFile(language, content.Text($"{Folder}{language}.csv") ?? "").Rows
            .DistinctBy(row => row["key"]).ToFrozenDictionary(row => row["key"], row => row["text"]);
}
