using System.Numerics;

namespace Clankdown.Game;

/// <summary>A line that slides in, waits, and leaves.</summary>
public sealed class QuestNotification : NotificationQueue
{
    const float StartDelay = 0.5f;
    static readonly Vector3 Hidden = new(-640, -760, 0), Risen = new(-640, -688, 0);

    Label m_NotificationText = null!;
    TweenPosition m_NotificationPanel = null!;

    /// <summary>Whether it rises between the buttons at the lower edge: anywhere else in a ring it would lie over the robots.</summary>
    public bool IsInRing { get; set; }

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
        if (IsInRing)
            (m_NotificationPanel.From, m_NotificationPanel.To) = (Hidden, Risen);
        m_NotificationPanel.Replay();
    }
}
