namespace Clankdown.Compatibility;

/// <summary>Registers the game at a push service. A computer has none, so the token is always empty, and the game shows its messages itself.</summary>
public static class PushRegistration
{
    const string StateKey = "qn_notification_stat";

    extension(Globals) { public static ref string? PNToken => ref Attached.Value<string?>(); }

    extension(QNPushNotification)
    {
        /// <summary>Called with the device's token at the push service; empty if there is none.</summary>
        public static ref Action<string>? onPushNotificationRegistration => ref Attached.Value<Action<string>?>();

        public static void AddScriptWithPluginManager() => Component.One<QNPushNotification>(nameof(QNPushNotification));
        public static void RegisterForPushNotification(string? gameId, string? serviceAddress) => App.Post(() =>
        {
            (Globals.PNToken, Globals.RemotePushNotiRewardGiven) = ("", 1);
            QNPushNotification.onPushNotificationRegistration?.Invoke("");
        });

        public static bool IsPushNotificationEnabled() => QNPlayerPref.GetBool(StateKey);
        public static void SetPushNotificationState(bool enabled) => QNPlayerPref.SetBool(StateKey, enabled);
        public static void SetIsGameInBackground(bool isInBackground) { }
        public static bool IsNotificationEnabled() => false;
        public static string GetPushNotificationToken() => "";
        public static string? GetDeveloperDataForIOS() => null;
        public static void ClearAllNotifications() { }
        public static void UpdateNotificationConfigData() { }
        public static bool IsPermissionGranted => true;
        public static void RequestPermission(Action<bool>? callback) => callback?.Invoke(QNPushNotification.IsPermissionGranted);
        public static void ReadImageFromStreamingAssets(string imagePath, Action<byte[]?>? callback) => callback?.Invoke(Util.ReadFileFromStreamingAssets(imagePath));
    }
}

/// <summary>Messages that a server could send to a player who is away. None does.</summary>
public static class RemoteMessages
{
    static ref string Payload => ref Attached.Value("", "PushPayload");

    extension(GameInitializer it)
    {
        public void OnRemoteNotificationReceived(string payload) => it.CheckForPushData(payload);

        public void CheckForPushData(string payload)
        {
            if (payload != "")
                Payload = payload;
        }

        /// <summary>Does what the message asks for, as soon as the menu is there.</summary>
        public void OnRemoteNotificationOpened(PushNotificationData notification)
        {
            it.CheckForPushData(notification.pushData);
            QNEngineManager.StartRoutine(InMenu());

            IEnumerable<Wait> InMenu()
            {
                while (MainMenuContoller.Instance?.Page == null)
                    yield return Wait.Step;
                it.ProcessPushData();
            }
        }

        /// <summary>True if it did something.</summary>
        public bool ProcessPushData()
        {
            var data = QNJsonHelper.Deserialize<Dictionary<string, object?>>(Payload);
            Payload = "";
            OlderOrders.Allow();
            if (data?.ContainsKey("NAV") != false || (OlderOrders.Last = PostOrders.Follow(data)) is not { } done)
                return false;

            if (PostOrders.IsRewardBased(data))
                DropDownNotification.Instance.Play(new("newsfeeds_reward_collected", 2, 4, bHighPriority: true));
            GiftStatistics.NoteNews("PushNote", done);
            return true;
        }

        /// <summary>Called when the player opens a notice that the game itself has sent.</summary>
        public void onLocalNotificationOpened(PushNotificationData? notification)
        {
            if (notification is { pushData: not "" })
                Reminders.Open(notification.pushData);
            it.OnRewardNotificationOpened(notification);
        }

        public void OnRewardNotificationOpened(PushNotificationData? notification)
        {
            if (notification != null)
                it.OnRemoteNotificationOpened(notification);
        }
    }
}
