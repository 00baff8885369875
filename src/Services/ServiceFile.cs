using System.Text.Json.Nodes;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>Reads the services' files again for each request, so that they can be edited at any time.</summary>
static class ServiceFile
{
    const string Folder = "services/";

    public static byte[]? Bytes(ContentFolder content, string name) => content.Read(Folder + name);

    /// <summary>Empty if the file is missing.</summary>
    public static DataFile Table(ContentFolder content, string name) =>
        new($"content/{Folder}{name}", content.Text(Folder + name) ?? "", Log.Error);

    /// <summary>Null if the file is missing; an error names the line of a mistake.</summary>
    public static JsonNode? Tree(ContentFolder content, string name)
    {
        if (Bytes(content, name) == null)
            return null;

        try
        {
            JsonNode? tree = new JsonFile(content, Folder + name).Root;
            if (tree is JsonArray entries && entries.RemoveAll(entry => entry == null) > 0)
                Log.Error($"content/{Folder}{name}: null is no entry, and left out");
            return tree;
        }
        catch (RecipeError mistake)
        {
            Log.Error(mistake.Message);
            return null;
        }
    }

    /// <summary>The files below a folder, by their names in it.</summary>
    public static IEnumerable<string> Names(ContentFolder content, string folder) =>
        content.List(Folder + folder).Select(path => content.File(path, _ => true)!).Select(file => file[(Folder + folder).Length..]);

    /// <summary>An entry in the format of replies: objects as JSON texts, and all other texts translated.</summary>
    public static JsonObject Complete(JsonObject entry, Func<string, string> text)
    {
        JsonObject complete = [];
        foreach (var (name, value) in entry)
            complete[name] = value switch
            {
                JsonObject action => action.ToJsonString(),
                JsonValue plain when plain.TryGetValue(out string? words) => text(words),
                _ => value?.DeepClone(),
            };
        return complete;
    }
}
