using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Parses texts of tables and saved records, and formats times.</summary>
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

    /// <summary>The member of this name; null if there is none. Ignores case and surrounding spaces. A number is no name.</summary>
    public static T? FindMember<T>(string? text) where T : struct
    {
        string wanted = text?.Trim() ?? "";
        string? name = Array.Find(Enum.GetNames(typeof(T)), name => name.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        return name == null ? null : (T)Enum.Parse(typeof(T), name);
    }

    /// <summary>Reads one member by its exact name or its number; nothing else will do.</summary>
    public static bool TryParseMember<T>(string text, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
        if (Enum.TryParse(text, out value) && !text.Contains(',') && (!isNumber || Enum.IsDefined(value)))
            return true;

        value = default;
        return false;
    }

    /// <summary>Minutes within the hour, and seconds: "05:03".</summary>
    public static string MinutesAndSeconds(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");
}
