namespace Clankdown.Game;

/// <summary>Swipes over the menu, by finger or with Page Up and Page Down. What begins on a control belongs to that control.</summary>
public sealed class UIGestureHandler : Component, IGestures
{
    public void OnSwipe(Drag swipe)
    {
        if (swipe.Selection == null)
            MainMenuContoller.Instance?.OnSwipe();
    }

    protected override void OnStep()
    {
        if (App.Current.Input.Pressed(Key.PageUp) || App.Current.Input.Pressed(Key.PageDown))
            MainMenuContoller.Instance?.OnSwipe();
    }
}
