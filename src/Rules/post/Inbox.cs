using Timer = Clankdown.Online.Timer;

namespace Clankdown.Rules;

/// <summary>
/// Parcels from the live services and from the game itself. Whoever opens a parcel gives its contents to the player and marks it as collected.
/// </summary>
public sealed partial class Inbox
{
    const string Folder = "InboxSystem/";
    const string LogPrefix = "Inbox.RefreshServerInbox()->>";
    const int SecondsToAnswer = 20;

    /// <summary>The inbox's own trusted clock, set by the services: changing the machine's date does not bring an old parcel back.</summary>
    readonly Timer serverTime = new();

    readonly string filePathServerResponse = Util.CombinePersistancePath(Folder + "ServerInboxResponse.qn");
    internal readonly string filePathLocalInbox = Util.CombinePersistancePath(Folder + "LocalDeveloperRelatedData.qn");

    List<Reward>? serverRewardsList, localRewardList;
    bool shouldAssignImages;

    public static Inbox Instance => Single<Inbox>.It ??= new();

    /// <summary>Asks the services and calls back once, whatever happens, with all parcels that can be opened; with null if there never was any.</summary>
    public static void RefreshServerInboxData(Action<List<Reward>?, bool>? callback, bool shouldAssignImages, string language, long currentTimeMillis)
    {
        DeviceInfoManager.language = language;
        Instance.shouldAssignImages = shouldAssignImages;
        Instance.RefreshServerInbox(callback, currentTimeMillis);
    }

    /// <summary>Null if there never was any.</summary>
    public static List<Reward>? GetAllRewardList() => Instance.GetFinalInboxRewardList();

    public static void GetRewardList(Action<List<Reward>?>? callback) => callback?.Invoke(GetAllRewardList());

    /// <summary>Adds a parcel of the game's own.</summary>
    public static void PushLocalRewardToInbox(Reward? reward) => Instance.PushLocalReward(reward);

    /// <summary>The time in Unix milliseconds.</summary>
    public static long GetCurrentTimeMills() => Instance.serverTime.CurrentMilliSeconds;

    internal IEnumerable<Reward> All => (serverRewardsList ?? []).Concat(localRewardList ?? []);

    List<Reward>? GetFinalInboxRewardList() => All.Any() ? [.. All.Where(reward => reward.IsActive)] : null;

    void RefreshServerInbox(Action<List<Reward>?, bool>? callback, long currentTimeMillis)
    {
        ServerResponseData stored = Read<ServerResponseData>(filePathServerResponse) ?? new();
        NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.inboxSystemUrl,
            new ServerRequestData(stored.RewardVersion).ToJsonString(), SecondsToAnswer, (reply, _) =>
        {
            ServerResponseData? answer = null;
            if (CryptoUtil.DecryptData(reply) is { Length: > 0 } text)
            {
                Debug.SaveServerResponse("Inbox_ServerResponse", text);
                answer = QNJsonHelper.Deserialize<ServerResponseData>(text);
            }
            if (answer != null)
                Take(answer, stored, currentTimeMillis);
            DownloadImages();
            callback?.Invoke(RefreshLocalInbox(GetCurrentTimeMills()), true);
        }, LogPrefix);
    }

    /// <summary>Merges a reply. Only a valid one with something in it replaces the list: an empty one means that nothing has changed.</summary>
    void Take(ServerResponseData answer, ServerResponseData stored, long currentTimeMillis)
    {
        serverTime.SetServerTimeInMillis(answer.ServerTime < 1 ? currentTimeMillis : answer.ServerTime);
        if (answer.IsSuccess && answer.GetServerRewards() is { Count: > 0 } rewards)
        {
            serverRewardsList = rewards;
            Write(answer, filePathServerResponse);
        }
        else if (answer.IsSuccess || serverRewardsList is not { Count: > 0 })
            serverRewardsList = stored.GetServerRewards();
    }

    internal List<Reward>? RefreshLocalInbox(long time)
    {
        if (!serverTime.IsInitialized)
            serverTime.StartStopwatch(time < 1 ? GetCurrentTimeMills() : time);
        if (ReadLocalRewards() is { Count: > 0 } kept)
        {
            localRewardList = [.. kept.Where(reward => reward.IsLasting())];
            SaveLocalInboxData();
        }
        return GetFinalInboxRewardList();
    }

    void PushLocalReward(Reward? reward)
    {
        localRewardList ??= ReadLocalRewards() ?? [];
        if (reward == null)
            Debug.Log("Reward is null, so unabl to push");
        else if (localRewardList.Exists(other => other.RewardId == reward.RewardId))
            Debug.Log("reward already exist");
        else if (reward.SetLocal(NewId()).IsExpired())
            Debug.Log("reward already expired");
        else
        {
            localRewardList.Add(reward);
            SaveLocalInboxData();
        }
    }

    /// <summary>A unique number from the current time, even for two parcels of the same moment.</summary>
    long NewId()
    {
        long id = Util.GetLocalMilliSeconds();
        while (localRewardList!.Exists(reward => reward.RewardId == id))
            id++;
        return id;
    }

    void SaveLocalInboxData()
    {
        if (localRewardList is { Count: > 0 })
            Write(localRewardList, filePathLocalInbox);
    }

    void DownloadImages()
    {
        foreach (Reward reward in serverRewardsList ?? [])
            foreach (string? url in (string?[])[reward.rwdUrl, reward.npc_icon_url])
                if (!string.IsNullOrEmpty(url))
                    QNImageUtil.LoadFromUrl(url, image =>
                    {
                        if (shouldAssignImages && image != null)
                            reward.Assign(url, image);
                    });
    }

    List<Reward>? ReadLocalRewards() => Read<List<Reward>>(filePathLocalInbox);

    /// <summary>If the file is damaged its backup is used: parcels that nobody has opened must not vanish.</summary>
    static T? Read<T>(string path) where T : class
    {
        T? found = null;
        Util.Try(() => SafeFile.Read(path, bytes =>
        {
            found = QNJsonHelper.Deserialize<T>(CryptoUtil.DecryptData(Util.Text(bytes)));
            return found != null;
        }));
        return found;
    }

    static void Write(object data, string path)
    {
        if (CryptoUtil.EncryptData(QNJsonHelper.Serialize(data)) is { Length: > 0 } text)
            Util.WriteFile(path, text);
        else
            Debug.Log("error in json serialization");
    }
}
