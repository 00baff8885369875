namespace Clankdown.Engine;

/// <summary>A length in a layout: a share of the parent's plus units, written "50%", "240" or "100%-40".</summary>
public readonly record struct LayoutLength(float Share, float Units)
{
    public static readonly LayoutLength Whole = new(1, 0);

    public float Of(float parent) => Share * parent + Units;

    public static LayoutLength Parse(string text)
    {
        int percent = text.IndexOf('%');
        return percent < 0
            ? new(0, Length(text))
            : new(Length(text[..percent]) / 100, percent == text.Length - 1 ? 0 : Length(text[(percent + 1)..]));
    }

    static float Length(string text) => Numeral.Read("length", text);
}
