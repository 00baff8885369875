using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text. With a term it shows the term's text in the player's language.</summary>
public sealed class Label : Widget
{
    string? _term;

    public string Text { get; set; } = "";

    public string? Term
    {
        get => _term;
        set
        {
            _term = value;
            if (value != null)
                Text = Texts.Of(value);
        }
    }

    public float FontSize { get; set; } = 18;

    public (Vector4 Top, Vector4 Bottom)? Gradient { get; set; }

    /// <summary>How wide the text is as it stands, in the measure of its node.</summary>
    public float Width => Text.Length * FontSize / 2;

    /// <summary>The length of the colour tag that begins at this place, else 0.</summary>
    public int TagAt(int index)
    {
        if (index >= Text.Length || Text[index] != '[')
            return 0;
        int length = Text.IndexOf(']', index) - index + 1;
        return length is 3 or 8 ? length : 0;
    }
}
