namespace Clankdown.Game;

/// <summary>Toasts about quests.</summary>
public sealed class QuestNotificationConroller : Component
{
    public Node? m_QuestNotification;

    public static QuestNotificationConroller Instance => One<QuestNotificationConroller>(nameof(QuestNotificationConroller), survives: true);

    public void SetController()
    {
        m_QuestNotification = Node.Named("QuestNotification");
        m_QuestNotification?.On = false;
    }

    /// <summary>A fight begins.</summary>
    public void ReloadController() => SetController();

    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) { }
}
