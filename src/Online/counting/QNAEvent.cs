namespace Clankdown.Online;

/// <summary>An analytics event with up to 25 parameters.</summary>
public sealed class QNAEvent
{
    const int MostParameters = 25;
    const string DeviceIdsKey = "QN_Plugins_QNA_Device_ID";
    const float SecondsToDeviceCheck = 0.5f;

    public string name { get; init; } = "";
    public string subEvent { get; init; } = "";
    public IReadOnlyList<string> parameters { get; init; } = [];
    public string currencyName { get; init; } = "";
    public string currencyValue { get; init; } = "";
    public string accountBalance { get; init; } = "";

    public static bool IsDeviceIdSavedInPref => GetDeviceIdsFromPref().Count > 0;

    /// <summary>Whether the device id is new although there have been others, as after copying the game's data to another computer.</summary>
    public static bool IsDeviceIdChanged => IsDeviceIdSavedInPref && !GetDeviceIdsFromPref().ContainsValue(DeviceInfoManager.GetDeviceUniqueIdentifier());

    /// <summary>Always 26 fields with ";" between them: the sub-event and all parameters, given or not.</summary>
    public string AppendSemiColonsInSubEvent() =>
        string.Join(';', parameters.Prepend(subEvent).Concat(Enumerable.Repeat("", MostParameters - parameters.Count)));

    /// <param name="priority">Has no effect.</param>
    public void Send(EventPriority priority = EventPriority.NORMAL) =>
        QNPluginsCPPManager.SendQNAEvent(name, AppendSemiColonsInSubEvent(), currencyName, currencyValue, accountBalance);

    /// <summary>Records a change of the device id, with all earlier ones, so that the player is not counted twice.</summary>
    public static void SendDeviceIdChangedQNAEvent() => QNEngineManager.StartRoutine(CheckDeviceId());

    /// <summary>The ids that this installation has had, numbered from 1.</summary>
    public static SortedDictionary<int, string> GetDeviceIdsFromPref() =>
        QNPlayerPref.GetString(DeviceIdsKey).DecompressToString().Deserialize<SortedDictionary<int, string>>() ?? [];

    /// <summary>Adds the current id.</summary>
    public static void SaveDeviceIdsInPref()
    {
        SortedDictionary<int, string> ids = GetDeviceIdsFromPref();
        ids[ids.Count + 1] = DeviceInfoManager.GetDeviceUniqueIdentifier();
        QNPlayerPref.SetString(DeviceIdsKey, QNJsonHelper.Serialize(ids).CompressToString());
    }

    static IEnumerable<Wait> CheckDeviceId()
    {
        yield return Wait.RealSeconds(SecondsToDeviceCheck);
        if (!IsDeviceIdSavedInPref)
            SaveDeviceIdsInPref();
        if (!IsDeviceIdChanged)
            yield break;

        SaveDeviceIdsInPref();
        string[] ids = [.. GetDeviceIdsFromPref().Values];
        if (ids.Length > MostParameters)
            Debug.Log("There are more device ids than an event can carry");
        else
            new QNAEvent { name = "Device_Ids", parameters = ids }.Send();
    }
}
