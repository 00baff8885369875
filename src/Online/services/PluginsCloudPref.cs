namespace Clankdown.Game;

/// <summary>Preferences kept in a cloud. The game has none, so they are always empty and its own copies count.</summary>
public static class PluginsCloudPref
{
    const string FileName = "QNCloudPref.bin";
    const string NoCloud = "GetStringFromCloud()->>Cloud Data Pref is not initialized";
    const string SyncTimeKey = "qn_cloupd_pref_sync_time_local";

    public static string GetStringFromCloud(string key)
    {
        Debug.Log(NoCloud);
        return "";
    }

    public static void SetStringInCloud(string key, string value) => Debug.Log(NoCloud);
    public static void DeleteKeysContains(string text) { }

    public static void DeleteAll()
    {
        Util.DeleteFile(Util.CombinePersistancePath(FileName));
        Debug.Log("Delete All Values from Cloud Pref data");
    }

    public static void UpdateLocalSyncTimeInPref(string time) => QNPlayerPref.SetString(SyncTimeKey, time);
    public static long GetLocalSyncTimeFromPref() => Util.ConvertStringToLong(QNPlayerPref.GetString(SyncTimeKey), 0);
}
