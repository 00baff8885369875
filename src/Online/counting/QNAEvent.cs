namespace Clankdown.Game;

/// <summary>An event to be counted, with up to 25 parameters.</summary>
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

    /// <summary>The device ids that this installation has had, from the first to the last.</summary>
    static List<string> DeviceIds
    {
        get
        {
            Dictionary<int, string>? ids = QNPlayerPref.GetString(DeviceIdsKey).DecompressToString().Deserialize<Dictionary<int, string>>();
            return [.. (ids ?? []).OrderBy(id => id.Key).Select(id => id.Value)];
        }
        set => QNPlayerPref.SetString(DeviceIdsKey, QNJsonHelper.Serialize(value.Index().ToDictionary(id => id.Index + 1, id => id.Item)).CompressToString());
    }

    /// <summary>Always 26 fields with ";" between them: the sub-event and all parameters, given or not.</summary>
    public string AppendSemiColonsInSubEvent() =>
        string.Join(';', parameters.Prepend(subEvent).Concat(Enumerable.Repeat("", MostParameters - parameters.Count)));

    public void Send() => QNPluginsCPPManager.SendQNAEvent(name, AppendSemiColonsInSubEvent(), currencyName, currencyValue, accountBalance);

    /// <summary>Somebody who goes on with a copied game is counted once, under all ids that it has had.</summary>
    public static void SendDeviceIdChangedQNAEvent() => QNEngineManager.StartRoutine(CheckDeviceId());

    static IEnumerable<Wait> CheckDeviceId()
    {
        yield return Wait.RealSeconds(SecondsToDeviceCheck);
        List<string> known = DeviceIds;
        if (DeviceInfoManager.GetDeviceUniqueIdentifier() is not { } current || known.Contains(current))
            yield break;

        bool isFirst = known.Count == 0;
        known.Add(current);
        DeviceIds = known;
        if (known.Count > MostParameters)
            Debug.Log("There are more device ids than an event can carry");
        else if (!isFirst)
            new QNAEvent { name = "Device_Ids", parameters = known }.Send();
    }
}
