namespace Clankdown.Engine;

/// <summary>Rich text: "[rrggbb]" and "[-]" around coloured words, "[b]" and "[/b]" around bold ones, and characters that are drawn as icons.</summary>
public static class TextTag
{
    static readonly Dictionary<char, string> Icons = new()
    {
        ['$'] = "cur-gold",
        ['<'] = "cur-digi",
        ['^'] = "cur-energy",
        ['>'] = "cur-health",
        ['~'] = "cur-damage",
    };

    /// <summary>The icon that stands for this character, or null.</summary>
    public static string? IconOf(char sign) => Icons.GetValueOrDefault(sign);

    /// <summary>The length of the tag that begins at this place, else 0.</summary>
    public static int At(string text, int index)
    {
        if (index >= text.Length || text[index] != '[')
            return 0;

        int length = text.IndexOf(']', index) - index + 1;
        ReadOnlySpan<char> inside = length > 2 ? text.AsSpan(index + 1, length - 2) : "";
        bool isColor = inside.Length == 6 && inside.IndexOfAnyExcept("0123456789abcdefABCDEF") < 0;
        return isColor || inside is "-" or "b" or "/b" ? length : 0;
    }
}
