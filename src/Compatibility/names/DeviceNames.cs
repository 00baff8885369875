using System.ComponentModel;
using System.Runtime.CompilerServices;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the player's machine.</summary>
[EditorBrowsable(Never)]
public static class DeviceNames
{
    const int NoNumber = -1;

    extension(Debug)
    {
        /// <summary>A player's machine is never the workshop: nothing can switch the log there.</summary>
        [EditorBrowsable(Never)] public static bool IsEditor => false;

        [EditorBrowsable(Never)]
        public static void LogError(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.LogError(exception.Message, method, file);

        [EditorBrowsable(Never)]
        public static void LogError(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.Log($"Error:{message}", method, file);
    }

    extension(QNEngineMainThreadHelper)
    {
        [EditorBrowsable(Never)] public static void ExecuteLogsOnMainThread(Action action, string logMsg) => App.Post(action);
    }

    extension(QNEngineManager)
    {
        /// <summary>A player's machine has no other storage.</summary>
        [EditorBrowsable(Never)] public static string GetExternalQNPluginsDataFolder() => QNEngineManager.GetStoragePathForPluginData() + "/Velmora";
    }

    extension(QNIOSNativeManager)
    {
        [EditorBrowsable(Never)] public static string GetPersistentDataPath() => App.Current.Host.Folder;
        [EditorBrowsable(Never)] public static bool CanAskIDFATrackingPermission() => false;
        [EditorBrowsable(Never)] public static bool IsReplayKitAvailable() => false;
        [EditorBrowsable(Never)] public static bool IsPermissionRestricted(string permission) => true;
        [EditorBrowsable(Never)] public static bool IsAppleSignInAvailable() => false;
        [EditorBrowsable(Never)] public static int GetBuildNumber() => 0;
        [EditorBrowsable(Never)] public static void RegisterForAdNetworkAttribution() { }
        [EditorBrowsable(Never)] public static void InitializeAttributionPlugin() { }
        [EditorBrowsable(Never)] public static void ShowIDFAPermissionPopup(string objectName, string methodName) { }
        [EditorBrowsable(Never)] public static void CloseActiveNativePopup() { }
        [EditorBrowsable(Never)] public static void OpenDeviceSettingsApp() { }

        /// <summary>There is no keychain, so nothing was ever put into it.</summary>
        [EditorBrowsable(Never)] public static string LoadStringFromKeychain(string key, string defaultValue) => defaultValue;

        [EditorBrowsable(Never)] public static void SaveStringInKeychain(string key, string value) { }

        [EditorBrowsable(Never)]
        public static void ShowNativePopup(string title, string message, string positive, string negative, string neutral, Action<DialogButton> callback) =>
            QNIOSNativeManager.OnNativeDialogButtonClicked = callback;

        [EditorBrowsable(Never)] public static void InvokeNativeDialogCallback(string answer) => QNIOSNativeManager.OnNativeDialogButtonClicked?.Invoke(AndroidUtil.ParseStringToDialogButton(answer));

        [EditorBrowsable(Never)]
        public static void InvokeCanGameCenterLoginPopupFunctionCallback(string answer) =>
            QNIOSNativeManager.OnCanShowGameCenterLoginPopupFunctionCallback?.Invoke(answer.Equals("true", StringComparison.OrdinalIgnoreCase));
    }

    extension(DeviceInfoManager)
    {
        /// <summary>There is none; the text stands for what is unknown.</summary>
        [EditorBrowsable(Never)] public static string GetAdvertiserId() => "null";

        [EditorBrowsable(Never)] public static bool isEditor => Util.IsEditor();
        [EditorBrowsable(Never)] public static string GetVendorId() => DeviceInfoManager.GetInstance().GetVendorId();
        [EditorBrowsable(Never)] public static string GetDeviceOSVersion() => DeviceInfoManager.GetInstance().GetDeviceOSVersion();
        [EditorBrowsable(Never)] public static string GetDeviceModel() => DeviceInfoManager.GetInstance().GetDeviceModel();
        [EditorBrowsable(Never)] public static string GetDeviceMACId() => DeviceInfoManager.GetInstance().GetDeviceMACId();
        [EditorBrowsable(Never)] public static string GetDeviceMACIdSHA1() => DeviceInfoManager.GetInstance().GetDeviceMACIdSHA1();
        [EditorBrowsable(Never)] public static string GetDeviceODIN1() => DeviceInfoManager.GetInstance().GetDeviceODIN1();
        [EditorBrowsable(Never)] public static string GetDeviceManufacturer() => DeviceInfoManager.GetInstance().GetDeviceManufacturer();
        [EditorBrowsable(Never)] public static string GetBundleIdentifier() => DeviceInfoManager.GetInstance().GetBundleIdentifier();
        [EditorBrowsable(Never)] public static string GetApplicationName() => DeviceInfoManager.GetInstance().GetApplicationName();
        [EditorBrowsable(Never)] public static string GetDeviceCurrentCountry() => DeviceInfoManager.GetInstance().GetDeviceCurrentCountry();
        [EditorBrowsable(Never)] public static int GetDeviceAPILevel() => DeviceInfoManager.GetInstance().GetDeviceAPILevel();
        [EditorBrowsable(Never)] public static long GetMillsecondsSinceBoot() => DeviceInfoManager.GetInstance().GetMillsecondsSinceBoot();
        [EditorBrowsable(Never)] public static bool IsIDFATrackingAllowed() => DeviceInfoManager.GetInstance().IsIDFATrackingAllowed();
        [EditorBrowsable(Never)] public static string getCPU_ABI1() => DeviceInfoManager.GetInstance().GetCPU_ABI1();
        [EditorBrowsable(Never)] public static string getCPU_ABI2() => DeviceInfoManager.GetInstance().GetCPU_ABI2();
        [EditorBrowsable(Never)] public static long GetApplicationVersionCode() => AndroidUtil.GetApplicationVersionCode();
        [EditorBrowsable(Never)] public static int GetAPILevel() => AndroidUtil.GetAPILevel();
    }
}
