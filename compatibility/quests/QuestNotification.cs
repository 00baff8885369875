/*
 * Passes quest notices on to the shared drop-down: the controller drops them while the menu shows
 * the tier select screen, and its notification object ignores a null message and wraps any other
 * for DropDownNotification.
 */
namespace Clankdown.Game;

/// <summary>Tasks once had a panel of their own for their notices. They come in the usual one now.</summary>
public sealed class QuestNotification
{
    public void Play(string? msg, float down_duration, float stay_duration, bool bHigherPriority)
    {
        if (msg != null)
            DropDownNotification.Instance.Play(new(msg, down_duration, stay_duration, bHigherPriority));
    }

    public void AddMsg(string? msg, float downDur, float stayDur, bool bHighPriority) => Play(msg, downDur, stayDur, bHighPriority);
}

public sealed class QuestNotificationConroller
{
    public QuestNotification? m_QuestNotification = new();

    public static QuestNotificationConroller Instance => App.State<QuestNotificationConroller>();

    public static QuestNotificationConroller Init() => Instance;

    public void SetController() { }

    public void ReloadController() { }

    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority)
    {
        // Without a menu controller the page is null, which is no TierSelectScreen, so the notice
        // still goes out. Calls made directly on m_QuestNotification skip this check.
        if (MainMenuContoller.Instance?.Page is not TierSelectScreen)
            m_QuestNotification?.Play(msg, down_duration, stay_duration, bHigherPriority);
    }
}
