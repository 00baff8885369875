using System.Numerics;

namespace Clankdown.Tools;

/// <summary>The text of a label after layout, with the visible part of its bounding box.</summary>
readonly record struct ShownText(Label Label, Area Box, bool Fits, bool Scrolls)
{
    const float Gap = 8;
    const float Smallest = 12;                             // size of letters, in units of the screen: a text that only fits with smaller ones is too long
    const int NamesInPath = 4, LettersInMessage = 70;

    /// <param name="window">The part of the screen in which the panels around it show it.</param>
    public static ShownText Of(Label label, Area window, bool scrolls)
    {
        Matrix4x4 matrix = label.Node.Matrix;
        float scale = new Vector2(matrix.M21, matrix.M22).Length();
        Vector2 room = label.Size, shift = default;
        if (label.Icon != null)
            (room.X, shift.X) = (room.X - label.IconSize - Gap, (label.IconSize + Gap) / 2);
        FittedText text = label.Fit(room, scale, 1);
        float width = text.Size < label.FontSize * scale ? room.X * scale : text.Block.Width;      // a text that is shrunk to fit may fill the whole width in another language
        Vector2 size = new Vector2(width, text.Size * Typeface.Capital + text.Block.Height - text.Block.LineHeight) / scale;
        Vector2 middle = label.Icon != null ? shift : new(label.Align * (room.X - size.X) / 2, 0);
        Area box = Area.Of(matrix, middle, size);
        bool fits = text.Fits && text.Size >= MathF.Min(Smallest, label.FontSize * scale);
        return new(label, scrolls ? box.Within(window) : box, fits, scrolls);
    }

    public string Says(string what) => $"{Path(Label.Node)} \"{Short}\" {what}";

    public string Short =>
        Label.Text.Replace('\n', ' ') is { Length: > LettersInMessage } text ? text[..LettersInMessage] + "…" : Label.Text.Replace('\n', ' ');

    public static string Path(Node? node)
    {
        List<string> names = [];
        for (; node != null && names.Count < NamesInPath; node = node.Parent)
            if (node.Name != "")
                names.Insert(0, node.Name);
        return string.Join('/', names);
    }
}
