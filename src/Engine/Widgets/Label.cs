using System.Numerics;

namespace Clankdown.Engine;

public sealed class Label : Widget
{
    public string Text { get; set; } = "";
    public string? Term { get; set; }
    public float FontSize { get; set; } = 24;
    public (Vector4 Top, Vector4 Bottom)? Gradient { get; set; }
    public float Width => Text.Length * FontSize / 2;      // proof: the typeface's widths
    /// <summary>Length of the colour tag that begins at this place, else 0.</summary>
    public int TagAt(int index) => index < Text.Length && Text[index] == '[' && Text.IndexOf(']', index) is var end && end - index is 2 or 7 ? end - index + 1 : 0;
}
