namespace Clankdown.Compatibility;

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
