namespace Clankdown.Game;

/// <summary>
/// Messages for a time when the player may be away. The game keeps them itself: what is due appears as a toast in the menu,
/// in a running game or at its next start, and counts as opened, once.
/// </summary>
public partial class QNPushNotification
{
    const string Key = "LocalNotifications", UsualChannel = "Clankdown";
    const float SlideSeconds = 1, StaySeconds = 4;

    /// <summary>Hears the device's name at the push service; empty when there is none.</summary>
    public static ref Action<string>? onPushNotificationRegistration => ref App.State<Events>().Registered;

    public static ref Action<PushNotificationData[]>? onNotificationOpened => ref App.State<Events>().Opened;

    static long Now => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>A delay of 0 or less schedules nothing.</summary>
    public static void ScheduleLocalNotification(PushNotificationData data, long delayInMilliseconds, string? imagePath = null)
    {
        if (delayInMilliseconds < 1)
            return;
        if (data.channelName == "")
            data.channelName = UsualChannel;
        Save([.. Load(), new(Now + delayInMilliseconds, data)]);
    }

    public static void CancelLocalNotification(int id)
    {
        List<Scheduled> all = Load();
        if (all.RemoveAll(one => one.Data.pnid == id) > 0)
            Save(all);
    }

    /// <summary>Shows what is due and hands it over, once the menu is there to show it.</summary>
    public static void GetPendingPushData()
    {
        if (onNotificationOpened == null || MainMenuContoller.Instance == null)
            return;
        List<Scheduled> all = Load();
        Scheduled[] due = [.. all.Where(one => one.Due <= Now)];
        if (due.Length == 0)
            return;
        Save([.. all.Except(due)]);
        foreach (Scheduled one in due)
        {
            one.Data.isLocalNotification = true;
            DropDownNotificationConroller.Instance.Play(one.Data.message, SlideSeconds, StaySeconds, bHigherPriority: false);
        }
        onNotificationOpened.Invoke([.. due.Select(one => one.Data)]);
    }

    public static void SetPushNotificationState(bool enabled) { }

    public static void SetIsGameInBackground(bool isInBackground) { }

    public static void AddScriptWithPluginManager() { }

    /// <summary>There is no push service on a computer: the answer is an empty name.</summary>
    public static void RegisterForPushNotification(string? gameId, string? serviceAddress) =>
        QNEngineMainThreadHelper.ExecuteActionOnMainThread(() => onPushNotificationRegistration?.Invoke(""));

    static List<Scheduled> Load() => QNJsonHelper.Deserialize<List<Scheduled>>(Prefs.GetText(Key)) ?? [];

    static void Save(List<Scheduled> all) => Prefs.Set(Key, QNJsonHelper.Serialize(all)!);

    /// <param name="Due">Milliseconds since 1970.</param>
    sealed record Scheduled(long Due, PushNotificationData Data);

    sealed class Events
    {
        public Action<string>? Registered;
        public Action<PushNotificationData[]>? Opened;
    }
}
