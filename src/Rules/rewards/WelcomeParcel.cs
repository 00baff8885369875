namespace Clankdown.Game;

/// <summary>A new player finds something in the post.</summary>
public static class WelcomeParcel
{
    const string Contents = """{"REWARD":{"rwd":"DigiPoint","qty":"100","card":"","type":"","status":"","stats":"","spt":""}}""";

    /// <summary>Sent once.</summary>
    public static void AddFTUEInboxReward()
    {
        if (Globals.FreeInboxRewardGiven != 0)
            return;
        Inbox.PushLocalRewardToInbox(new()
        {
            rewardName = Texts.Of("inbox_first_title"),
            description = Texts.Of("inbox_first_text"),
            rewardData = Contents,
            createdTimeStamp = Util.GetUnixMilliSeconds(),
        }, 0);
        Globals.FreeInboxRewardGiven = 1;
    }
}
