namespace Clankdown.Game;

/// <summary>
/// Swipes over the menu, by finger or with Page Up and Page Down. A swipe that begins on a control belongs to that control; a pop-up blocks all.
/// </summary>
public sealed class UIGestureHandler : Component, IGestures
{
    public void OnSwipe(Drag swipe)
    {
        if (swipe.Selection == null)
            TurnCards();
    }

    protected override void OnStep()
    {
        bool isTurned = App.Current.Input.Pressed(Key.PageUp) || App.Current.Input.Pressed(Key.PageDown);
        if (isTurned && !PopUpController.IsOpen)
            TurnCards();
    }

    /// <summary>Turns the cards of both teams to their support cards, and back.</summary>
    void TurnCards() => (Node.Own<MainMenuContoller>().Page as BeforeFightScreen)?.TurnCards();
}
