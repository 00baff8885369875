using System.Text.Json;
using System.Text.Json.Nodes;

namespace Clankdown.Online;

/// <summary>Serialises records to JSON and back. Never throws: what cannot be read or written gives null, false or the type's default, and a line in the log.</summary>
public static class QNJsonHelper
{
    const int MostMistakes = 20;

    /// <summary>Writes an object as JSON, without members that are null.</summary>
    public static string? Serialize(object? obj) => Serialize(obj, JsonSettings.WithoutNulls);

    public static string? Serialize(object? obj, JsonSerializerOptions settings) =>
        obj == null ? null : Try("Serialize", () => JsonSerializer.Serialize(obj, obj.GetType(), settings));

    public static T? Deserialize<T>(string? jsonData) => Deserialize<T>(jsonData, JsonSettings.Plain);

    public static T? Deserialize<T>(string? jsonString, JsonSerializerOptions settings) =>
        string.IsNullOrEmpty(jsonString) ? default : Try("Deserialize", () => JsonSerializer.Deserialize<T>(jsonString, settings));

    /// <summary>Reads a file that people edit. A value that cannot be read counts as missing, and the log names its place once; for the first one also its line.</summary>
    public static T? Read<T>(string file, string? text)
    {
        JsonNode? rest = null;
        for (int left = MostMistakes; left > 0 && !string.IsNullOrEmpty(text); left--)
            try
            {
                return rest == null ? JsonSerializer.Deserialize<T>(text, JsonSettings.Plain) : rest.Deserialize<T>(JsonSettings.Plain);
            }
            catch (JsonException e)
            {
                string place = rest == null ? $"{file}:{e.LineNumber + 1}" : file;      // what is left of the file has no lines any more
                string mistake = $"{place}: {e.Path}: {e.Message.Split(" Path: ")[0]}";
                if (App.State<Told>().Mistakes.Add(mistake))
                    Log.Error(mistake);
                rest ??= Try("Read", () => JsonNode.Parse(text, documentOptions: JsonFile.Lenient));
                if (rest == null || !Remove(rest, e.Path ?? ""))
                    return default;
            }
        return default;
    }

    /// <summary>Drops null entries: a list from outside may have them.</summary>
    public static List<T>? WithoutHoles<T>(List<T>? list, string name) where T : class
    {
        if (list?.RemoveAll(entry => entry == null) > 0)
            Log.Warning($"{name}: an empty entry is left out");
        return list;
    }

    /// <summary>Removes what a path like "$.placements[2].name" leads to; false if it does not exist.</summary>
    static bool Remove(JsonNode from, string path)
    {
        string[] steps = path.Split(['$', '.', '[', ']', '\''], StringSplitOptions.RemoveEmptyEntries);
        JsonNode? parent = from;
        foreach (string step in steps.SkipLast(1))
            parent = parent is JsonArray list && int.TryParse(step, out int at) ? list.ElementAtOrDefault(at) : (parent as JsonObject)?[step];
        if (steps is not [.., var last])
            return false;
        if (parent is JsonObject known)
            return known.Remove(last);
        if (parent is not JsonArray entries || !int.TryParse(last, out int place) || place >= entries.Count)
            return false;

        entries.RemoveAt(place);
        return true;
    }

    internal static T? Try<T>(string functionName, Func<T?> work)
    {
        try
        {
            return work();
        }
        catch (Exception e) when (e is JsonException or NotSupportedException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            PrintException(e, functionName);
            return default;
        }
    }

    static void PrintException(Exception e, string functionName)
    {
        Debug.Log($"QNJsonHelper->{functionName}->>InnerException: {e.Message}");
        if (e.InnerException is { } inner)
            Debug.Log($"QNJsonHelper->{functionName}->>InnerException: {inner.Message}");
    }

    /// <summary>A file that cannot be read is tried again each time that somebody needs it.</summary>
    sealed class Told
    {
        public readonly HashSet<string> Mistakes = [];
    }
}
