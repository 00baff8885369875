namespace Clankdown.Game;

/// <summary>Turns the carousel's pages by drag and by arrows.</summary>
public sealed class SnapController : ScrollController
{
    const float ShortestDrag = 20;

    float _before;
    int _held = -1;

    /// <summary>Scrolls to the next page. Behind the last comes the first.</summary>
    public void ScrollToNext(bool moveLeft) => scrollToIndex((CurrentSelectedIndex + (moveLeft ? Count - 1 : 1)) % Count);

    /// <summary>Turns the page when the player lets go after a real drag; an arrow has done so already.</summary>
    protected override void OnLateStep()
    {
        bool isHeld = App.Current.Input.Touches.Count > 0;
        if (isHeld && _held < 0)
            (_held, _before) = (CurrentSelectedIndex, SRect.Moved.X);
        else if (!isHeld && _held >= 0)
        {
            float way = SRect.Moved.X - _before;
            if (_held == CurrentSelectedIndex)
                scrollToIndex(Math.Clamp(CurrentSelectedIndex + (way > ShortestDrag ? -1 : way < -ShortestDrag ? 1 : 0), 0, Count - 1));
            _held = -1;
        }
    }
}
