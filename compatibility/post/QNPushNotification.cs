namespace Clankdown.Compatibility;

/// <summary>
/// Notifications that scripts schedule. They are saved, and each is delivered once it is due, in the running game or at its next start.
/// </summary>
public sealed class QNPushNotification : Component
{
    internal const string Key = "LocalNotifications";
    const float SecondsBetweenLooks = 1;

    double _looked;

    /// <summary>Until somebody listens, the notifications wait.</summary>
    public static readonly Signal<PushNotificationData[]> Opened = new();

    static long Now => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>Replaces another one with the same id. A delay of 0 or less schedules nothing.</summary>
    public static void ScheduleLocalNotification(PushNotificationData data, long timeInMillis)
    {
        if (timeInMillis < 1)
        {
            Log.Debug($"Not scheduling Local Notification, timeInMillis <= 0, timeInMillis:{timeInMillis}");
            return;
        }
        Save([.. Load().Where(one => one.Data.pnid != data.pnid), new(Now + timeInMillis, data)]);
    }

    public static void CancelLocalNotification(int id)
    {
        List<Scheduled> all = Load();
        if (all.RemoveAll(one => one.Data.pnid == id) > 0)
            Save(all);
    }

    /// <summary>Delivers those that are due.</summary>
    public static void GetPendingPushData()
    {
        if (Opened.Listeners == null)
            return;

        List<Scheduled> all = Load();
        Scheduled[] due = [.. all.Where(one => one.Due <= Now).OrderBy(one => one.Due)];
        if (due.Length == 0)
            return;

        Save([.. all.Except(due)]);
        Opened.Send(Array.ConvertAll(due, one => one.Data));
    }

    protected override void OnStep()
    {
        if (Clock.Real.Since(_looked) < SecondsBetweenLooks)
            return;

        _looked = Clock.Real.Now;
        GetPendingPushData();
    }

    static List<Scheduled> Load() => QNJsonHelper.Deserialize<List<Scheduled>>(Prefs.GetText(Key)) ?? [];

    static void Save(List<Scheduled> all) => Prefs.Set(Key, QNJsonHelper.Serialize(all)!);

    /// <param name="Due">Milliseconds since 1970.</param>
    sealed record Scheduled(long Due, PushNotificationData Data);
}

/// <summary>A notification for a player who may be away.</summary>
public sealed class PushNotificationData
{
    /// <summary>Its id: a new notification with the same id replaces it.</summary>
    public int pnid;

    /// <summary>Data for the game: five fields with "," between them.</summary>
    public string pushData = "";

    public string message = "";

    // for other people's scripts: what else a push service may send
    public string? title, url, imageUrl, msgToShare, linkToShare;
    public bool isOpenedFromPush;
}
