namespace Clankdown.Online;

/// <summary>Logs the game's analytics events. They stay on this machine.</summary>
public static class QNPluginsCPPManager
{
    public static void SendQNAEvent(string eventName, string subEvent, string currencyName, string currencyValue, string accountBalance) =>
        AnalyticsFile.Add(eventName, subEvent, currencyName, currencyValue, accountBalance);
}
