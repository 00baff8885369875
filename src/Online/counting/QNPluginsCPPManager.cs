namespace Clankdown.Game;

/// <summary>Keeps the events that the game wants counted. They stay on this machine.</summary>
public static class QNPluginsCPPManager
{
    const string UserIdKey = "QN_PLUGINS_WD_USER_ID_FOR_QNA";

    public static void InitializeQNAnalytics() => QNAEvent.SendDeviceIdChangedQNAEvent();

    public static void SendQNAEvent(string eventName, string subEvent, string currencyName, string currencyValue, string accountBalance) =>
        AnalyticsFile.Add(eventName, subEvent, currencyName, currencyValue, accountBalance);

    /// <summary>The player as a user-management service knows them.</summary>
    public static void SetWDUserId(string userId)
    {
        if (userId != "")
            QNPlayerPref.SetString(UserIdKey, userId);
    }
}
