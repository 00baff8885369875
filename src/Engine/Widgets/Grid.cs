using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Grid layout: arranges its node's children in rows or columns.</summary>
public sealed class Grid : Component
{
    public Vector2 Cell { get; set; }

    /// <summary>Whether the lines run downwards.</summary>
    public bool Vertical { get; set; }

    /// <summary>How many children fit on a line; 0: all.</summary>
    public int PerLine { get; set; }

    /// <summary>The number of lines over which the children are spread evenly; 0: depends on <see cref="PerLine"/>.</summary>
    public int Lines { get; set; }

    /// <summary>Whether each line is centred on the node instead of beginning there.</summary>
    public bool Centered { get; set; }

    /// <param name="toStart">For a list with new contents: scrolls back to its first child.</param>
    public void Reposition(bool toStart = false)
    {
        Node[] all = [.. Node.Children.Where(child => child.On)];
        int perLine = all.Length;
        if (Lines > 0)
            perLine = (all.Length + Lines - 1) / Lines;
        else if (PerLine > 0)
            perLine = PerLine;
        perLine = Math.Max(1, perLine);
        for (int i = 0; i < all.Length; i++)
        {
            (int line, int place) = Math.DivRem(i, perLine);
            Vector2 at = new(place, line);
            if (Centered)
            {
                int inLine = Math.Min(all.Length - line * perLine, perLine), lines = (all.Length - 1) / perLine + 1;
                at -= new Vector2(inLine - 1, lines - 1) / 2;
            }
            all[i].Position = Vertical ? new(at.Y * Cell.X, -at.X * Cell.Y, 0) : new(at.X * Cell.X, -at.Y * Cell.Y, 0);
        }
        if (toStart)
            Node.Enclosing<ScrollView>().ResetPosition();
    }
}
