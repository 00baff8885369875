using System.Globalization;

namespace Clankdown.Rules;

/// <content>Special characters of the game's font, colours of amounts, and lenient parsers.</content>
public static partial class Globals
{
    public const string sym_gold_coin = "$";
    public const string sym_silver_coin = "<";
    public const string sym_energy = "^";
    public const string sym_helth = ">";
    public const string sym_damage = "~";

    public const string gold_color = " [ffcc00]";
    public const string silver_color = " [ffffff]";
    public const string energy_color = "[24b7ea]";
    public const string damage_color = "[2EA6E4]";
    public const string health_color = "[FF5645]";

    /// <summary>The trimmed pieces; the case is kept whatever the flag says, since member names depend on it.</summary>
    public static string[] Split(string text, char separator) => text.Split(separator, StringSplitOptions.TrimEntries);

    public static bool Equals(string first, string second) => Plain(first) == Plain(second);

    public static int ConvertToInt(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : 0;
    public static float ConvertToFloat(string? text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : 0;

    public static string ReplaceTextAt(string text, int index, string value) => text[..index] + value + text[(index + 1)..];

    internal static string Plain(string text) => text.Trim().ToLowerInvariant();
}
