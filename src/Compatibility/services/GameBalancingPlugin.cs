using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>Starts the service for variables (remote config) and data files, and reports its progress.</summary>
public static partial class GameBalancingPlugin
{
    const string BuildKey = "qn_plugin_game_balancing_build_version";

    internal sealed class Data
    {
        public bool IsInitialized, HasRequiredFiles;
        public Action? Complete, AllRequired;
        public Action<string>? FileDownloaded;
    }

    internal static Data All => App.State<Data>();

    public static ref Action? OnGameBalancingInitializeComplete => ref All.Complete;

    /// <summary>Raised when a data file has been downloaded and is used from now on.</summary>
    public static ref Action<string>? OnFileDownloadComplete => ref All.FileDownloaded;

    public static ref Action? OnAllRequiredFilesDownloadComplete => ref All.AllRequired;

    public static bool IsBuildVersionChanged => QNPlayerPref.GetString(BuildKey, "-1") != DeviceInfoManager.GetBuildVersion();

    /// <summary>Asks the services for the variables and files. Calls back exactly once, after some seconds at the latest.</summary>
    public static void Initialize(string language, Action? callback)
    {
        DeviceInfoManager.language = language;
        ProjectManager? project = ProjectManager.GetInstance();
        GameVariableAPI.Initialize(project?.GameId, project?.gameVariableApiUrl, () =>
        {
            All.IsInitialized = true;
            try
            {
                OnGameBalancingInitializeComplete?.Invoke();
            }
            finally
            {
                callback?.Invoke();
            }
        });
        QNPlayerPref.SetString(BuildKey, DeviceInfoManager.GetBuildVersion());
    }

    public static void Log(string message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
        Debug.Log($"GameBalancing->{message}", method, file);

    public static void Log(DebugText message, [CallerMemberName] string method = "", [CallerFilePath] string file = "")
    {
        if (Debug.DebugLogEnabled)
            Log(message.Take(), method, file);
    }
}
