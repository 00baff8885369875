using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that the font has all letters of the game's languages, each as high as its kind, and the theme all its lines.</summary>
static partial class LetterCheck
{
    /// <summary>A letter reaches from the baseline at least to the x-height, and not above or below all others.</summary>
    const float Baseline = 0, Small = 7, Lowest = -3, Highest = 10.4f, Leftmost = -1, Widest = 10.4f;

    const string TypefaceFile = "interface.typeface";
    const string Texts = "texts/", ThemeFile = "interface.theme";
    const char FirstWide = '\u2E80';            // fonts of the computer have these
    const string Gaps = "*_";                   // names stand there when the text is shown

    public static IEnumerable<string> Find(DesignTables tables)
    {
        using HeadlessHost host = new();
        using App app = new(host);
        _ = Theme.Current;
        Typeface typeface = Typesetter.Current.Typeface;
        foreach (string file in ContentFolder.Shipped.List(Texts))
            foreach (Row row in tables[file])
                if (row["text"].FirstOrDefault(sign => IsDrawn(sign) && !typeface.Has(sign)) is > '\0' and var missing)
                    row.Wrong("text", row["text"], $"has a {missing}, which content/interface.typeface has not");
        TextLine[] letters = [.. TextLine.Read(ContentFolder.Shipped, TypefaceFile, "//")];
        return
        [
            .. host.Errors,
            .. tables.Mistakes,
            .. FindIdleStyles(),
            .. letters.Where(IsOdd).Select(line => $"{line.Where}: this {line.Words[0]} is too low, high or wide for a letter"),
            .. letters.Where(IsOtherLetter).Select(line => $"{line.Where}: {line.Words[0]} needs the strokes of a letter of its kind, not those of {line[1][1..]}"),
        ];
    }

    static IEnumerable<string> FindIdleStyles()
    {
        AskedNames asked = new(ContentFolder.Shipped);
        return TextLine.Read(ContentFolder.Shipped, ThemeFile, "//").Where(line => line.Words is ["style", var name, ..] && !asked.Has(name))
            .Select(line => $"{line.Where}: nothing is written in the style \"{line[1]}\"");
    }

    /// <summary>Whether a letter's strokes leave its place, or fill only a part of it.</summary>
    static bool IsOdd(TextLine line)
    {
        (float X, float Y)[] points = [.. Point().Matches(line.Text).Select(point => (Numeral.Read(point.Groups["x"].Value), Numeral.Read(point.Groups["y"].Value)))];
        bool isLetter = line.Words[0] is [var sign] && (char.IsUpper(sign) || char.IsLower(sign) || char.IsDigit(sign));
        if (!isLetter || points.Length == 0)
            return false;

        (float low, float high) = (points.Min(point => point.Y), points.Max(point => point.Y));
        (float left, float right) = (points.Min(point => point.X), points.Max(point => point.X));
        return low is < Lowest or > Baseline || high is < Small or > Highest || left < Leftmost || right > Widest;
    }

    /// <summary>Whether "é =E +acute" takes its strokes from a capital, or "é =0 +acute" from a digit.</summary>
    static bool IsOtherLetter(TextLine line) => line.Words is [[var letter], ['=', var plain], .. var accents]
        && (char.IsLetter(plain) ? char.IsUpper(plain) != char.IsUpper(letter) : accents.Length > 0);

    [GeneratedRegex(@"(?<=[\s@])(?<x>-?[\d.]+),(?<y>-?[\d.]+)")]
    private static partial Regex Point();

    static bool IsDrawn(char sign) => (char.IsLetterOrDigit(sign) || char.IsPunctuation(sign)) && sign < FirstWide && !Gaps.Contains(sign);
}
