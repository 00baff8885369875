using System.Text.Json;
using System.Text.Json.Nodes;

namespace Clankdown.Engine;

/// <summary>A JSON file of the content folder; comments and trailing commas are allowed. A <see cref="RecipeError"/> names the line of a mistake.</summary>
public sealed class JsonFile
{
    /// <summary>How people may write JSON: with comments and trailing commas.</summary>
    public static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    readonly string _where, _text;

    public JsonFile(ContentFolder content, string file)
    {
        _where = $"content/{file}";
        _text = content.Text(file) ?? throw new RecipeError(_where, "the file is missing");
        try
        {
            Root = JsonNode.Parse(_text, documentOptions: Lenient with { AllowDuplicateProperties = false });
        }
        catch (JsonException e)
        {
            throw new RecipeError($"{_where}:{e.LineNumber + 1 ?? LineOfDuplicate(e.Message)}", e.Message);
        }
    }

    public JsonNode? Root { get; }

    /// <summary>A text field of the root object that must have this many letters.</summary>
    public string Text(string field, int length) =>
        Root is JsonObject all && all[field] is JsonValue value && value.TryGetValue(out string? text) && text.Length == length
            ? text : throw new RecipeError($"{_where}:{LineOf(field)}", $"{field}: a text of {length} letters is needed");

    /// <summary>The exception for a duplicate property has no line number, only the name in quotes.</summary>
    int LineOfDuplicate(string message)
    {
        string? name = message.Split('\'').ElementAtOrDefault(1);
        return LineAt(Math.Max(0, _text.LastIndexOf($"\"{name}\"", StringComparison.Ordinal)));
    }

    /// <summary>The line of a field; if it is missing, the last line, where it can be added.</summary>
    int LineOf(string field)
    {
        int index = _text.IndexOf($"\"{field}\"", StringComparison.Ordinal);
        return LineAt(index >= 0 ? index : _text.TrimEnd().Length);
    }

    int LineAt(int index) => 1 + _text.AsSpan(0, index).Count('\n');
}
