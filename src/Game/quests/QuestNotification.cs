namespace Clankdown.Game;

/// <summary>A line that slides in from above, waits, and leaves.</summary>
public sealed class QuestNotification : NotificationQueue
{
    const float StartDelay = 0.5f;

    Label m_NotificationText = null!;
    TweenPosition m_NotificationPanel = null!;

    protected override void OnCreate()
    {
        m_NotificationText = Node.Find<Label>("notification_panel/notificationtxt");
        m_NotificationPanel = Node.Find<TweenPosition>("notification_panel");
        m_NotificationPanel.Delay = StartDelay;
        m_NotificationPanel.Finished = ShowNext;
    }

    protected override void Show(notificationData message)
    {
        m_NotificationText.Text = message.msg;
        m_NotificationPanel.Replay();
    }
}
