namespace Clankdown.Game;

/// <content>Notifications about challenges that begin and end.</content>
public sealed partial class GameInitializer
{
    const int FirstChallengeMessage = 8524;
    const string Untimed = "NA", ChallengePayload = "challenges,0,0,0,0";

    /// <summary>How long before its end the player is reminded.</summary>
    static readonly TimeSpan Reminder = TimeSpan.FromHours(24);

    /// <summary>The number of notices, those of the game's last run included.</summary>
    static int Scheduled { get => CustomPlayerPref.GetInt("ChallengePushNotiCount"); set => CustomPlayerPref.SetInt("ChallengePushNotiCount", value); }

    public static void SetChallengePushNotifications()
    {
        if (!Categories.AreOpen)
            return;

        Scheduled = 0;
        foreach (CChallenge challenge in Categories.Instance.m_categories.SelectMany(category => category.m_groups).SelectMany(group => group))
            if (!challenge.m_sStartTime.Contains(Untimed))
                Announce(challenge);
    }

    /// <summary>Cancels all notices about challenges, also those of the game's last run.</summary>
    public static void CancelChallengePushNotifications()
    {
        for (int i = 0; i < Scheduled; i++)
            QNPushNotification.CancelLocalNotification(FirstChallengeMessage + i);
    }

    static void Announce(CChallenge challenge)
    {
        TimeSpan toStart = TimeUtility.GetRemainingTime(challenge.m_sStartTime), toEnd = TimeUtility.GetRemainingTime(challenge.m_sEndTime);
        if (!ExhibitionReminder.AreWanted)
            return;

        string name = challenge.GetChallengeNameText();
        if (toStart > TimeSpan.Zero)
            Schedule("pn_ch_begun", name, toStart);
        if (toEnd > Reminder)
            Schedule("pn_ch_ending", name, toEnd - Reminder);
        else if (toEnd > TimeSpan.Zero)
            Schedule("pn_ch_over", name, toEnd);
    }

    static void Schedule(string term, string challenge, TimeSpan delay)
    {
        PushNotificationData message = new()
        {
            pnid = FirstChallengeMessage + Scheduled,
            message = Texts.Of(term).Replace("{0}", challenge),
            pushData = ChallengePayload,
        };
        QNPushNotification.ScheduleLocalNotification(message, (long)delay.TotalMilliseconds);
        Scheduled++;
    }
}
