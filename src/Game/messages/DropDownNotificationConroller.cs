namespace Clankdown.Game;

/// <summary>
/// Notices (toasts): short messages that slide in from the right, one after the other. This object lives as long as the game; the panel belongs to its scene.
/// <code>
/// DropDownNotificationConroller.Instance.Play("something_went_wrong", 1, 3, bHigherPriority: true);      slides in for 1 s, stays for 3 s
/// </code>
/// </summary>
public sealed class DropDownNotificationConroller : Component
{
    const string ObjectName = "AchievementNotificationConroller", PanelName = "achievement_notification", Template = "Prefabs/achievement_notification";

    DropDownNotification? m_AchievementNotification;

    public static DropDownNotificationConroller Instance => One<DropDownNotificationConroller>(ObjectName, survives: true);

    DropDownNotification Panel => m_AchievementNotification is { Alive: true } panel ? panel : Bind();

    /// <summary>Called when another scene has started.</summary>
    public void ReloadController() => Bind();

    /// <param name="msg">A text key, or a text.</param>
    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) =>
        Play(new(msg, down_duration, stay_duration, bHigherPriority));

    public void Play(notificationData message)
    {
        DropDownNotification panel = Panel;
        panel.Node.On = true;
        panel.Play(message);
    }

    /// <summary>Postpones messages while a dialogue is shown in their place.</summary>
    public void Hold(bool isHeld) => Panel.Hold(isHeld);

    /// <summary>Finds the panel of this scene, or creates it.</summary>
    DropDownNotification Bind()
    {
        if (m_AchievementNotification is not { Alive: true })
        {
            Node node = Node.Named(PanelName) ?? Content.MakePart(Template);
            m_AchievementNotification = node.GetOrAdd<DropDownNotification>();
        }
        m_AchievementNotification.Node.On = false;
        return m_AchievementNotification;
    }
}
