using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the live services' manager.</summary>
[EditorBrowsable(Never)]
public static class PluginNames
{
    extension(PluginsManager)
    {
        [EditorBrowsable(Never)] public static PluginsManager? GetManagerScript() => PluginsManager.instance;

        /// <summary>The game as the services know it.</summary>
        [EditorBrowsable(Never)] public static string? gameId => ProjectManager.GetInstance()?.GameId;
        [EditorBrowsable(Never)] public static string? GetGameId() => PluginsManager.gameId;

        /// <summary>True when the player leaves the game or closes it, false on return.</summary>
        [EditorBrowsable(Never)] public static ref Action<bool>? OnApplicationPaused => ref PauseWatch.Listeners.Paused;
        [EditorBrowsable(Never)] public static ref Action<bool>? OnApplicationFocused => ref PauseWatch.Listeners.Focused;

        /// <summary>Logs whether the log is on, which only the build decides.</summary>
        [EditorBrowsable(Never)] public static void ManageQNPluginsDebugger(string? config = null) => Debug.Log($"Velmora Plugins Logger: {Debug.DebugLogEnabled}");

        /// <summary>There is one log, it has no files to delete, and nothing waits to be let go.</summary>
        [EditorBrowsable(Never)] public static void DisableJNILogs() { }
        [EditorBrowsable(Never)] public static void DeleteLogFiles() { }
        [EditorBrowsable(Never)] public static void DestroyWWWObjects() { }
    }

    extension(QNPluginsManager)
    {
        [EditorBrowsable(Never)] public static QNPluginsManager AddVelmoraPluginManager() => QNPluginsManager.GetQNPluginManager();
        [EditorBrowsable(Never)] public static Plateform GetPlateform() => DeviceInfoManager.GetPlatform();

        /// <summary>Every computer will do, and there is no cloud to keep files out of.</summary>
        [EditorBrowsable(Never)] public static void ShowIncompatibleDevicePopup() { }
        [EditorBrowsable(Never)] public static void ExcludePluginsDataFromICloud() { }
    }

    extension(QNPushNotification)
    {
        [EditorBrowsable(Never)] public static string? GetDeveloperDataForIOS() => null;
    }

    extension(GameVariableAPI)
    {
        [EditorBrowsable(Never)] public static CDNFileInfo? GetFileInfo(string name) => GameVariableAPI.jsonSchema?.files?.Find(file => file.name == name);
    }

    extension(GameBalancingPlugin)
    {
        [EditorBrowsable(Never)] public static bool IsFileExist(string name) => GameVariableAPI.GetFileInfo(name) is { } file && Util.IsFileExist(file.GenerateLocalPath());
        [EditorBrowsable(Never)] public static bool IsFileChangeOnServer(string name) => GameVariableAPI.GetFileInfo(name)?.isFileChangedOnServer == true;
    }

    extension(CDNFileInfo file)
    {
        [EditorBrowsable(Never)] public string GetLocalPath() => QNPlayerPref.GetString(file.name + "_local_path");
        [EditorBrowsable(Never)] public string GenerateTempPath() => Util.CombinePersistancePath("Temp/" + file.name);
    }

    extension(PluginsManager)
    {
        [EditorBrowsable(Never)] public static bool hasInitilized => PluginsManager.All.Instance != null;
        [EditorBrowsable(Never)] public static bool IsApplicationQuit => PluginsManager.All.Instance is { Alive: false };
        [EditorBrowsable(Never)] public static bool IsBuildVersionChanged => PluginsManager.All.IsBuildVersionChanged;
    }

    extension(QNPushNotification)
    {
        [EditorBrowsable(Never)] public static bool IsPushNotificationEnabled() => QNPlayerPref.GetBool(PushRegistration.StateKey);
    }
}
