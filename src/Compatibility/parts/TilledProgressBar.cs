namespace Clankdown.Compatibility;

/// <summary>
/// A bar made of cells. The layout names two grids below it and draws the first cell of each; the others are made like it.
/// The empty cells stay as the background.
/// </summary>
public sealed class TilledProgressBar : Component
{
    Grid? _filled;
    Node[] filled_cells = [];
    float progress;

    /// <summary>The grid of the cells that a value fills.</summary>
    public string filled { get; set; } = "";

    public string empty { get; set; } = "";

    public int maxCount { get; set; }

    /// <summary>0 to 1. Only whole cells are shown.</summary>
    public float Value
    {
        get => progress;
        set
        {
            progress = value;
            ShowCells((int)(maxCount * value));
        }
    }

    protected override void OnCreate()
    {
        if (maxCount <= 0)
            return;

        _filled = Node.Search(filled)?.Get<Grid>();
        filled_cells = MakeCells(_filled);
        MakeCells(Node.Search(empty)?.Get<Grid>());
        Value = 0;
    }

    Node[] MakeCells(Grid? grid)
    {
        if (grid?.Node.Children is not [var first, ..])
            return [];

        Node[] cells = [first, .. Enumerable.Range(1, maxCount - 1).Select(_ => first.Copy(grid.Node))];
        grid.Reposition();
        return cells;
    }

    void ShowCells(int visibleCount)
    {
        if (filled_cells.Length != maxCount)
            return;

        for (int i = 0; i < maxCount; i++)
            filled_cells[i].On = i < visibleCount;
        _filled?.Reposition();
    }
}
