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
        [EditorBrowsable(Never)] public static bool hasInitilized => PluginsManager.All.HasInitialized;
        [EditorBrowsable(Never)] public static bool IsApplicationQuit => PluginsManager.All.IsQuit;
        [EditorBrowsable(Never)] public static bool IsBuildVersionChanged => PluginsManager.All.IsBuildVersionChanged;
    }

    extension(QNPushNotification)
    {
        [EditorBrowsable(Never)] public static bool IsPushNotificationEnabled() => QNPlayerPref.GetBool(PushRegistration.StateKey);
    }
}
