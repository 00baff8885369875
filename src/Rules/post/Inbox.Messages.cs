/*
 * Builds the JSON request for the list of rewards and holds the reply once it is parsed. The
 * request takes its values when it is constructed, and ToJsonString writes them out. The reply's
 * GetServerRewards then filters and sorts the list, and stores the result back in the reply.
 */
using System.Text.Json.Serialization;

namespace Clankdown.Rules;

/// <content>Requests to the services, and their replies.</content>
public sealed partial class Inbox
{
    /// <summary>The request: who asks, and which list is known already.</summary>
    public sealed class ServerRequestData(string? knownVersion)
    {
        const string NoVersion = "0.0";

        [JsonPropertyName("unique_id")] public string deviceId { get; } = DeviceInfoManager.GetDeviceUniqueIdentifier();
        [JsonPropertyName("game_id")] public string? gameId { get; } = ProjectManager.GetInstance()?.GameId;
        /// <summary>
        /// Without an attribute the property's own name sets the JSON key, so renaming it changes
        /// the message.
        /// </summary>
        public string version { get; } = DeviceInfoManager.GetBuildVersion();
        [JsonPropertyName("lan")] public string language { get; } = DeviceInfoManager.GetLanguage();
        public string rewardVersion { get; } = string.IsNullOrEmpty(knownVersion) ? NoVersion : knownVersion;

        public string ToJsonString() => QNJsonHelper.Serialize(this)!;

        public override string ToString() => ToJsonString();
    }

    public sealed class ServerResponseData
    {
        /// <summary>
        /// System.Text.Json reads public fields only when told to include them.
        /// </summary>
        public string? status;
        [JsonPropertyName("sortBy")] public string? sortByKey;
        public string? rewardVersion;
        public long serverTime;
        [JsonPropertyName("rewardResponseList")] public List<Reward>? rewardsList;

        /// <summary>
        /// Ignored in JSON because its name differs from the field's only in case.
        /// </summary>
        [JsonIgnore] public string? RewardVersion => rewardVersion;
        [JsonIgnore] public long ServerTime => serverTime;
        [JsonIgnore] public bool IsSuccess => NetworkUtil.IsOk(status);

        /// <summary>The rewards that are worth keeping, in the order that the services want.</summary>
        public List<Reward>? GetServerRewards()
        {
            // A missing list stays null through all the steps below.
            List<Reward>? lasting = rewardsList?.FindAll(reward => reward.IsLasting());
            // Sorts upwards, so priorities 3, 1, 2 come out as 1, 2, 3, and equal ones keep their
            // order. An unknown or missing key keeps the order received. The field is overwritten,
            // so a second call no longer sees the dropped rewards.
            rewardsList = sortByKey?.ToLowerInvariant() switch
            {
                "create_ts" => lasting?.OrderBy(reward => reward.createdTimeStamp).ToList(),
                "expire_ts" => lasting?.OrderBy(reward => reward.expiredTimeStamp).ToList(),
                "priority" => lasting?.OrderBy(reward => reward.priority).ToList(),
                _ => lasting,
            };
            return rewardsList;
        }
    }
}
