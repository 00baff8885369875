namespace Clankdown.Online;

/// <summary>Cloud saves. The game has no cloud, so they are always empty and its own copies are used.</summary>
public static class PluginsCloudPref
{
    const string FileName = "QNCloudPref.bin";

    public static void DeleteAll()
    {
        Util.DeleteFile(Util.CombinePersistancePath(FileName));
        Debug.Log("Delete All Values from Cloud Pref data");
    }
}
