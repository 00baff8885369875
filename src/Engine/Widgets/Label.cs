using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text. With a key it shows that key's text in the player's language.</summary>
public sealed class Label : Widget
{
    const string Plain = "body";
    const float SmallestPart = 0.6f, Readable = 11;      // a long text shrinks to this share of its size, but never below this many units
    const float Step = 0.96f, LineRoom = 1.15f;

    TextStyle? _style;
    float? _size;
    string? _term, _whole;
    string _text = "";
    int _edition;                                        // Texts.Edition when the term was looked up

    /// <summary>The text as shown, with its tags. Setting it replaces the key.</summary>
    public string Text
    {
        get
        {
            if (_term != null && _edition != Texts.Edition)
                Translate();
            return _text;
        }
        set
        {
            _term = null;
            _text = value;
            _whole = null;
        }
    }

    /// <summary>The whole text, while <see cref="Text"/> is being typed letter by letter. Its line breaks are used from the first letter on.</summary>
    public string Whole => _whole ?? Text;

    /// <summary>A key, or a pattern with keys as <see cref="Texts.Say"/> reads it.</summary>
    public string? Term
    {
        get => _term;
        set
        {
            _term = value;
            Translate();
        }
    }

    /// <summary>Marks a sample: sample pages show one of the texts that the game puts here.</summary>
    internal bool IsSample { get; set; }

    /// <summary>The text style: font, and the initial colours and size.</summary>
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

    /// <summary>The colours at the top and the bottom of a letter, multiplied by the label's own colour.</summary>
    public (Vector4 Top, Vector4 Bottom)? Gradient { get; set; }

    /// <summary>Alignment: -1 left, 0 centred, 1 right.</summary>
    public int Align { get; set; }

    /// <summary>Whether the text may wrap over several lines.</summary>
    public bool Wraps { get; set; }

    /// <summary>An icon before the text; centred if there is no text.</summary>
    public string? Icon { get; set; }

    public float IconSize { get; set; } = 28;

    /// <summary>The width of the text on one line, in units of its node.</summary>
    public float Width => Typesetter.Current.Set(Text, Style, FontSize * Raster).Width / Raster;

    /// <summary>Pixels per unit in this window. Letters are whole pixels wide, so line breaks depend on it a little.</summary>
    static float Raster
    {
        get
        {
            float pixels = App.Current.Host.Window.Y;
            return pixels > 0 ? pixels / Screen.Height : 1;
        }
    }

    /// <summary>How high it is when wrapped at this width.</summary>
    public float HeightIn(float room) => Typesetter.Current.Set(Text, Style, FontSize * Raster, room * Raster, Align).Height / Raster;

    /// <summary>Fits its text into a box: in its own size if possible, else smaller, as long as it can be read.</summary>
    /// <param name="raster">Pixels per unit of the label.</param>
    /// <param name="screen">Pixels per unit of the screen.</param>
    public FittedText Fit(Vector2 room, float raster, float screen)
    {
        Typesetter setter = Typesetter.Current;
        float least = 1;
        if (raster > 0)
            least = MathF.Min(1, MathF.Max(SmallestPart, Readable * screen / (FontSize * raster)));
        for (float part = 1; ; part = MathF.Max(least, part * Step))
        {
            float pixels = FontSize * part * raster;
            TextBlock block = setter.Set(Whole, Style, pixels, 0, Align);
            bool fits = Fits(block);
            if (!fits && Wraps)
            {
                block = setter.Set(Whole, Style, pixels, room.X * raster, Align);
                fits = Fits(block);
            }
            if (fits || part <= least)
                return new(block, pixels, Typed(block, pixels), fits);
        }

        int Typed(TextBlock block, float pixels) => Text.Length < Whole.Length ? setter.Set(Text, Style, pixels).Signs.Count : block.Signs.Count;

        bool Fits(TextBlock block) => block.Width <= room.X * raster + 1 && (!Wraps || block.Height <= room.Y * LineRoom * raster + 1);
    }

    /// <summary>Shows only the beginning of a text, as if it was being typed.</summary>
    public void Type(string whole, int letters)
    {
        Text = whole[..letters];
        _whole = whole;
    }

    void Translate()
    {
        if (_term == null)
            return;

        _text = Texts.Say(_term);
        _whole = null;
        _edition = Texts.Edition;
    }
}

/// <summary>A text fitted into its box: set smaller if it is too long, never cut off with an ellipsis.</summary>
/// <param name="Size">The font size in pixels that it was set in.</param>
/// <param name="Signs">How many characters are typed out already.</param>
/// <param name="Fits">False if it is too long even at its smallest size (text overflow).</param>
public readonly record struct FittedText(TextBlock Block, float Size, int Signs, bool Fits);
