namespace Clankdown.Game;

/// <summary>A line that slides in from above, waits, and leaves.</summary>
public sealed class QuestNotification : NotificationQueue
{
    const float StartDelay = 0.5f;

    Label m_NotificationText = null!;
    TweenPosition m_NotificationPanel = null!;

    protected override void OnCreate()
    {
        m_NotificationPanel = Node.Find<TweenPosition>("Top/notification_panel");
        m_NotificationText = m_NotificationPanel.Node.Find<Label>("notificationtxt");
        m_NotificationPanel.Delay = StartDelay;
        m_NotificationPanel.Finished = ShowNext;
    }

    protected override void Show(notificationData message)
    {
        m_NotificationText.Text = message.msg;
        m_NotificationPanel.Replay();
    }
}
