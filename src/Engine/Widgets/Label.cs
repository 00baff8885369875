using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text. With a term it shows the term's text in the player's language.</summary>
public sealed class Label : Widget
{
    const string Plain = "body";
    const float SmallestPart = 0.6f, Readable = 11;      // how far a text shrinks, and never under this many units
    const float Step = 0.96f, LineRoom = 1.15f;

    TextStyle? _style;
    float? _size;
    string? _term, _whole;
    string _text = "";
    int _edition;                                        // of the texts that the term was looked up in

    /// <summary>The text as it is shown, with its tags. Setting it replaces the term.</summary>
    public string Text
    {
        get
        {
            if (_term != null && _edition != Texts.Edition)
                Translate();
            return _text;
        }
        set => (_term, _text, _whole) = (null, value, null);
    }

    /// <summary>What it says when all of it is typed: it has the lines of that from the first letter on.</summary>
    public string Whole => _whole ?? Text;

    /// <summary>A term, or a pattern with terms as <see cref="Texts.Say"/> reads it.</summary>
    public string? Term
    {
        get => _term;
        set
        {
            _term = value;
            Translate();
        }
    }

    /// <summary>Marks a sample: on sample pages it shows one of the texts that the game puts here.</summary>
    internal bool IsSample { get; set; }

    /// <summary>The letters, and at first the colours and the size.</summary>
    public TextStyle Style
    {
        get => _style ??= Theme.Current.Style(Plain);
        set
        {
            _style = value;
            _size = null;
            bool plain = value.Top == value.Bottom;
            Color = plain ? value.Top : Vector4.One;
            Gradient = plain ? null : (value.Top, value.Bottom);
        }
    }

    public float FontSize
    {
        get => _size ?? Style.Size;
        set => _size = value;
    }

    /// <summary>The colours of a letter's head and foot; the label's own colour is laid over them.</summary>
    public (Vector4 Top, Vector4 Bottom)? Gradient { get; set; }

    /// <summary>Alignment: -1 left, 0 in the middle, 1 right.</summary>
    public int Align { get; set; }

    /// <summary>Whether the text may take several lines.</summary>
    public bool Wraps { get; set; }

    /// <summary>A drawing before the text; alone in the middle if there is no text.</summary>
    public string? Icon { get; set; }

    public float IconSize { get; set; } = 28;

    /// <summary>How wide the text is on one line, in the measure of its node.</summary>
    public float Width => Typesetter.Current.Set(Text, Style, FontSize).Width;

    /// <summary>How high it is in lines of this length.</summary>
    public float HeightIn(float room) => Typesetter.Current.Set(Text, Style, FontSize, room, Align).Height;

    /// <summary>Sets its text into a room: in its own size if that fits, else smaller, as long as it can be read.</summary>
    /// <param name="raster">Pixels to a unit of its measure.</param>
    /// <param name="screen">Pixels to a unit of the screen's measure.</param>
    public FittedText Fit(Vector2 room, float raster, float screen)
    {
        Typesetter setter = Typesetter.Current;
        float least = raster > 0 ? MathF.Min(1, MathF.Max(SmallestPart, Readable * screen / (FontSize * raster))) : 1;
        for (float part = 1; ; part = MathF.Max(least, part * Step))
        {
            float pixels = FontSize * part * raster;
            TextBlock block = setter.Set(Whole, Style, pixels, 0, Align);
            bool fits = Fits(block);
            if (!fits && Wraps)
                fits = Fits(block = setter.Set(Whole, Style, pixels, room.X * raster, Align));
            if (fits || part <= least)
                return new(block, pixels, Typed(block, pixels), fits);
        }

        int Typed(TextBlock block, float pixels) => Text.Length < Whole.Length ? setter.Set(Text, Style, pixels).Signs.Count : block.Signs.Count;

        bool Fits(TextBlock block) => block.Width <= room.X * raster + 1 && (!Wraps || block.Height <= room.Y * LineRoom * raster + 1);
    }

    /// <summary>Shows the beginning of a text.</summary>
    public void Type(string whole, int letters) => (_term, _text, _whole) = (null, whole[..letters], whole);

    void Translate()
    {
        if (_term != null)
            (_text, _whole, _edition) = (Texts.Say(_term), null, Texts.Edition);
    }
}
