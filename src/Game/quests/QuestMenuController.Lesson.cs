namespace Clankdown.Game;

/// <content>The tutorial sends the player to the list once; what Wren says meanwhile waits until the list has gone.</content>
public sealed partial class QuestMenuController
{
    void ProcessFtueStates()
    {
        ShowLesson(false);
        if (!MenuLesson.OpenQuests.IsNow)
            return;

        MenuLesson.GoToShop.Begin();
        _hand.On = true;
        QNPluginsManager.SendAnalyticsEvent("FTUE", "Quest_Tap");
    }

    static void ShowLesson(bool isShown)
    {
        if (Globals.IsFTUEActive)
            FtueController.Instance.m_FtueMenu?.Node.On = isShown;
    }
}
