using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Clankdown.Online;

/// <content>Reads values from texts and from JSON of any shape.</content>
public static partial class Util
{
    public static object? GetObjectFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, object? defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? value : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetStringFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, string? defaultValue) =>
        GetValueFromDictonary(jsonData, key) is { Length: > 0 } text ? text : defaultValue;

    /// <summary>Halves are rounded to the even number; throws for what is no number.</summary>
    public static int GetIntFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, int defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : defaultValue;

    public static float GetFloatFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, float defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? Convert.ToSingle(value, CultureInfo.InvariantCulture) : defaultValue;

    public static bool GetBoolFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, bool defaultValue) =>
        jsonData.GetValueOrDefault(key) is { } value ? value.ConvertTo(defaultValue) : defaultValue;

    public static string? GetValueFromDictonary(IReadOnlyDictionary<string, object?> dict, string key) =>
        dict.GetValueOrDefault(key) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;

    public static int ConvertStringToInt(string? value, int defaultValue) => ConvertStringTo(value, defaultValue);

    /// <summary>The default, without a message, for what is no number.</summary>
    public static double ConvertStringToDouble(string? value, double defaultValue) =>
        double.TryParse(value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double number) ? number : defaultValue;

    public static T ConvertStringTo<T>(string? value, T defaultValue) where T : IParsable<T>
    {
        if (string.IsNullOrEmpty(value))
            return defaultValue;
        if (T.TryParse(value, CultureInfo.InvariantCulture, out T? converted))
            return converted;

        Debug.Log($"QN_Util.ConvertStringToInt->>Exception: \"{value}\" is no {typeof(T).Name}");
        return defaultValue;
    }
}
