/*
 * Holds a parcel's data as it travels in JSON, and decides whether it can be opened. The fields
 * are what is serialized, some under short names; the properties over them are ignored there and
 * mostly turn null into empty text. IsActive joins the clock, the period and the saved flags,
 * which are looked up by rewardId, so the number has to be set before anyone asks.
 */
using System.Text.Json.Serialization;

namespace Clankdown.Rules;

public sealed partial class Inbox
{
    /// <summary>A parcel.</summary>
    public sealed partial class Reward
    {
        const string LineBreak = "[br]";

        /// <summary>
        /// Also the start of the keys for the saved flags: with another number, the parcel no
        /// longer finds its old ones.
        /// </summary>
        [JsonPropertyName("rwd_id")] public long rewardId;
        [JsonPropertyName("rwd_name")] public string? rewardName;

        /// <summary>Its contents, as JSON.</summary>
        [JsonPropertyName("rwd_data")] public string? rewardData;

        public string? description;
        [JsonPropertyName("rwd_img_url")] public string? rwdUrl;
        [JsonPropertyName("rwd_img")] public string? rwdImgName;

        /// <summary>Picture of the sender.</summary>
        [JsonPropertyName("npc")] public string? npc_name;
        public string? npc_icon_url;
        [JsonPropertyName("rwd_icon")] public string? npc_icon;

        /// <summary>The period in which it can be opened, in Unix milliseconds; -1: no limit.</summary>
        [JsonPropertyName("create_ts")] public long createdTimeStamp = -1;
        [JsonPropertyName("expire_ts")] public long expiredTimeStamp = -1;

        public int priority;

        /// <summary>Whether the parcel comes from the game itself.</summary>
        public bool isLocal;
        public string? uniqueIdForDev;

        [JsonIgnore] public long RewardId => rewardId;
        /// <summary>
        /// Reading changes the field: "A[br]B" is kept as two lines from then on and null as empty
        /// text, so JSON written afterwards differs.
        /// </summary>
        [JsonIgnore] public string RewardName { get => Lines(ref rewardName); set => rewardName = value; }
        [JsonIgnore] public string RewardData { get => rewardData ?? ""; set => rewardData = value; }
        [JsonIgnore] public string Description { get => Lines(ref description); set => description = value; }
        /// <summary>
        /// Unlike RewardName, this leaves a null field as it is.
        /// </summary>
        [JsonIgnore] public string RewardImgUrl => rwdUrl ?? "";
        [JsonIgnore] public string RewardImgName => rwdImgName ?? "";
        [JsonIgnore] public string NpcName => npc_name ?? "";
        /// <summary>
        /// Null comes through here, so callers have to check for it.
        /// </summary>
        [JsonIgnore] public string? NpcImgUrl { get => npc_icon_url; set => npc_icon_url = value; }
        [JsonIgnore] public string NpcImgName => npc_icon ?? "";

        /// <summary>Milliseconds until it expires.</summary>
        [JsonIgnore] public long RemainingTime => expiredTimeStamp - GetCurrentTimeMills();

        /// <summary>Whether the parcel can be opened now.</summary>
        internal bool IsActive => !IsExpired() && !IsRewardCollected() && (isLocal || createdTimeStamp < GetCurrentTimeMills());

        public string ToJsonString() => QNJsonHelper.Serialize(this)!;

        public override string ToString() => ToJsonString();

        /// <summary>
        /// The id must be unique among parcels, since the flags depend on it. Returns the same
        /// object, so that calls can be chained.
        /// </summary>
        internal Reward SetLocal(long id)
        {
            (isLocal, rewardId) = (true, id);
            return this;
        }

        /// <summary>
        /// Writes the result back through the reference, so a second read finds no marks left to
        /// replace.
        /// </summary>
        static string Lines(ref string? text) => text = text?.Replace(LineBreak, "\n") ?? "";
    }
}
