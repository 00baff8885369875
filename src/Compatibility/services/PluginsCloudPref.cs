namespace Clankdown.Compatibility;

/// <summary>Cloud saves. The game has none; a file of an older version can only be deleted.</summary>
public static class PluginsCloudPref
{
    const string FileName = "QNCloudPref.bin";

    public static void DeleteAll()
    {
        Util.DeleteFile(Util.CombinePersistancePath(FileName));
        Debug.Log("Delete All Values from Cloud Pref data");
    }
}
