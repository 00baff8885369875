namespace Clankdown.Game;

/// <content>Messages that the player opened, and the news.</content>
public sealed partial class GameInitializer
{
    const int Fields = 5;
    const float SlideSeconds = 2, StaySeconds = 4;

    string notificationPushData = "";
    bool bNotificationOpened;

    /// <summary>Acts on a message that was opened before the menu was there; true when it did.</summary>
    public bool ProcessPushData()
    {
        string payload = notificationPushData;
        notificationPushData = "";
        if (!bNotificationOpened)
            return false;
        bNotificationOpened = false;
        var data = payload.StartsWith('{') ? QNJsonHelper.Deserialize<Dictionary<string, object?>>(payload) : null;
        if (payload == "" || data?.ContainsKey("NAV") == true || !NewsFeedScreen.ProcessData(data))
            return false;
        if (data != null && NewsFeedScreen.IsRewardBased(data))
            DropDownNotificationConroller.Instance.Play(Texts.Of("newsfeeds_reward_collected"), SlideSeconds, StaySeconds, bHigherPriority: true);
        NewsFeedScreen.CountDone("PushNote");
        return true;
    }

    public void GetNewsFeeds() => News.Ask();

    public void OnRemoteNotificationReceived(string payload) => CheckForPushData(payload);

    public void OnRemoteNotificationOpened(PushNotificationData notification)
    {
        CheckForPushData(notification.pushData);
        bNotificationOpened = true;
        if (MainMenuContoller.Instance != null)
            ProcessPushData();
    }

    public void OnRewardNotificationOpened(PushNotificationData? notification)
    {
        if (notification != null)
            OnRemoteNotificationOpened(notification);
    }

    /// <summary>Called when the player opens a notice that the game itself has sent.</summary>
    public void onLocalNotificationOpened(PushNotificationData? notification)
    {
        if (notification is { pushData: not "" })
            Open(notification.pushData);
        OnRewardNotificationOpened(notification);
    }

    static void OnRemoteRegistrationSucceed(string deviceToken)
    {
        if (Globals.RemotePushNotiRewardGiven == 0)
            Globals.RemotePushNotiRewardGiven = 1;
    }

    /// <summary>Called for any notice; only those that the game scheduled itself count.</summary>
    static void OnNotificationOpened(PushNotificationData[] opened)
    {
        foreach (PushNotificationData message in opened)
            if (message.isLocalNotification && message.pushData != "")
                Open(message.pushData);
    }

    static void Open(string payload)
    {
        string[] fields = payload.Split(',', StringSplitOptions.TrimEntries);
        if (fields.Length < Fields || !int.TryParse(fields[1], Globals.ci, out int amount) || !int.TryParse(fields[2], Globals.ci, out int slot))
        {
            Log.Warning($"A message with the unknown data \"{payload}\" was opened.");
            return;
        }
        switch (fields[0])
        {
            case "inactivereward":
                ReturnReward.Pay(amount, slot, fields[3]);
                break;
            case "battery":
                QNPluginsManager.SendAnalyticsEvent("Local_Push_Clicked", "Battery_Charged");
                break;
            case "inactiveday":
                QNPluginsManager.SendAnalyticsEvent("Local_Push_Clicked", "inactive_Day;" + fields[3]);
                break;
        }
    }

    void CheckForPushData(string payload)
    {
        if (payload != "")
            notificationPushData = payload;
    }
}
