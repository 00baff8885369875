namespace Clankdown.Compatibility;

/// <content>The start of the plugins.</content>
public abstract partial class PluginsManager
{
    const string BuildKey = "qn_plugin_build_version";
    const string NeverRun = "-1";

    static readonly string[] FoldersOfABuild = ["CDN_Files", "News_Feeds_Images", "LogFiles"];

    protected override void OnCreate()
    {
        All.Instance = this;
        QNCountryUtil.Instance.Initialize();
        All.IsBuildVersionChanged = CheckIfBuildVersionChanged();
    }

    /// <summary>The first launch counts as a change.</summary>
    public static bool CheckIfBuildVersionChanged()
    {
        string current = DeviceInfoManager.GetBuildVersion(), saved = QNPlayerPref.GetString(BuildKey, NeverRun);
        Debug.Log($"Saved Version: {saved}, Current Version: {current}");
        Debug.Log($"IsBuild Version Changed: {current != saved}");
        if (current == saved)
            return false;

        QNPlayerPref.Together(() =>
        {
            QNPlayerPref.SetString(BuildKey, current);
            DeleteQNPluginsData();
        });
        onBuildVersionChanged?.Invoke();
        return true;
    }

    /// <summary>Deletes what older versions downloaded from the services; the player's progress is elsewhere.</summary>
    public static void DeleteQNPluginsData()
    {
        GameVariableAPI.UpdateLocalGameVariablesVersion(0);
        foreach (string folder in FoldersOfABuild.Select(Util.CombinePersistancePath).Where(Directory.Exists))
            Util.DeleteFolder(folder);
    }
}
