/*
 * Gives the message queue its visible panel: the overrides supply the text, a place and the
 * motion, and the tween's end calls ShowNext. While the tween is enabled, OnStep watches its
 * target place and takes the panel back when that is no longer usable.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>A toast: a line that slides in, waits, and leaves.</summary>
public sealed class QuestNotification : NotificationQueue
{
    const float StartDelay = 0.5f, UsualHeight = 136;
    static readonly Vector2 Size = new(500, 56);

    Label m_NotificationText = null!;
    TweenPosition m_NotificationPanel = null!;
    NoticeRoom _room = null!;

    protected override void OnCreate()
    {
        m_NotificationPanel = Node.Find<TweenPosition>("Top/notification_panel");
        m_NotificationText = m_NotificationPanel.Node.Find<Label>("notificationtxt");
        m_NotificationPanel.Delay = StartDelay;
        m_NotificationPanel.Finished = ShowNext;
        _room = new(m_NotificationPanel.Node, UsualHeight);
    }

    /// <summary>If another screen has opened below the panel, it looks for a new place.</summary>
    protected override void OnStep()
    {
        base.OnStep();
        // The && binds first: an enabled panel stays only if there is no celebration and its
        // target is still free. Disabling it below keeps the next steps from scheduling Come again
        // during the wait.
        if (!m_NotificationPanel.Enabled || !IsCelebration && _room.IsFree(m_NotificationPanel.To, Size))
            return;

        m_NotificationPanel.Reset();
        m_NotificationPanel.Enabled = false;
        After(StartDelay, Come);
    }

    protected override void Write(notificationData message) => m_NotificationText.Say(message.msg);

    protected override (Vector3 From, Vector3 To)? FindRoom() => _room.Find(Size);

    protected override void SlideIn(Vector3 from, Vector3 to)
    {
        m_NotificationPanel.From = from;
        m_NotificationPanel.To = to;
        m_NotificationPanel.Replay();
    }
}
