namespace Clankdown.Rules;

/// <summary>
/// The parcels: one a week, from content/services/inbox.json, and those from the game itself, which are saved. Whoever opens a parcel gives
/// its contents to the player and marks it as collected.
/// </summary>
public sealed partial class Inbox
{
    const string Path = "services/inbox.json";
    const int WeeksInStore = 3;

    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    internal readonly string filePathLocalInbox = Util.CombinePersistancePath("InboxSystem/LocalDeveloperRelatedData.qn");

    List<Reward>? localRewardList;

    public static Inbox Instance => App.State<Inbox>();

    /// <summary>Those that can be opened now.</summary>
    public static List<Reward> Parcels => [.. Instance.All.Where(reward => reward.IsActive)];

    internal IEnumerable<Reward> All => Weekly.Concat(Own);

    /// <summary>The latest of them. They take turns, over and over.</summary>
    internal List<Reward> Weekly { get => field ??= ReadWeekly(); set; }

    List<Reward> Own => localRewardList ??= Read<List<Reward>>(filePathLocalInbox) ?? [];

    /// <summary>Adds a parcel of the game's own.</summary>
    public static void PushLocalRewardToInbox(Reward reward) => Instance.Push(reward);

    /// <summary>The time in Unix milliseconds.</summary>
    public static long GetCurrentTimeMills() => Util.GetUnixMilliSeconds();

    void Push(Reward reward)
    {
        Own.RemoveAll(old => old.IsExpired() || old.IsDeleted());
        long id = Util.GetLocalMilliSeconds();
        while (Own.Exists(other => other.rewardId == id))
            id++;                       // two parcels of the same moment
        if (reward.SetLocal(id).IsExpired())
            return;

        Own.Add(reward);
        Write(Own, filePathLocalInbox);
    }

    static List<Reward> ReadWeekly()
    {
        long now = (long)Math.Floor((GameDate.Now - DateTime.UnixEpoch) / Week);         // below 0 if the machine's date is before 1970
        List<Reward> parcels = [];
        for (long week = now; week > now - WeeksInStore; week--)
            if (QNJsonHelper.Read<List<Reward>>("content/" + Path, Content.Folder.Text(Path)) is { Count: > 0 and var count } turns)
            {
                Reward parcel = turns[(int)((week % count + count) % count)];
                parcel.rewardId = week;
                parcel.createdTimeStamp = week * (long)Week.TotalMilliseconds;
                parcel.expiredTimeStamp = (week + WeeksInStore) * (long)Week.TotalMilliseconds;
                parcels.Insert(0, parcel);
            }
        return parcels;
    }

    /// <summary>If the file is damaged its backup is used: parcels that nobody has opened must not vanish.</summary>
    internal static T? Read<T>(string path) where T : class
    {
        T? found = null;
        Util.Try(() => SafeFile.Read(path, bytes =>
        {
            found = QNJsonHelper.Deserialize<T>(CryptoUtil.DecryptData(Util.Text(bytes)));
            return found != null;
        }));
        return found;
    }

    internal static void Write(object data, string path)
    {
        if (CryptoUtil.EncryptData(QNJsonHelper.Serialize(data)) is { Length: > 0 } text)
            Util.WriteFile(path, text);
    }
}
