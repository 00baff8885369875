/*
 * Posts a request for parcels and stores the result in the inbox's FromServer list, which the
 * inbox joins with the game's own parcels. A refresh first reads the encrypted reply kept on disk
 * and sends its version. A successful reply with lasting parcels replaces both the list and the
 * file; otherwise the kept reply fills the list. The other two inbox methods send no request and
 * read only what the inbox holds at that moment.
 */
namespace Clankdown.Compatibility;

/// <summary>Asks a server for parcels.</summary>
public static class InboxClient
{
    const int SecondsToAnswer = 20;

    static string KeptReply => Util.CombinePersistancePath("InboxSystem/ServerInboxResponse.qn");

    extension(Inbox)
    {
        /// <summary>Calls back once, whatever happens, with all parcels that can be opened. Without an answer the last one counts.</summary>
        public static void RefreshServerInboxData(Action<List<Inbox.Reward>?, bool>? callback, bool shouldAssignImages, string language, long currentTimeMillis)
        {
            OlderOrders.Allow();
            DeviceInfoManager.language = language;
            // Read before the request is built, because its version goes into it; the reply
            // handler uses the same object again as the fallback.
            ServerResponseData? kept = QNJsonHelper.Deserialize<ServerResponseData>(CryptoUtil.DecryptData(Util.ReadFile(KeptReply)));
            NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.inboxSystemUrl,
                new ServerRequestData(kept?.rewardVersion).ToString(), SecondsToAnswer, (reply, _) =>
            {
                ServerResponseData? answer = QNJsonHelper.Deserialize<ServerResponseData>(CryptoUtil.DecryptData(reply));
                // The count is taken after filtering: a successful reply with three parcels that
                // have all expired counts as no answer, and leaves the kept file as it was.
                if (answer is { IsSuccess: true } && answer.GetServerRewards() is { Count: > 0 } parcels)
                {
                    Inbox.Instance.FromServer = parcels;
                    // Saves the whole reply, not just the filtered list, so its version and sort
                    // key are there for the next refresh.
                    Util.WriteFile(KeptReply, CryptoUtil.EncryptData(QNJsonHelper.Serialize(answer))!);
                }
                else if (kept?.GetServerRewards() is { } last)
                    Inbox.Instance.FromServer = last;
                callback?.Invoke(Inbox.Parcels, true);
            }, "Inbox.RefreshServerInbox()->>");
        }

        /// <summary>Null without any.</summary>
        public static List<Inbox.Reward>? GetAllRewardList() => Inbox.Instance.All.Any() ? Inbox.Parcels : null;

        // Passes null if the inbox holds no parcels at all, but an empty list if it holds some and
        // none can be opened now.
        public static void GetRewardList(Action<List<Inbox.Reward>?>? callback) => callback?.Invoke(Inbox.GetAllRewardList());
    }

    /// <summary>The request: who asks, and which list is known already.</summary>
    sealed class ServerRequestData(string? knownVersion)
    {
        [JsonPropertyName("unique_id")] public string deviceId { get; } = DeviceInfoManager.GetDeviceUniqueIdentifier();
        [JsonPropertyName("game_id")] public string? gameId { get; } = ProjectManager.GetInstance()?.GameId;
        public string version { get; } = DeviceInfoManager.GetBuildVersion();
        [JsonPropertyName("lan")] public string language { get; } = DeviceInfoManager.GetLanguage();
        public string rewardVersion { get; } = string.IsNullOrEmpty(knownVersion) ? "0.0" : knownVersion;

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }

    sealed class ServerResponseData
    {
        public string? status { get; init; }
        [JsonPropertyName("sortBy")] public string? sortByKey { get; init; }
        public string? rewardVersion { get; init; }
        [JsonPropertyName("rewardResponseList")] public List<Inbox.Reward>? rewardsList { get; init; }

        [JsonIgnore] public bool IsSuccess => NetworkUtil.IsOk(status);

        /// <summary>The parcels that are worth keeping, in the order that the server wants.</summary>
        public List<Inbox.Reward>? GetServerRewards()
        {
            // Runs again each time a kept reply is used, so parcels that expired since it was
            // saved drop out.
            IEnumerable<Inbox.Reward>? lasting = rewardsList?.Where(reward => !reward.IsExpired() && !reward.IsDeleted());
            // A missing or unknown key keeps the order of the reply, and parcels with equal values
            // stay in that order too.
            return (sortByKey?.ToLowerInvariant() switch
            {
                "create_ts" => lasting?.OrderBy(reward => reward.createdTimeStamp),
                "expire_ts" => lasting?.OrderBy(reward => reward.expiredTimeStamp),
                "priority" => lasting?.OrderBy(reward => reward.priority),
                _ => lasting,
            })?.ToList();
        }
    }
}
