namespace Clankdown.Game;

/// <summary>Turns the carousel's pages by drag and by arrows.</summary>
public sealed class SnapController : ScrollController
{
    const float ShortestDrag = 20;

    float _before;
    int _held = -1;

    /// <summary>Scrolls to the next page. The last one is followed by the first.</summary>
    public void ScrollToNext(bool moveLeft)
    {
        int step = moveLeft ? Count - 1 : 1;
        scrollToIndex((CurrentSelectedIndex + step) % Count);
    }

    /// <summary>Turns the page at the end of a drag, unless an arrow was pressed, which has turned it already.</summary>
    protected override void OnLateStep()
    {
        bool isHeld = App.Current.Input.Touches.Count > 0;
        if (isHeld && _held < 0)
        {
            _held = CurrentSelectedIndex;
            _before = SRect.Moved.X;
        }
        else if (!isHeld && _held >= 0)
        {
            float drag = SRect.Moved.X - _before;
            int turn = MathF.Abs(drag) > ShortestDrag ? -MathF.Sign(drag) : 0;
            if (_held == CurrentSelectedIndex)
                scrollToIndex(Math.Clamp(CurrentSelectedIndex + turn, 0, Count - 1));
            _held = -1;
        }
    }
}
