namespace Clankdown.Game;

/// <summary>Toasts about quests, in the menu and in the ring. This object lives as long as the game; the panel belongs to its scene.</summary>
public sealed class QuestNotificationConroller : Component
{
    const string PanelName = "QuestNotification";

    public QuestNotification? m_QuestNotification;

    public static QuestNotificationConroller Instance => One<QuestNotificationConroller>("QuestNotificationController", survives: true);

    /// <summary>Called when the menu has started.</summary>
    public void SetController()
    {
        m_QuestNotification = Node.Named(PanelName)?.Get<QuestNotification>();
        m_QuestNotification?.Node.On = false;
    }

    /// <summary>Called when a fight begins.</summary>
    public void ReloadController() => SetController();

    /// <summary>Shows a message, except on the screen of works, where the inbox is in its place.</summary>
    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority)
    {
        if (MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.TIER_SELECTION_SCREEN
            || m_QuestNotification is not { Alive: true } panel)
            return;

        panel.Node.On = true;
        panel.Play(msg, down_duration, stay_duration, bHigherPriority);
    }
}
