namespace Clankdown.Game;

/// <summary>What only one maker's devices have. Everywhere else these are the answers.</summary>
public static class QNIOSNativeManager
{
    sealed class Data
    {
        public Action<DialogButton>? Callback;
        public Action<bool>? LoginPopupCallback;
    }

    public static ref Action<DialogButton>? OnNativeDialogButtonClicked => ref App.State<Data>().Callback;
    public static ref Action<bool>? OnCanShowGameCenterLoginPopupFunctionCallback => ref App.State<Data>().LoginPopupCallback;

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
        OnNativeDialogButtonClicked = callback;

    public static void InvokeNativeDialogCallback(string answer) => OnNativeDialogButtonClicked?.Invoke(AndroidUtil.ParseStringToDialogButton(answer));

    public static void InvokeCanGameCenterLoginPopupFunctionCallback(string answer) =>
        OnCanShowGameCenterLoginPopupFunctionCallback?.Invoke(answer.Equals("true", StringComparison.OrdinalIgnoreCase));
}
