using System.Numerics;

namespace Clankdown.Game;

/// <summary>A carousel: a row of pages as wide as their window, of which one always snaps to the middle.</summary>
public class ScrollController : Component
{
    const float SpringStrength = 8;

    /// <summary>Called with the number of the page that scrolls into the middle.</summary>
    public Action<int>? OnCenterIndex { get; set; }

    public int CurrentSelectedIndex { get; private set; }

    public int Count { get; private set; }

    /// <summary>Width of a page.</summary>
    public float Width { get; private set; }

    public ScrollView SRect => field ??= Node.Own<ScrollView>();

    /// <param name="pages">The grid that holds the pages.</param>
    public void Setup(Grid pages)
    {
        Width = pages.Cell.X;
        Count = pages.Node.Children.Count;
        pages.Reposition();
    }

    /// <summary>Scrolls to a page, or to the first if there is no page of this number.</summary>
    public void scrollToIndex(int index, bool atOnce = false)
    {
        CurrentSelectedIndex = index < Count ? index : 0;
        Vector3 start = SRect.Node.Position - SRect.Moved;
        SRect.SpringTo(start - Vector3.UnitX * (Width * CurrentSelectedIndex), atOnce ? float.MaxValue : SpringStrength);
        OnCenterIndex?.Invoke(CurrentSelectedIndex);
    }
}
