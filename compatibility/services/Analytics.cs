namespace Clankdown.Compatibility;

/// <summary>A second kind of analytics events, with a name for each value, in the same log.</summary>
public sealed class FireBaseAnalyticsManager : Component
{
    public enum eIGTutorilScreen { FIGHT_END_TUTORIAL = 9 }

    public static FireBaseAnalyticsManager Instance => One<FireBaseAnalyticsManager>(nameof(FireBaseAnalyticsManager));
    public static FireBaseAnalyticsManager SharedInstance => Instance;
    public static void Init() => _ = Instance;

    public void SendAnalyticEvent(string eventName) => QNFirebaseManager.LogFirebaseAnalyticEvent(eventName, null);
    public void SendAnalyticEvent(string eventName, Dictionary<string, object?> parameters) => QNFirebaseManager.LogFirebaseAnalyticEvent(eventName, parameters);
    public void SendAnalyticEvent(string eventName, string paramName, string? paramVal) => SendAnalyticEvent(eventName, new() { [paramName] = paramVal ?? "" });

    /// <param name="strSubEvent">Its name and ten values with ";" between them; those that are missing are empty.</param>
    public void SendAnalyticEvent(string strEvent, string strSubEvent, string strCurrencyName, string strCurrencyValue, string strAccountBalance)
    {
        string[] fields = strSubEvent.Split(';');
        Dictionary<string, object?> parameters = new() { ["SubEventName"] = fields[0] };
        for (int i = 1; i <= 10; i++)
            parameters[$"param_{i}"] = fields.ElementAtOrDefault(i) ?? "";
        (parameters["CurrencyName"], parameters["CurrencyValue"], parameters["AccountBalanc"]) = (strCurrencyName, strCurrencyValue, strAccountBalance);
        SendAnalyticEvent(strEvent, parameters);
    }

    /// <summary>Reports only the end of the first fight.</summary>
    public void SendAnalyticEvent_FTUE(eIGTutorilScreen stage, string skipStatus)
    {
        if (stage == eIGTutorilScreen.FIGHT_END_TUTORIAL)
            SendAnalyticEvent("FTUE", "Attack_Complete", $"{(int)stage + 1}_{stage}");
    }
}

/// <summary>Writes down events with named values, and what is known about the player.</summary>
public static class QNFirebaseManager
{
    public static void LogFirebaseAnalyticEvent(string eventName, Dictionary<string, object?>? parameters) =>
        Analytics.Write(eventName, QNJsonHelper.Serialize(parameters ?? [])!);
    public static void SetUserProperty(string propertyName, string value) => Analytics.Write("Player", propertyName, value);
    public static void PrintFirebaseInitError() => Debug.Log("Firebase is not initialized, NULL");
    public static void LogFirebaseCampaignEvent(Dictionary<string, object?> parameters) { }
}

/// <summary>An analytics event with up to 25 parameters.</summary>
public sealed class QNAEvent
{
    const int MostParameters = 25;
    const string DeviceIdsKey = "QN_Plugins_QNA_Device_ID";

    public string name { get; init; } = "";
    public string subEvent { get; init; } = "";
    public IReadOnlyList<string> parameters { get; init; } = [];
    public string currencyName { get; init; } = "";
    public string currencyValue { get; init; } = "";
    public string accountBalance { get; init; } = "";

    /// <summary>Always 26 fields with ";" between them: the sub-event and all parameters, given or not.</summary>
    public string AppendSemiColonsInSubEvent() =>
        string.Join(';', parameters.Prepend(subEvent).Concat(Enumerable.Repeat("", MostParameters - parameters.Count)));

    /// <param name="priority">Has no effect.</param>
    public void Send(EventPriority priority = EventPriority.NORMAL) =>
        QNPluginsCPPManager.SendQNAEvent(name, AppendSemiColonsInSubEvent(), currencyName, currencyValue, accountBalance);

    public static bool IsDeviceIdSavedInPref => GetDeviceIdsFromPref().Count > 0;

    /// <summary>Whether the device id is new although there have been others.</summary>
    public static bool IsDeviceIdChanged =>
        IsDeviceIdSavedInPref && !GetDeviceIdsFromPref().ContainsValue(DeviceInfoManager.GetDeviceUniqueIdentifier());

    /// <summary>The ids that this installation has had, numbered from 1: several after copying the game's data to another computer.</summary>
    public static SortedDictionary<int, string> GetDeviceIdsFromPref() =>
        QNPlayerPref.GetString(DeviceIdsKey).DecompressToString().Deserialize<SortedDictionary<int, string>>() ?? [];

    public static void SaveDeviceIdsInPref()
    {
        SortedDictionary<int, string> ids = GetDeviceIdsFromPref();
        ids[ids.Count + 1] = DeviceInfoManager.GetDeviceUniqueIdentifier();
        QNPlayerPref.SetString(DeviceIdsKey, QNJsonHelper.Serialize(ids).CompressToString());
    }

    /// <summary>Records a change of the device id, with all earlier ones, so that the player is not counted twice.</summary>
    public static void SendDeviceIdChangedQNAEvent()
    {
        bool isChanged = IsDeviceIdChanged;
        if (isChanged || !IsDeviceIdSavedInPref)
            SaveDeviceIdsInPref();
        if (isChanged)
            new QNAEvent { name = "Device_Ids", parameters = [.. GetDeviceIdsFromPref().Values.TakeLast(MostParameters)] }.Send();
    }
}

/// <summary>Logs the game's analytics events. They stay on this machine.</summary>
public static class QNPluginsCPPManager
{
    public static void SendQNAEvent(string eventName, string subEvent, string currencyName, string currencyValue, string accountBalance) =>
        Analytics.Write(eventName, subEvent, currencyName, currencyValue, accountBalance);

    public static void InitializeQNAnalytics() => QNAEvent.SendDeviceIdChangedQNAEvent();
    public static void SetWDUserId(string userId) => QNPlayerPref.SetString("QN_PLUGINS_WD_USER_ID_FOR_QNA", userId);
}

/// <summary>The priority of an analytics event. It has no effect, because events are not sent anywhere.</summary>
public enum EventPriority { HIGH, NORMAL }
