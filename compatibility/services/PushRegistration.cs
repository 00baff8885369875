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
            if (Strings.FindMember<eRewardTypes>(done.Value) is (eRewardTypes.GoldPoint or eRewardTypes.DigiPoint) and { } points)
                Statistics.NoteEarned("PushNote", points, done.Item ?? "", done.Action, done.Value, done.Item);
            else
                Statistics.Note("PushNote", done.Action, done.Value, done.Item);
            return true;
        }

        /// <summary>Called when the player opens a notice that the game itself has sent.</summary>
        public void onLocalNotificationOpened(PushNotificationData? notification)
        {
            if (notification is { pushData: not "" })
                PayWages(notification.pushData);
            it.OnRewardNotificationOpened(notification);
        }

        /// <summary>The payload names an amount and its place, each of which pays once: "inactivereward,300,1,7,0".</summary>
        static void PayWages(string payload)
        {
            int[] places = ReturnReward.Places;
            if (payload.Split(',') is not ["inactivereward", var amount, var slot, ..] || !int.TryParse(amount, out int points) || points < 1
                || !int.TryParse(slot, out int place) || place < 0 || !places.Contains(place))
                return;

            ReturnReward.Places = [.. places.Select(other => other == place ? -1 : other)];
            new Gift(eRewardTypes.DigiPoint, Amount: points).Give(eProcessType.FREE);
        }

        public void OnRewardNotificationOpened(PushNotificationData? notification)
        {
            if (notification != null)
                it.OnRemoteNotificationOpened(notification);
        }
    }
}
