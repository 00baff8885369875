namespace Clankdown.Rules;

/// <summary>A parcel in the inbox of a new player.</summary>
public static class WelcomeParcel
{
    const string SentKey = "FreeInboxRewardGiven";
    const string Contents = """{"REWARD":{"rwd":"DigiPoint","qty":"100","card":"","type":"","status":"","stats":"","spt":""}}""";

    /// <summary>Sends it once.</summary>
    public static void AddFTUEInboxReward()
    {
        if (Prefs.GetInt(SentKey) != 0)
            return;

        Inbox.PushLocalRewardToInbox(new()
        {
            rewardName = "inbox_first_title",
            description = "inbox_first_text",
            rewardData = Contents,
            createdTimeStamp = Inbox.GetCurrentTimeMills(),
        });
        Prefs.Set(SentKey, 1);
    }
}
