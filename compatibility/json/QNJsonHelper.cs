namespace Clankdown.Compatibility;

/// <summary>Serialises records to JSON and back. Never throws: a failure is logged, and the result is the type's default.</summary>
public static class QNJsonHelper
{
    /// <summary>Writes an object as JSON, without members that are null.</summary>
    public static string? Serialize(object? obj) => Serialize(obj, JsonSettings.WithoutNulls);

    public static string? Serialize(object? obj, JsonSerializerOptions settings) =>
        obj == null ? null : Try("Serialize", () => JsonSerializer.Serialize(obj, obj.GetType(), settings));

    public static T? Deserialize<T>(string? jsonData) =>
        string.IsNullOrEmpty(jsonData) ? default : Try("Deserialize", () => JsonSerializer.Deserialize<T>(jsonData, JsonSettings.Plain));

    /// <summary>Reads a file that people edit. A mistake is logged once, with its line.</summary>
    public static T? Read<T>(string file, string? text)
    {
        if (string.IsNullOrEmpty(text))
            return default;

        try
        {
            return JsonSerializer.Deserialize<T>(text, JsonSettings.Plain);
        }
        catch (JsonException e)
        {
            string field = e.InnerException is JsonException ? "" : $"{e.Path}: ";       // not JSON: the line says where
            string mistake = $"{file}:{e.LineNumber + 1}: {field}{e.Message.Split(" Path: ")[0]}";
            bool isNew = Reported.Add(mistake);
            if (isNew)
                Log.Error(mistake);
            return default;
        }
    }

    /// <summary>The mistakes that have been logged: a file that cannot be read is tried again each time it is needed.</summary>
    static HashSet<string> Reported => Attached.Value<HashSet<string>?>() ??= [];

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
        Log.Debug($"QNJsonHelper->{functionName}->>InnerException: {e.Message}");
        if (e.InnerException is { } inner)
            Log.Debug($"QNJsonHelper->{functionName}->>InnerException: {inner.Message}");
    }
}

/// <summary>Reads values from a JSON object of any shape.</summary>
public static class JsonValues
{
    /// <summary>Null if the text is no JSON object.</summary>
    public static Dictionary<string, object?>? Decode(string text) =>
        text.StartsWith('{') ? QNJsonHelper.Deserialize<Dictionary<string, object?>>(text) : null;

    /// <summary>A value as text, whatever its type; empty if it is missing.</summary>
    public static string TextOf(this IReadOnlyDictionary<string, object?> values, string key) => $"{values.GetValueOrDefault(key)}".Trim();

    /// <summary>The values below a key; null if there are none.</summary>
    public static IReadOnlyDictionary<string, object?>? PartOf(this IReadOnlyDictionary<string, object?> values, string key) =>
        values.GetValueOrDefault(key) as IReadOnlyDictionary<string, object?>;

    /// <summary>An enum member by its name in any case, or by its number; false if the text is neither.</summary>
    public static bool TryRead<T>(this IReadOnlyDictionary<string, object?> values, string key, T absent, out T member) where T : struct, Enum
    {
        string text = values.TextOf(key);
        member = absent;
        return text == "" || Enum.TryParse(text, ignoreCase: true, out member) && Enum.IsDefined(member);
    }
}
