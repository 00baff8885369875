using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text set in lines: each letter with its position in pixels, x from the alignment's line, y down from the first line's top.</summary>
public sealed class TextBlock
{
    /// <param name="Color">Set by a tag in the text; null: the text's own.</param>
    public readonly record struct Sign(char Char, float X, float Y, FontWeight Weight, Vector4? Color);

    public List<Sign> Signs { get; } = [];

    public float Width { get; internal set; }

    public float Height { get; internal set; }

    public float LineHeight { get; internal init; }

    public int Lines => (int)MathF.Round(Height / LineHeight);
}
