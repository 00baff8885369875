using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Puts its node's children into rows or columns.</summary>
public sealed class Grid : Component
{
    public Vector2 Cell { get; set; }

    /// <summary>Whether the lines run downwards.</summary>
    public bool Vertical { get; set; }

    /// <summary>In the order of the names' characters instead of the children's own.</summary>
    public bool ByName { get; set; }

    /// <summary>How many stand in a line before the next begins; 0: all.</summary>
    public int PerLine { get; set; }

    public void Reposition()
    {
        IEnumerable<Node> shown = Node.Children.Where(child => child.On);
        if (ByName)
            shown = shown.OrderBy(child => child.Name, StringComparer.Ordinal);
        int index = 0;
        foreach (Node child in shown.ToArray())
        {
            (int line, int place) = PerLine > 0 ? Math.DivRem(index, PerLine) : (0, index);
            child.Position = Vertical ? new Vector3(line * Cell.X, -place * Cell.Y, 0) : new Vector3(place * Cell.X, -line * Cell.Y, 0);
            index++;
        }
    }
}
