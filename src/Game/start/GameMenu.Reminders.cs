namespace Clankdown.Game;

/// <content>Notifications for players who have not played for some days.</content>
public sealed partial class GameMenu
{
    const int FirstReminder = 255, Messages = 7, NoReward = -1;
    const long MillisecondsOfDay = 86400000;
    const string Message = "local_notification_inactive_user_msg";

    static readonly int[] Days = [2, 3, 5, 7, 11, 13, 17], PayingDays = [7, 11, 13];

    /// <summary>The whole numbers from the first to the last in a random order.</summary>
    public static List<int> GetRandomSequence(int min, int max)
    {
        List<int> left = [.. Enumerable.Range(min, max - min + 1)], sequence = [];
        while (left.Count > 0)
        {
            int next = App.Current.Random.Next(left.Count);
            sequence.Add(left[next]);
            left.RemoveAt(next);
        }
        return sequence;
    }

    /// <summary>Replaces all reminders each time the menu is opened.</summary>
    void ScheduleNotification()
    {
        using IDisposable one = Prefs.Together();
        bool isWanted = GameVariables.IsOn("daily_local_push");
        Queue<int> rewards = new(ReturnReward.Places.Where(reward => reward != NoReward).Take(PayingDays.Length));
        List<int> messages = GetRandomSequence(1, Messages);
        for (int i = 0; i < Days.Length; i++)
        {
            QNPushNotification.CancelLocalNotification(FirstReminder + i);
            int reward = PayingDays.Contains(Days[i]) && rewards.TryDequeue(out int next) ? next : NoReward;
            if (isWanted)
                Remind(FirstReminder + i, Days[i], messages[i], reward);
        }
    }

    static void Remind(int id, int day, int message, int reward)
    {
        int amount = reward == NoReward ? 0 : GameCalculation.Instance.GetPushData(reward);
        PushNotificationData reminder = amount > 0
            ? new() { message = GameInitializer.Wages(amount), pushData = $"inactivereward,{amount},{reward},{day},0" }
            : new() { message = Texts.Of($"{Message}{message}"), pushData = $"inactiveday,0,0,{day},{message}" };
        reminder.pnid = id;
        QNPushNotification.ScheduleLocalNotification(reminder, day * MillisecondsOfDay);
    }

    void ScheduleChallengeNotification()
    {
        GameInitializer.CancelChallengePushNotifications();
        GameInitializer.SetChallengePushNotifications();
    }
}
