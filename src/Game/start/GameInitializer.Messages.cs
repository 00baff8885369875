namespace Clankdown.Game;

/// <content>Notifications that the player opened, and the news.</content>
public sealed partial class GameInitializer
{
    const int Fields = 5;
    const float StaySeconds = 4;

    public void GetNewsFeeds() => News.Ask();

    /// <summary>
    /// Handles notifications that the player has opened, if the game has scheduled them itself. Only one notice is shown, however many there were:
    /// the sum of all wages, or else the latest message.
    /// </summary>
    static void OnNotificationOpened(PushNotificationData[] opened)
    {
        int wages = 0;
        foreach (PushNotificationData message in opened)
            if (message.isLocalNotification && message.pushData != "")
                wages += Open(message.pushData);
        if (wages > 0)
            Notices.Toast?.Invoke(Wages(wages), StaySeconds);
        else if (opened.LastOrDefault(QNPushNotification.IsNews) is { } latest)
            Notices.Toast?.Invoke(latest.message, StaySeconds);
    }

    /// <summary>"Your wages, already paid: 300"</summary>
    internal static string Wages(int amount) => Texts.Of("local_notification_inactive_user_msg8") + Currency.DigiPoints(amount);

    /// <summary>Handles the payload of a notification, and returns the digi points that it has paid.</summary>
    internal static int Open(string payload)
    {
        string[] fields = payload.Split(',', StringSplitOptions.TrimEntries);
        if (fields.Length < Fields || !int.TryParse(fields[1], out int amount) || !int.TryParse(fields[2], out int slot))
        {
            Log.Warning($"A message with the unknown data \"{payload}\" was opened.");
            return 0;
        }
        switch (fields[0])
        {
            case "inactivereward":
                return ReturnReward.Pay(amount, slot, fields[3]) ? amount : 0;
            case "battery":
                Analytics.Send("Local_Push_Clicked", "Battery_Charged");
                break;
            case "inactiveday":
                Analytics.Send("Local_Push_Clicked", "inactive_Day;" + fields[3]);
                break;
        }
        return 0;
    }
}
