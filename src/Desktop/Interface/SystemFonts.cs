using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Font fallback: installed fonts for characters that the game's own font lacks. The archives for players include fonts in case none is installed.</summary>
sealed class SystemFonts
{
    const string Best = "Noto Sans CJK ", Carried = "letters";

    readonly Dictionary<(char, bool, Writing), SKTypeface> _found = [];

    /// <summary>Lists all installed fonts on a worker, which takes 0.1 s or longer.</summary>
    public static void Gather() => Task.Run(() => SKFontManager.Default);

    /// <summary>A font that has the character; if there is none, one that shows a box. Thread-safe.</summary>
    public SKTypeface For(char c, bool bold, Writing writing)
    {
        lock (_found)
        {
            if (!_found.TryGetValue((c, bold, writing), out SKTypeface? face))
                _found[(c, bold, writing)] = face = Usual(c, bold, writing) ?? Look(c, bold, writing);
            return face;
        }
    }

    /// <summary>The font that was found for the writing system, if it has this character, too: asking the system for each character is slow.</summary>
    SKTypeface? Usual(char c, bool bold, Writing writing)
    {
        char sign = writing switch
        {
            Writing.Japanese => 'あ',
            Writing.Korean => '한',
            _ => '中',
        };
        if (c == sign)
            return null;

        SKTypeface face = For(sign, bold, writing);
        return Has(face, c) ? face : null;
    }

    static SKTypeface Look(char c, bool bold, Writing writing)
    {
        SKFontStyle style = bold ? SKFontStyle.Bold : SKFontStyle.Normal;
        SKFontManager fonts = SKFontManager.Default;
        (string region, string language) = writing switch
        {
            Writing.Japanese => ("JP", "ja"),
            Writing.Korean => ("KR", "ko"),
            _ => ("SC", "zh-Hans"),
        };
        if (fonts.MatchCharacter(null, style, [language], c) is { } match)
            return match;

        // some systems cannot search by character: try all font families, the likely ones first
        foreach (string family in fonts.GetFontFamilies().OrderBy(Place))
        {
            SKTypeface face = fonts.MatchFamily(family, style);
            if (Has(face, c))
                return face;
        }
        Writing carriedFor = writing == Writing.Japanese ? writing : Writing.Chinese;
        string file = $"{carriedFor}-{(bold ? "Bold" : "Regular")}.otf";
        string carried = Path.Combine(ContentFolder.Shipped.Place, "..", Carried, file);
        return SKTypeface.FromFile(carried) is { } own && Has(own, c) ? own : SKTypeface.Default;

        int Place(string family)
        {
            if (family == Best + region)
                return 0;
            return family.Contains("Sans CJK") ? 1 : family.Contains("Sans") ? 2 : 3;
        }
    }

    static bool Has(SKTypeface face, char c)
    {
        using SKFont probe = new(face);
        return probe.ContainsGlyph(c);
    }
}
