using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Lenient parsing of numbers, and parsing of enum members by their exact names, as saved records and tables have them. Utility.ParseEnum ignores case.</summary>
public static class Strings
{
    /// <summary>The number, or 0 if the text is none.</summary>
    public static int ToInt(string? text) => int.TryParse(text, out int value) ? value : 0;
    public static float ToFloat(string? text) => float.TryParse(text, NumberStyles.Float, null, out float value) ? value : 0;

    /// <summary>Ignores case and surrounding spaces.</summary>
    public static bool IsSame(string first, string second) => first.Trim().Equals(second.Trim(), StringComparison.OrdinalIgnoreCase);

    /// <summary>The member of exactly this name (or number, or several names joined by ","), else the default.</summary>
    public static T ParseEnum<T>(T defaultValue, string? text) where T : struct, Enum =>
        Enum.TryParse(text?.Trim(), out T value) ? value : defaultValue;

    /// <summary>Reads one member by its exact name or its number; nothing else will do.</summary>
    public static bool TryParseMember<T>(string text, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
        if (Enum.TryParse(text, out value) && !text.Contains(',') && (!isNumber || Enum.IsDefined(value)))
            return true;

        value = default;
        return false;
    }
}
