namespace Clankdown.Game;

/// <summary>Notifications for players who are away: about their wages. They are told once the menu is open again.</summary>
public static class Reminders
{
    const int FirstOfDays = 255, Messages = 7, NoReward = -1, Fields = 5;

    /// <summary>After how many days without the game a player is reminded, and which of these reminders pay.</summary>
    static readonly int[] Days = [2, 3, 5, 7, 11, 13, 17], PayingDays = [7, 11, 13];

    /// <summary>Replaces all reminders each time the menu is opened.</summary>
    public static void Schedule()
    {
        using IDisposable one = Prefs.Together();
        Queue<int> rewards = new(ReturnReward.Places.Where(reward => reward != NoReward).Take(PayingDays.Length));
        int[] messages = [.. Enumerable.Range(1, Messages)];
        App.Current.Random.Shuffle(messages);
        foreach ((int i, int day) in Days.Index())
        {
            QNPushNotification.CancelLocalNotification(FirstOfDays + i);
            int reward = PayingDays.Contains(day) && rewards.TryDequeue(out int next) ? next : NoReward;
            int amount = reward == NoReward ? 0 : Balance.ReminderPoints[reward];
            TimeSpan delay = TimeSpan.FromDays(day);
            if (amount > 0)
                Schedule(FirstOfDays + i, delay, Wages(amount), $"inactivereward,{amount},{reward},{day},0");
            else
                Schedule(FirstOfDays + i, delay, Texts.Of($"local_notification_inactive_user_msg{messages[i]}"), $"inactiveday,0,0,{day},{messages[i]}");
        }
    }

    /// <summary>
    /// Handles notifications that the player has opened. Only one notice is shown, however many there were:
    /// the sum of all wages, or else the latest message.
    /// </summary>
    public static void OnOpened(PushNotificationData[] opened)
    {
        int wages = opened.Where(message => message.pushData != "").Sum(message => Open(message.pushData));
        if (wages > 0)
            DropDownNotification.Tell(Wages(wages));
        else if (opened.LastOrDefault(QNPushNotification.IsNews) is { } latest)
            DropDownNotification.Tell(latest.message);
    }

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
                if (!ReturnReward.Pay(amount, slot))
                    return 0;

                Statistics.NoteEarned("Local_Push_Reward", eRewardTypes.DigiPoint, amount, "Inactive_Reward", fields[3]);
                return amount;
            case "battery":
                Statistics.Note("Local_Push_Clicked", "Battery_Charged");
                break;
            case "inactiveday":
                Statistics.Note("Local_Push_Clicked", "inactive_Day", fields[3]);
                break;
        }
        return 0;
    }

    static void Schedule(int id, TimeSpan delay, string message, string payload) =>
        QNPushNotification.ScheduleLocalNotification(new() { pnid = id, message = message, pushData = payload }, (long)delay.TotalMilliseconds);

    /// <summary>"Your wages, already paid: 300"</summary>
    static string Wages(int amount) => Texts.Of("local_notification_inactive_user_msg8") + Currency.DigiPoints(amount);
}
