namespace Clankdown.Online;

/// <summary>Looks into a JSON object whose shape nobody promised.</summary>
static class JsonValues
{
    /// <summary>Null when the text is no object.</summary>
    public static Dictionary<string, object?>? Decode(string text) =>
        text.StartsWith('{') ? QNJsonHelper.Deserialize<Dictionary<string, object?>>(text) : null;

    /// <summary>A value as text, whatever it was written as; empty when it is absent.</summary>
    public static string TextOf(this IReadOnlyDictionary<string, object?> values, string key) => $"{values.GetValueOrDefault(key)}".Trim();

    /// <summary>The values below a key; null when there are none.</summary>
    public static IReadOnlyDictionary<string, object?>? PartOf(this IReadOnlyDictionary<string, object?> values, string key) =>
        values.GetValueOrDefault(key) as IReadOnlyDictionary<string, object?>;

    /// <summary>A member by its name in any letter case, or by its number; false when a text is neither.</summary>
    public static bool TryRead<T>(this IReadOnlyDictionary<string, object?> values, string key, T absent, out T member) where T : struct, Enum
    {
        string text = values.TextOf(key);
        member = absent;
        return text == "" || Enum.TryParse(text, ignoreCase: true, out member) && Enum.IsDefined(member);
    }
}
