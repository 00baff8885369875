namespace Clankdown.Compatibility;

/// <summary>The device ids that this installation has had: more than one after copying the game's data to another computer.</summary>
public static class DeviceIds
{
    const string Key = "QN_Plugins_QNA_Device_ID";
    const float SecondsToCheck = 0.5f;

    extension(QNAEvent)
    {
        public static bool IsDeviceIdSavedInPref => QNAEvent.GetDeviceIdsFromPref().Count > 0;

        /// <summary>Whether the device id is new although there have been others.</summary>
        public static bool IsDeviceIdChanged =>
            QNAEvent.IsDeviceIdSavedInPref && !QNAEvent.GetDeviceIdsFromPref().ContainsValue(DeviceInfoManager.GetDeviceUniqueIdentifier());

        /// <summary>Records a change of the device id, with all earlier ones, so that the player is not counted twice.</summary>
        public static void SendDeviceIdChangedQNAEvent() => QNEngineManager.StartRoutine(CheckDeviceId());

        /// <summary>Numbered from 1.</summary>
        public static SortedDictionary<int, string> GetDeviceIdsFromPref() =>
            QNPlayerPref.GetString(Key).DecompressToString().Deserialize<SortedDictionary<int, string>>() ?? [];

        /// <summary>Adds the current id.</summary>
        public static void SaveDeviceIdsInPref()
        {
            SortedDictionary<int, string> ids = QNAEvent.GetDeviceIdsFromPref();
            ids[ids.Count + 1] = DeviceInfoManager.GetDeviceUniqueIdentifier();
            QNPlayerPref.SetString(Key, QNJsonHelper.Serialize(ids).CompressToString());
        }
    }

    extension(QNPluginsCPPManager)
    {
        public static void InitializeQNAnalytics() => QNAEvent.SendDeviceIdChangedQNAEvent();
    }

    static IEnumerable<Wait> CheckDeviceId()
    {
        yield return Wait.RealSeconds(SecondsToCheck);
        if (!QNAEvent.IsDeviceIdSavedInPref)
            QNAEvent.SaveDeviceIdsInPref();
        if (!QNAEvent.IsDeviceIdChanged)
            yield break;

        QNAEvent.SaveDeviceIdsInPref();
        string[] ids = [.. QNAEvent.GetDeviceIdsFromPref().Values];
        if (ids.Length > QNAEvent.MostParameters)
            Debug.Log("There are more device ids than an event can carry");
        else
            new QNAEvent { name = "Device_Ids", parameters = ids }.Send();
    }
}
