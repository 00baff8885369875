using System.Text.Json;
using System.Text.Json.Nodes;

namespace Clankdown.Engine;

/// <summary>A file of the content folder in JSON; remarks and a last comma are allowed. A <see cref="RecipeError"/> names the line of a mistake.</summary>
public sealed class JsonFile
{
    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly string _where;

    public JsonFile(ContentFolder content, string file)
    {
        _where = $"content/{file}";
        try
        {
            Root = content.Read(file) is { } bytes ? JsonNode.Parse(bytes, documentOptions: Lenient) : throw new RecipeError(_where, "the file is missing");
        }
        catch (JsonException e)
        {
            throw new RecipeError($"{_where}:{e.LineNumber + 1}", e.Message);
        }
    }

    public JsonNode? Root { get; }

    /// <summary>A text of the file's own object that must have this many letters.</summary>
    public string Text(string field, int length) =>
        Root is JsonObject all && all[field] is JsonValue value && value.TryGetValue(out string? text) && text.Length == length
            ? text : throw new RecipeError(_where, $"{field}: a text of {length} letters is needed");
}
