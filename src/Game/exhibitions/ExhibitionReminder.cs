namespace Clankdown.Game;

/// <summary>A push notification: tells the player when the next free exhibition opens, also while the game is closed.</summary>
static class ExhibitionReminder
{
    const int Message = 9876;
    const string Payload = "exhibition,0,0,0,0";

    public static void Set(TimeSpan delay)
    {
        QNPushNotification.CancelLocalNotification(Message);
        if (Globals.bExhibitionLocalPush)
            QNPushNotification.ScheduleLocalNotification(new() { pnid = Message, message = Texts.Of("exhibition_notification"), pushData = Payload },
                (long)delay.TotalMilliseconds);
    }
}
