namespace Clankdown.Online;

/// <content>The life cycle of the plugins, from their creation to the end of the game.</content>
public abstract partial class PluginsManager
{
    const string BuildKey = "qn_plugin_build_version";
    const string NeverRun = "-1";

    static readonly string[] FoldersOfABuild = ["CDN_Files", "News_Feeds_Images", "LogFiles"];

    protected override void OnCreate()
    {
        All.Instance = this;
        All.IsQuit = false;
        QNCountryUtil.Instance.Initialize();
        GetGameId();
        All.IsBuildVersionChanged = CheckIfBuildVersionChanged();
        Debug.Log($"Library Selected Plateform={DeviceInfoManager.GetPlatform()}");
        All.HasInitialized = true;
    }

    public static string? GetGameId()
    {
        All.GameId = ProjectManager.GetInstance()?.GameId;
        Debug.Log($": Selected Game ID={gameId}");
        return gameId;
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
        PricingTool.ResetPricingData();
        foreach (string folder in FoldersOfABuild.Select(Util.CombinePersistancePath).Where(Directory.Exists))
            Util.DeleteFolder(folder);
    }

    /// <summary>Logs whether the log is on, which only the build decides.</summary>
    public static void ManageQNPluginsDebugger(string? config = null) => Debug.Log($"Velmora Plugins Logger: {Debug.DebugLogEnabled}");

    protected override void OnPause(bool paused) => QNEngineMainThreadHelper.DuringPause<PluginsManager>(() =>
    {
        OnApplicationFocused?.Invoke(!paused);
        OnApplicationPaused?.Invoke(paused);
        QNEngineMainThreadHelper.OnApplicationPaused?.Invoke(paused);
    });

    /// <summary>Called when the game ends, because the plugins survive all changes of scene.</summary>
    protected override void OnDestroy()
    {
        OnApplicationPaused?.Invoke(true);
        All.IsQuit = true;
    }
}
