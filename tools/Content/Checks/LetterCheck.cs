namespace Clankdown.Tools;

/// <summary>Checks that the typeface has all letters of the game's texts.</summary>
static class LetterCheck
{
    const char FirstWide = '\u2E80';            // from here on, letters come from installed fonts
    const string Gaps = "*_";                   // placeholders

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App app = new(host);
        _ = Theme.Current;
        Typeface typeface = Typesetter.Current.Typeface;
        foreach (string file in ContentFolder.Shipped.List("texts/"))
            foreach (Row row in Content.Load<DataFile>(file)!.Rows)
                if (row["text"].FirstOrDefault(sign => IsDrawn(sign) && !typeface.Has(sign)) is > '\0' and var missing)
                    row.Wrong("text", row["text"], $"has a {missing}, which is missing in content/interface.typeface");
        return host.Errors;
    }

    static bool IsDrawn(char sign) => (char.IsLetterOrDigit(sign) || char.IsPunctuation(sign)) && sign < FirstWide && !Gaps.Contains(sign);
}
