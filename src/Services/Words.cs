using System.Text;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The game's own texts, for replies in the player's language: "@key" stands for one.</summary>
static class Words
{
    const char Mark = '@';
    const string Usual = "English";

    public static string Of(ContentFolder content, string text, string language) =>
        !text.StartsWith(Mark) ? text : Find(content, text[1..], language) ?? Find(content, text[1..], Usual) ?? "";

    static string? Find(ContentFolder content, string key, string language) =>
        content.Read($"texts/{language}.csv") is { } bytes
            ? new DataFile(language, Encoding.UTF8.GetString(bytes)).Rows.FirstOrDefault(row => row["key"] == key)?["text"]
            : null;
}
