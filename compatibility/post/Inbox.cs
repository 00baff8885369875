namespace Clankdown.Compatibility;

/// <summary>The parcels of a server, and those that scripts send. Today's own are in <see cref="Rules.Parcels"/>.</summary>
public sealed class Inbox
{
    internal const string OwnKey = "Parcels";

    public static Inbox Instance => App.State<Inbox>();

    /// <summary>Those that can be opened now.</summary>
    public static List<Reward> Parcels => [.. Instance.All.Where(reward => reward.IsActive)];

    internal IEnumerable<Reward> All => FromServer.Concat(Own);

    internal List<Reward> FromServer { get; set; } = [];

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
        Prefs.Set(OwnKey, QNJsonHelper.Serialize(Own)!);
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

        // pictures of the contents and of the sender, the sender's name, and more that a server may send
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
