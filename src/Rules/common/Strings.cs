using System.Globalization;

namespace Clankdown.Rules;

/// <summary>Parses numbers and names, and formats times.</summary>
public static class Strings
{
    /// <summary>The number, or 0 if the text is none.</summary>
    public static int ToInt(string? text) => int.TryParse(text, out int value) ? value : 0;
    public static float ToFloat(string? text) => float.TryParse(text, NumberStyles.Float, null, out float value) ? value : 0;

    /// <summary>Ignores case and surrounding spaces.</summary>
    public static bool IsSame(string first, string second) => first.Trim().Equals(second.Trim(), StringComparison.OrdinalIgnoreCase);

    /// <summary>The member of an enumeration by its name, in any letter case; null if there is none. Tables have Row.Enum, and saved records SavedRecord.Enum.</summary>
    public static T? FindMember<T>(string? text) where T : struct
    {
        string wanted = text?.Trim() ?? "";
        string? name = Array.Find(Enum.GetNames(typeof(T)), name => name.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        return name == null ? null : (T)Enum.Parse(typeof(T), name);
    }

    /// <summary>Minutes within the hour, and seconds: "05:03".</summary>
    public static string MinutesAndSeconds(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");
}
