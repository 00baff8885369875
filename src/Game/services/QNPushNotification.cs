namespace Clankdown.Game;

/// <summary>Messages that come when the game is not looked at.</summary>
public partial class QNPushNotification
{
    /// <summary>A delay of 0 or less schedules nothing.</summary>
    public static void ScheduleLocalNotification(PushNotificationData data, long delayInMilliseconds, string? imagePath = null) { }

    public static void CancelLocalNotification(int id) { }

    /// <summary>Hands over what was opened while the game was not looked at.</summary>
    public static void GetPendingPushData() { }

    public static void SetIsGameInBackground(bool isInBackground) { }

    public static void AddScriptWithPluginManager() { }

    public static void RegisterForPushNotification(string? gameId, string? serviceAddress) { }
}
