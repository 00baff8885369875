using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text. With a term it shows the term's text in the player's language.</summary>
public sealed class Label : Widget
{
    const string Plain = "body";

    TextStyle? _style;
    float? _size;
    string? _term, _whole;
    string _text = "";

    /// <summary>As it is shown, with its tags. Setting it ends what a term said.</summary>
    public string Text
    {
        get => _text;
        set => (_term, _text, _whole) = (null, value, null);
    }

    /// <summary>What it says when all of it is typed: it has the lines of that from the first letter on.</summary>
    public string Whole => _whole ?? _text;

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

    /// <summary>On a sample page: the text is only one of those that the game puts here.</summary>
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

    /// <summary>-1 left, 0 in the middle, 1 right.</summary>
    public int Align { get; set; }

    /// <summary>May take several lines.</summary>
    public bool Wraps { get; set; }

    /// <summary>A drawing before the text; alone in the middle if there is no text.</summary>
    public string? Icon { get; set; }

    public float IconSize { get; set; } = 28;

    /// <summary>How wide the text is on one line, in the measure of its node.</summary>
    public float Width => Typesetter.Current.Set(Text, Style, FontSize).Width;

    /// <summary>How high it is in lines of this length.</summary>
    public float HeightIn(float room) => Typesetter.Current.Set(Text, Style, FontSize, room, Align).Height;

    /// <summary>Shows the beginning of a text.</summary>
    public void Type(string whole, int letters) => (_term, _text, _whole) = (null, whole[..letters], whole);

    /// <summary>The length of the tag that begins at this place, else 0.</summary>
    public int TagAt(int index) => TextTag.At(Text, index);

    internal void Translate()
    {
        if (_term != null)
            (_text, _whole) = (Texts.Say(_term), null);
    }
}
