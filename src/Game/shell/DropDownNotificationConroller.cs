namespace Clankdown.Game;

/// <summary>Short messages that slide down from the top, one after the other.</summary>
public sealed class DropDownNotificationConroller : Component
{
    public static DropDownNotificationConroller Instance => One<DropDownNotificationConroller>("AchievementNotificationConroller", survives: true);

    /// <summary>The menu binds its own widget.</summary>
    public void SetController(MainMenuContoller menu) { }

    /// <summary>A scene without the menu gets a widget of its own.</summary>
    public void ReloadController() { }

    public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) => Log.Info(msg);
}
