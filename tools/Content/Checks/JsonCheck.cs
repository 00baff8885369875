using System.Text.Json;

namespace Clankdown.Tools;

/// <summary>Checks that JSON files can be read.</summary>
static class JsonCheck
{
    /// <summary>How people may write JSON: with comments and trailing commas.</summary>
    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static IEnumerable<string> Find(ContentFolder content) =>
        content.List("config").Select(name => content.File(name, ending => ending == ".json")).OfType<string>()
            .SelectMany(file => Read("content/" + file, content.Text(file) ?? ""));

    static IEnumerable<string> Read(string name, string text)
    {
        try
        {
            JsonDocument.Parse(text, Lenient).Dispose();
            return [];
        }
        catch (JsonException e)
        {
            return [$"{name}:{e.LineNumber + 1}: {e.Message.Split(" LineNumber: ")[0]}"];
        }
    }
}
