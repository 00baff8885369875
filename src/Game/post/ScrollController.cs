using System.Numerics;

namespace Clankdown.Game;

/// <summary>A carousel: a row of pages as wide as their window, of which one always snaps to the middle. A drag or an arrow turns the page.</summary>
public class ScrollController : Component
{
    const float SpringStrength = 8, ShortestDrag = 20;

    // the drag that runs now: the page where it began, and how far that was scrolled
    int? _held;
    float _before;

    /// <summary>Called with the number of the page that scrolls into the middle.</summary>
    public Action<int>? OnCenterIndex { get; set; }

    public int CurrentSelectedIndex { get; private set; }

    public int Count { get; private set; }

    /// <summary>Width of a page.</summary>
    public float Width { get; private set; }

    public ScrollView SRect => Node.Own<ScrollView>();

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

    /// <summary>Scrolls to the next page. The last one is followed by the first.</summary>
    public void ScrollToNext(bool moveLeft)
    {
        int step = moveLeft ? Count - 1 : 1;
        scrollToIndex((CurrentSelectedIndex + step) % Count);
    }

    /// <summary>Turns the page at the end of a drag, unless an arrow was pressed, which has turned it already.</summary>
    protected override void OnLateStep()
    {
        bool isHeld = App.Current.Input.Touch != null;
        if (isHeld && _held == null)
        {
            _held = CurrentSelectedIndex;
            _before = SRect.Moved.X;
        }
        else if (!isHeld && _held != null)
        {
            float drag = SRect.Moved.X - _before;
            int turn = MathF.Abs(drag) > ShortestDrag ? -MathF.Sign(drag) : 0;
            if (_held == CurrentSelectedIndex)
                scrollToIndex(Math.Clamp(CurrentSelectedIndex + turn, 0, Count - 1));
            _held = null;
        }
    }
}
