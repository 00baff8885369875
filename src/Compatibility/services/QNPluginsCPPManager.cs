namespace Clankdown.Compatibility;

/// <summary>Logs the game's analytics events. They stay on this machine.</summary>
public static class QNPluginsCPPManager
{
    public static void SendQNAEvent(string eventName, string subEvent, string currencyName, string currencyValue, string accountBalance) =>
        Analytics.Write(eventName, subEvent, currencyName, currencyValue, accountBalance);
}
