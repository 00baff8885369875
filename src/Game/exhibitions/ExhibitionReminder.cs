namespace Clankdown.Game;

/// <summary>A push notification: tells the player when the next free exhibition opens, also while the game is closed.</summary>
static class ExhibitionReminder
{
    const int Message = 9876;
    const string Payload = "exhibition,0,0,0,0";

    const string StartedKey = "ScheduleExhibitionPushNotification";

    /// <summary>Whether the player has fought in an exhibition, and so knows what the reminder is about.</summary>
    public static bool IsKnown => Prefs.GetInt(StartedKey) != 0;

    public static void MakeKnown() => Prefs.Set(StartedKey, 1);

    public static void Set(TimeSpan delay)
    {
        QNPushNotification.CancelLocalNotification(Message);
        QNPushNotification.ScheduleLocalNotification(new() { pnid = Message, message = Texts.Of("exhibition_notification"), pushData = Payload },
            (long)delay.TotalMilliseconds);
    }
}
