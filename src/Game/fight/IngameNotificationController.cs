namespace Clankdown.Game;

/// <summary>The banners that slide into the fight from either side.</summary>
public sealed partial class IngameNotificationController : Component
{
    public void TriggerLeftSideNotification(string text, string? special) { }
    public void TriggerRightSideNotification(string text, string? special) { }
}
