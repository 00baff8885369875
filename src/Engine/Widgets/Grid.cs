using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Grid layout: arranges its node's children in rows or columns.</summary>
public sealed class Grid : Component
{
    public Vector2 Cell { get; set; }

    /// <summary>Whether the lines run downwards.</summary>
    public bool Vertical { get; set; }

    /// <summary>Sorts the children by name instead of keeping their own order.</summary>
    public bool ByName { get; set; }

    /// <summary>How many children fit on a line; 0: all.</summary>
    public int PerLine { get; set; }

    /// <summary>The number of lines over which the children are spread evenly; 0: depends on <see cref="PerLine"/>.</summary>
    public int Lines { get; set; }

    /// <summary>Whether each line is centred on the node instead of beginning there.</summary>
    public bool Centered { get; set; }

    public void Reposition()
    {
        IEnumerable<Node> shown = Node.Children.Where(child => child.On);
        if (ByName)
            shown = shown.OrderBy(child => child.Name, StringComparer.Ordinal);
        Node[] all = [.. shown];
        int perLine = Math.Max(1, Lines > 0 ? (all.Length + Lines - 1) / Lines : PerLine > 0 ? PerLine : all.Length);
        for (int i = 0; i < all.Length; i++)
        {
            (int line, int place) = Math.DivRem(i, perLine);
            Vector2 start = Centered ? new Vector2(Math.Min(all.Length - line * perLine, perLine) - 1, (all.Length - 1) / perLine) / 2 : default;
            Vector2 at = new Vector2(place, line) - start;
            all[i].Position = Vertical ? new(at.Y * Cell.X, -at.X * Cell.Y, 0) : new(at.X * Cell.X, -at.Y * Cell.Y, 0);
        }
    }
}
