namespace Clankdown.Compatibility;

/// <summary>Gift codes. Each is asked for until it was collected; the caller hands out the gift.</summary>
public static partial class ReedemRewardAPI
{
    const string LogPrefix = "ReedemReward->>";

    /// <summary>Calls back once, whatever happens.</summary>
    public static void Reedem(string id, Action<ReedemRewardData> callback)
    {
        ReedemRewardData result = new(id);
        if (result.IsValidRewardExistInLocalStorage())
        {
            Finish(result, callback);
            return;
        }
        Ask(result, requestType: "reedemReward", reply =>
        {
            result.Take(reply);
            Finish(result, callback);
        });
    }

    /// <summary>A gift that was collected carries nothing more.</summary>
    static void Finish(ReedemRewardData result, Action<ReedemRewardData> callback)
    {
        if (!result.IsError && !result.DidSendAckToServer)
            Ask(result, requestType: null, reply => result.DidSendAckToServer = reply?.IsOk == true);
        if (result.IsCollected)
            result.DeveloperData = null;
        callback(result);
    }

    static void Ask(ReedemRewardData code, string? requestType, Action<Reply?> callback) =>
        NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.redeemRewardUrl, QNJsonHelper.Serialize(new
        {
            uniqueId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            gameId = PluginsManager.GetGameId(),
            redeemId = code.Id,
            requestType,
        })!, 0, (reply, _) => callback(reply == null ? null : QNJsonHelper.Deserialize<Reply>(CryptoUtil.DecryptData(reply)) ?? new()), LogPrefix);

    internal sealed class Reply
    {
        public string? status { get; init; }
        public string? developerData { get; init; }
        public string? code { get; init; }
        public string? message { get; init; }

        public bool IsOk => NetworkUtil.IsOk(status);
        public bool IsError => "error".Equals(status, StringComparison.OrdinalIgnoreCase);
    }
}
