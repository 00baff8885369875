using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Text layout: sets texts in lines, letter by letter on whole pixels. Chinese, Japanese and Korean characters take one square each.
/// None of the game's languages needs text shaping or right-to-left lines. The window draws exactly what is measured here.
/// </summary>
public sealed class Typesetter
{
    readonly record struct Key(string Text, TextStyle Style, int Size, int Room, int Align, Writing Writing);

    const int Kept = 2000;                               // texts in each of two halves
    const int SmallestSize = 6;
    const float LineHeight = 1.28f, Space = 0.20f, Square = 0.92f, SquareGap = 0.02f, IconGap = 0.14f;
    const int FewLines = 6;                              // up to this many are set about equally long

    Dictionary<Key, TextBlock> _recent = [], _older = [];

    public Typeface Typeface { get; } = Typeface.Of(ContentFolder.Shipped);

    public static Typesetter Current => App.State<Typesetter>();

    /// <summary>The writing of the game's language.</summary>
    public static Writing Writing => Texts.Language switch
    {
        "Chinese" => Writing.Chinese,
        "Japanese" => Writing.Japanese,
        "Korean" => Writing.Korean,
        _ => Writing.Western,
    };

    /// <summary>Whether the character is drawn in the game's own font; else an installed one is used.</summary>
    public bool IsOwn(char c, Writing writing) => Typeface.Has(c) && !(writing is Writing.Chinese or Writing.Japanese && "“”‘’…—·".Contains(c));

    /// <param name="size">The font size in pixels.</param>
    /// <param name="room">The longest line in pixels; 0: no line breaks.</param>
    /// <param name="align">-1 left, 0 centred, 1 right.</param>
    public TextBlock Set(string text, TextStyle style, float size, float room = 0, int align = 0)
    {
        Key key = new(text, style, Math.Max(SmallestSize, (int)MathF.Round(size)), (int)room, align, Writing);
        if (_recent.TryGetValue(key, out TextBlock? block))
            return block;

        if (!_older.Remove(key, out block))
            block = Balance(key);
        if (_recent.Count >= Kept)
            (_older, _recent) = (_recent, []);
        return _recent[key] = block;
    }

    /// <summary>How wide a character is in a line.</summary>
    public float Advance(char c, FontWeight weight, int size, Writing writing)
    {
        if (TextTag.IconOf(c) != null)
            return MathF.Round(size * Square);
        if (char.IsAsciiDigit(c) && Typeface.Has('0'))
            return Typeface.Width('0', weight, size);    // all digits are equally wide, so that a running timer does not jitter

        if (IsOwn(c, writing))
            return Typeface.Width(c, weight, size);
        return MathF.Round(size * Square * (IsNarrow(c) ? 0.5f : 1));
    }

    static bool IsNarrow(char c) => c < '\u2e80' && c is not ('…' or '—');

    /// <summary>Short texts are broken into lines of about the same length, so that no word is left alone on the last one.</summary>
    TextBlock Balance(Key key)
    {
        TextBlock block = Compose(key, key.Room);
        if (key.Room <= 0 || block.Lines is < 2 or > FewLines)
            return block;

        for (float narrow = key.Room * 0.95f; narrow > key.Room / 2; narrow -= key.Room * 0.05f)
        {
            TextBlock tried = Compose(key, narrow);
            if (tried.Height > block.Height || tried.Width > narrow)
                break;
            block = tried;
        }
        return block;
    }

    TextBlock Compose(Key key, float room)
    {
        (string text, TextStyle style, int size, _, int align, Writing writing) = key;
        TextBlock block = new() { LineHeight = MathF.Round(size * LineHeight) };
        OpenLine line = new(block, room, align);
        float space = size * (Space + style.Weight.Space + style.Tracking);
        char previous = ' ';
        FontWeight weight = style.Weight;
        Vector4? color = null;
        for (int i = 0; i < text.Length; i++)
        {
            int tag = TextTag.At(text, i);                              // its length
            if (tag > 0)
            {
                Follow(text.AsSpan(i + 1, tag - 2));
                i += tag - 1;
                continue;
            }
            char c = style.Capitals ? char.ToUpperInvariant(text[i]) : text[i];
            if (c == '\n')
            {
                line.End();
                previous = ' ';
            }
            else if (c is ' ' or '\u00a0')
            {
                if (c == ' ' && TextTag.IconOf(previous) == null)       // an icon stays with its amount
                    line.MayEndHere();
                line.X = MathF.Round(line.X + space);
                previous = ' ';
            }
            else
            {
                if (previous != ' ')
                    line.X += (Gap(previous, c, weight, writing) + style.Tracking) * size;
                line.X = MathF.Round(line.X);
                if (LineBreaks.MayBreak(previous, c, writing))
                    line.MayEndHere();
                line.Add(c, Advance(c, weight, size, writing), weight, color);
                previous = c;
            }
        }
        line.End();
        return block;

        void Follow(ReadOnlySpan<char> tag)
        {
            if (tag is "b")
                weight = style.Weight.Stem < FontWeight.Bold.Stem ? FontWeight.Bold : style.Weight;
            else if (tag is "/b")
                weight = style.Weight;
            else
                color = tag is "-" ? null : Rgb.Read(tag).Color;
        }
    }

    float Gap(char a, char b, FontWeight weight, Writing writing)
    {
        bool icon = TextTag.IconOf(b) != null;
        if (!icon && IsOwn(b, writing))
            return TextTag.IconOf(a) == null && IsOwn(a, writing) ? Typeface.Gap(a, b, weight) : IconGap;

        return icon ? IconGap : SquareGap;
    }
}
