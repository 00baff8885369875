using System.Numerics;

namespace Clankdown.Engine;

public sealed class Grid : Component
{
    public Vector2 Cell { get; set; }
    public bool Vertical { get; set; }
    public int PerLine { get; set; }
    public bool ByName { get; set; }
    public void Reposition()
    {
        IEnumerable<Node> cells = Node.Children.Where(c => c.On);
        if (ByName) cells = cells.OrderBy(c => c.Name, StringComparer.Ordinal);
        int i = 0;
        foreach (Node cell in cells)
        {
            int a = PerLine > 0 ? i % PerLine : i, b = PerLine > 0 ? i / PerLine : 0;
            cell.Position = Vertical ? new(b * Cell.X, -a * Cell.Y, 0) : new(a * Cell.X, -b * Cell.Y, 0);
            i++;
        }
    }
}
