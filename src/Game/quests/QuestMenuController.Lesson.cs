namespace Clankdown.Game;

/// <content>The tutorial sends the player to the list once.</content>
public sealed partial class QuestMenuController
{
    /// <summary>Called when the list opens, and when the page below it is visible again.</summary>
    public Action<bool>? Covered;

    void ProcessFtueStates()
    {
        Covered?.Invoke(true);
        if (!MenuLesson.OpenQuests.IsNow)
            return;

        MenuLesson.GoToShop.Begin();
        _hand.On = true;
        Analytics.Send("FTUE", "Quest_Tap");
    }
}
