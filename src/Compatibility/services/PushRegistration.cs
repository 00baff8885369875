namespace Clankdown.Compatibility;

/// <summary>Registers the game at a push service. A computer has none, so the token is always empty.</summary>
public static class PushRegistration
{
    internal const string StateKey = "qn_notification_stat";

    extension(QNPushNotification)
    {
        /// <summary>Called with the device's token at the push service; empty if there is none.</summary>
        public static ref Action<string>? onPushNotificationRegistration => ref Attached.Value<Action<string>?>();

        public static void SetPushNotificationState(bool enabled) => QNPlayerPref.SetBool(StateKey, enabled);

        public static void SetIsGameInBackground(bool isInBackground) { }

        public static void RegisterForPushNotification(string? gameId, string? serviceAddress) => QNEngineMainThreadHelper.ExecuteActionOnMainThread(() =>
        {
            Globals.PNToken = "";
            Globals.RemotePushNotiRewardGiven = 1;
            QNPushNotification.onPushNotificationRegistration?.Invoke("");
        });
    }

    extension(QNPluginsManager)
    {
        public static void RegisterQNPushNotification() =>
            QNPushNotification.RegisterForPushNotification(PluginsManager.gameId, ProjectManager.GetInstance()?.pushNotificationUrl);
    }

    extension(Globals)
    {
        public static ref string? PNToken => ref Attached.Value<string?>();
    }
}
