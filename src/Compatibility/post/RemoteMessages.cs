/*
 * Holds the payload of a message until the menu is there, then passes it to the news feed.
 * Receiving a message only stores its text; opening one also sets a flag and starts a routine that
 * waits for a menu page and then calls ProcessPushData. Text and flag share one Data object in the
 * app's state, which is emptied as it is read, so a message is acted on at most once.
 */
namespace Clankdown.Compatibility;

/// <summary>Messages that a server could send to a player who is away. None does.</summary>
public static class RemoteMessages
{
    const float SlideSeconds = 2, StaySeconds = 4;

    extension(GameInitializer it)
    {
        public void OnRemoteNotificationReceived(string payload) => it.CheckForPushData(payload);

        public void CheckForPushData(string payload)
        {
            // An empty payload leaves the stored one alone, so a message opened without data still
            // acts on the text received before.
            if (payload != "")
                App.State<Data>().Payload = payload;
        }

        /// <summary>Does what the message asks for, as soon as the menu is there.</summary>
        public void OnRemoteNotificationOpened(PushNotificationData notification)
        {
            it.CheckForPushData(notification.pushData);
            App.State<Data>().IsOpened = true;
            QNEngineManager.StartRoutine(it.ProcessInMenu());
        }

        /// <summary>True if it did something.</summary>
        public bool ProcessPushData()
        {
            Data now = App.State<Data>();
            (string payload, bool isOpened) = (now.Payload, now.IsOpened);
            (now.Payload, now.IsOpened) = ("", false);
            var data = payload.StartsWith('{') ? QNJsonHelper.Deserialize<Dictionary<string, object?>>(payload) : null;
            // ProcessData comes last because it acts: it is reached only for an opened message
            // with a payload and without the key NAV. Plain text arrives there as null.
            if (!isOpened || payload == "" || data?.ContainsKey("NAV") == true || !NewsFeedScreen.ProcessData(data))
                return false;

            if (data != null && NewsFeedScreen.IsRewardBased(data))
                DropDownNotificationConroller.Instance.Play("newsfeeds_reward_collected", SlideSeconds, StaySeconds, bHigherPriority: true);
            NewsFeedScreen.CountDone("PushNote");
            return true;
        }

        IEnumerable<Wait> ProcessInMenu()
        {
            while (MainMenuContoller.Instance?.Page == null)
                yield return Wait.Step;
            it.ProcessPushData();
        }
    }

    sealed class Data
    {
        public string Payload = "";
        public bool IsOpened;
    }
}
