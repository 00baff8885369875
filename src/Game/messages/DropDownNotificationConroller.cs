namespace Clankdown.Game;

/// <summary>
/// Notices (toasts): short messages that slide down in the menu, one after the other.
/// <code>
/// DropDownNotificationConroller.Instance.Play("something_went_wrong", 1, 3, bHigherPriority: true);      slides in for 1 s, stays for 3 s
/// </code>
/// </summary>
public sealed class DropDownNotificationConroller : Component
{
    const string PanelName = "achievement_notification";

    public static DropDownNotificationConroller Instance => One<DropDownNotificationConroller>("AchievementNotificationConroller", survives: true);

    static DropDownNotification Panel => One<DropDownNotification>(PanelName, $"Prefabs/{PanelName}", survives: true);

    /// <param name="msg">A text key, or a text.</param>
    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) =>
        Play(new(msg, down_duration, stay_duration, bHigherPriority));

    public void Play(notificationData message) => Panel.Play(message);

    /// <summary>The player has found out without the message.</summary>
    public void Withdraw(string msg) => Panel.Withdraw(msg);
}
