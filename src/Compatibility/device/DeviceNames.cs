using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>What the player's machine could be asked as well, and nobody asks.</summary>
public static class DeviceNames
{
    const int NoNumber = -1;

    extension(Debug)
    {
        /// <summary>A player's machine is never the workshop: nothing can switch the log there.</summary>
        public static bool IsEditor => false;

        public static void LogError(Exception exception, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.LogError(exception.Message, method, file);

        public static void LogError(string? message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") =>
            Debug.Log($"Error:{message}", method, file);
    }

    extension(Logger)
    {
        public static bool IsLogDisabled => !Logger.IsLogEnabled;
    }

    extension(QNEngineMainThreadHelper)
    {
        public static void ExecuteLogsOnMainThread(Action action, string logMsg) => App.Post(action);
    }

    extension(QNEngineManager)
    {
        /// <summary>A player's machine has no other storage.</summary>
        public static string GetExternalQNPluginsDataFolder() => QNEngineManager.GetStoragePathForPluginData() + "/Velmora";
    }

    extension(QNIOSNativeManager)
    {
        public static string GetPersistentDataPath() => App.Current.Host.Folder;
        public static bool CanAskIDFATrackingPermission() => false;
        public static bool IsReplayKitAvailable() => false;
        public static bool IsPermissionRestricted(string permission) => true;
        public static bool IsAppleSignInAvailable() => false;
        public static int GetBuildNumber() => 0;
        public static void RegisterForAdNetworkAttribution() { }
        public static void InitializeAttributionPlugin() { }
        public static void ShowIDFAPermissionPopup(string objectName, string methodName) { }
        public static void CloseActiveNativePopup() { }
        public static void OpenDeviceSettingsApp() { }

        /// <summary>There is no keychain, so nothing was ever put into it.</summary>
        public static string LoadStringFromKeychain(string key, string defaultValue) => defaultValue;

        public static void SaveStringInKeychain(string key, string value) { }

        public static void ShowNativePopup(string title, string message, string positive, string negative, string neutral, Action<DialogButton> callback) =>
            QNIOSNativeManager.OnNativeDialogButtonClicked = callback;

        public static void InvokeNativeDialogCallback(string answer) => QNIOSNativeManager.OnNativeDialogButtonClicked?.Invoke(AndroidUtil.ParseStringToDialogButton(answer));

        public static void InvokeCanGameCenterLoginPopupFunctionCallback(string answer) =>
            QNIOSNativeManager.OnCanShowGameCenterLoginPopupFunctionCallback?.Invoke(answer.Equals("true", StringComparison.OrdinalIgnoreCase));
    }

    extension(DeviceInfoManager)
    {
        public static bool isEditor => Util.IsEditor();
        public static string GetVendorId() => DeviceInfoManager.GetInstance().GetVendorId();
        public static string GetDeviceOSVersion() => DeviceInfoManager.GetInstance().GetDeviceOSVersion();
        public static string GetDeviceModel() => DeviceInfoManager.GetInstance().GetDeviceModel();
        public static string GetDeviceMACId() => DeviceInfoManager.GetInstance().GetDeviceMACId();
        public static string GetDeviceMACIdSHA1() => DeviceInfoManager.GetInstance().GetDeviceMACIdSHA1();
        public static string GetDeviceODIN1() => DeviceInfoManager.GetInstance().GetDeviceODIN1();
        public static string GetDeviceManufacturer() => DeviceInfoManager.GetInstance().GetDeviceManufacturer();
        public static string GetBundleIdentifier() => DeviceInfoManager.GetInstance().GetBundleIdentifier();
        public static string GetApplicationName() => DeviceInfoManager.GetInstance().GetApplicationName();
        public static string GetDeviceCurrentCountry() => DeviceInfoManager.GetInstance().GetDeviceCurrentCountry();
        public static int GetDeviceAPILevel() => DeviceInfoManager.GetInstance().GetDeviceAPILevel();
        public static long GetMillsecondsSinceBoot() => DeviceInfoManager.GetInstance().GetMillsecondsSinceBoot();
        public static bool IsIDFATrackingAllowed() => DeviceInfoManager.GetInstance().IsIDFATrackingAllowed();
        public static string getCPU_ABI1() => DeviceInfoManager.GetInstance().GetCPU_ABI1();
        public static string getCPU_ABI2() => DeviceInfoManager.GetInstance().GetCPU_ABI2();
        public static long GetApplicationVersionCode() => AndroidUtil.GetApplicationVersionCode();
        public static int GetAPILevel() => AndroidUtil.GetAPILevel();
    }
}
