namespace Clankdown.Game;

/// <summary>A second way for events that are counted, with a name for each value. They lie in the same file on this machine.</summary>
public sealed class FireBaseAnalyticsManager : Component
{
    const int Parameters = 10;

    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager), survives: true);

    public static void Init() => _ = Instance;

    public void SendAnalyticEvent(string eventName, string paramName, string? paramVal)
    {
        if (string.IsNullOrEmpty(paramVal))
            Debug.LogError($"#### FirebaseAnalyticsManager -> EventName {eventName}, ParamName {paramName} value is Null");
        SendAnalyticEvent(eventName, new() { [paramName] = paramVal ?? "" });
    }

    public void SendAnalyticEvent(string eventName, Dictionary<string, object?> parameters) =>
        QNFirebaseManager.LogFirebaseAnalyticEvent(eventName, parameters);

    /// <param name="strSubEvent">Its name and ten values with ";" between them; those that are missing are empty.</param>
    public void SendAnalyticEvent(string strEvent, string strSubEvent, string strCurrencyName, string strCurrencyValue, string strAccountBalance)
    {
        string[] fields = strSubEvent.Split(';');
        Dictionary<string, object?> parameters = new() { ["SubEventName"] = fields[0] };
        for (int i = 1; i <= Parameters; i++)
            parameters[$"param_{i}"] = fields.ElementAtOrDefault(i) ?? "";
        (parameters["CurrencyName"], parameters["CurrencyValue"], parameters["AccountBalanc"]) = (strCurrencyName, strCurrencyValue, strAccountBalance);
        SendAnalyticEvent(strEvent, parameters);
    }
}
