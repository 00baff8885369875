using System.Text.Json.Serialization;

namespace Clankdown.Rules;

/// <summary>
/// The parcels: one a week, from content/services/inbox.json, and those from the game itself, which are saved. Whoever opens a parcel gives
/// its contents to the player and marks it as collected.
/// </summary>
public sealed class Inbox
{
    const string Path = "services/inbox.json";
    const int WeeksInStore = 3;
    internal const string OwnKey = "Parcels";

    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public static Inbox Instance => App.State<Inbox>();

    /// <summary>Those that can be opened now.</summary>
    public static List<Reward> Parcels => [.. Instance.All.Where(reward => reward.IsActive)];

    internal IEnumerable<Reward> All => Weekly.Concat(Own);

    /// <summary>The latest of them. They take turns, over and over.</summary>
    internal List<Reward> Weekly { get => field ??= ReadWeekly(); set; }

    List<Reward> Own => field ??= QNJsonHelper.Deserialize<List<Reward>>(Prefs.GetText(OwnKey)) ?? [];

    /// <summary>Adds a parcel of the game's own.</summary>
    public static void PushLocalRewardToInbox(Reward reward) => Instance.Push(reward);

    /// <summary>The time in Unix milliseconds.</summary>
    public static long GetCurrentTimeMills() => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    void Push(Reward reward)
    {
        Own.RemoveAll(old => old.IsExpired() || old.IsRewardCollected());
        long id = GetCurrentTimeMills();
        while (Own.Exists(other => other.rewardId == id))
            id++;                       // two parcels of the same moment
        (reward.isLocal, reward.rewardId) = (true, id);
        if (reward.IsExpired())
            return;

        Own.Add(reward);
        Save(Own);
    }

    internal static void Save(List<Reward> own) => Prefs.Set(OwnKey, QNJsonHelper.Serialize(own)!);

    static List<Reward> ReadWeekly()
    {
        long now = (long)Math.Floor((GameDate.Now - DateTime.UnixEpoch) / Week);         // below 0 if the machine's date is before 1970
        List<Reward> parcels = [];
        for (long week = now; week > now - WeeksInStore; week--)
        {
            // read anew each time: every parcel is an object of its own
            List<Reward>? turns = QNJsonHelper.Read<List<Reward>>("content/" + Path, ContentFolder.Shipped.Text(Path));
            if (turns is not { Count: > 0 })
                break;

            long turn = week % turns.Count;
            Reward parcel = turns[(int)(turn < 0 ? turn + turns.Count : turn)];
            parcel.rewardId = week;
            parcel.createdTimeStamp = week * (long)Week.TotalMilliseconds;
            parcel.expiredTimeStamp = (week + WeeksInStore) * (long)Week.TotalMilliseconds;
            parcels.Insert(0, parcel);
        }
        return parcels;
    }

    /// <summary>A parcel.</summary>
    public sealed class Reward
    {
        const string LineBreak = "[br]";

        /// <summary>Whether it was collected is saved by its number.</summary>
        public const string KEY_SUFFIX_IS_COLLECTED = "_isCollected";
        internal const string Yes = "yes", No = "no";

        [JsonPropertyName("rwd_id")] public long rewardId;
        [JsonPropertyName("rwd_name")] public string? rewardName;

        /// <summary>Its contents, as JSON.</summary>
        [JsonPropertyName("rwd_data")] public string? rewardData;

        public string? description;

        /// <summary>The period in which it can be opened, in Unix milliseconds; -1: no limit.</summary>
        [JsonPropertyName("create_ts")] public long createdTimeStamp = -1;
        [JsonPropertyName("expire_ts")] public long expiredTimeStamp = -1;

        /// <summary>Whether the parcel comes from the game itself.</summary>
        public bool isLocal;

        // for other people's scripts: pictures of the contents and of the sender, the sender's name, and more that a server may send
        [JsonPropertyName("rwd_img_url")] public string? rwdUrl;
        [JsonPropertyName("rwd_img")] public string? rwdImgName;
        [JsonPropertyName("npc")] public string? npc_name;
        public string? npc_icon_url;
        [JsonPropertyName("rwd_icon")] public string? npc_icon;
        public int priority;
        public string? uniqueIdForDev;

        [JsonIgnore] public string RewardName { get => Lines(ref rewardName); set => rewardName = value; }
        [JsonIgnore] public string RewardData { get => rewardData ?? ""; set => rewardData = value; }
        [JsonIgnore] public string Description { get => Lines(ref description); set => description = value; }

        /// <summary>Milliseconds until it expires.</summary>
        [JsonIgnore] public long RemainingTime => expiredTimeStamp - GetCurrentTimeMills();

        /// <summary>Whether the parcel can be opened now.</summary>
        internal bool IsActive => !IsExpired() && !IsRewardCollected() && (isLocal || createdTimeStamp < GetCurrentTimeMills());

        /// <summary>Whether the parcel has expired. One of the game's own without an end never does.</summary>
        public bool IsExpired() => RemainingTime < 0 && !(isLocal && expiredTimeStamp < 0);

        public bool IsRewardCollected() => Prefs.GetText(rewardId + KEY_SUFFIX_IS_COLLECTED) == Yes;

        /// <summary>Marks the parcel as collected: it will not come back.</summary>
        public void SetIsRewardCollected(bool value) => Prefs.Set(rewardId + KEY_SUFFIX_IS_COLLECTED, value ? Yes : No);

        static string Lines(ref string? text) => text = text?.Replace(LineBreak, "\n") ?? "";
    }
}
