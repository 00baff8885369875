namespace Clankdown.Game;

/// <summary>Parcels from the live services and from the game itself.</summary>
public sealed partial class Inbox
{
    readonly List<Reward> localRewardList = [];

    public static Inbox Instance => Single<Inbox>.It ??= new();

    /// <summary>Answers once, in a later step.</summary>
    public void RefreshServerInboxData(Action<List<Reward>?, bool> callback, bool shouldAssignImages, string language, long currentTimeMillis) =>
        QNEngineMainThreadHelper.ExecuteActionOnMainThread(() => callback([.. localRewardList], true));

    /// <summary>Adds a parcel of the game's own; a time of 0 is now.</summary>
    public bool PushLocalRewardToInbox(Reward reward, long currentTimeMillis)
    {
        localRewardList.Add(reward);
        return true;
    }

    public int GetNewRewardCount() => 0;

    /// <summary>A parcel.</summary>
    public sealed partial class Reward
    {
        public string rewardName = "", description = "";

        /// <summary>JSON that says what is in it.</summary>
        public string rewardData = "";

        /// <summary>Milliseconds since 1970.</summary>
        public long createdTimeStamp;
    }
}
