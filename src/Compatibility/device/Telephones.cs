namespace Clankdown.Compatibility;

/// <summary>The way to a telephone's own side. On a computer nobody is there: a call does nothing, and a question gets the empty answer of its kind.</summary>
public class AndroidNativeManager
{
    static AndroidNativeManager Bridge => Single<AndroidNativeManager>.It ??= new();

    public static void SetInstance(AndroidNativeManager bridge) => Single<AndroidNativeManager>.It = bridge;

    public static void CallStatic(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod(type, method, arguments);
    public static T? CallStatic<T>(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod<T>(type, method, arguments);

    public static void NativeLog(string message) => Debug.Log($"QNPlugins_Native->>{message}", LogLevel.Info);

    /// <summary>There is one log, and the build decides about it.</summary>
    public static void SetNativeLogs(bool isOn) { }

    public static string GetAppDataDir() => QNEngineManager.GetStoragePathForPluginData();
    public static string GetExternalStoragePath() => Util.GetExternalStoragePath();
    public static bool IsAppInPinnedMode() => false;

    public virtual void CallStaticMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallStaticMethod<T>(string type, string method, params object?[] arguments) => default;
    public virtual void CallMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallMethod<T>(string type, string method, params object?[] arguments) => default;
}

/// <summary>Permissions of the platform. On a computer all of them are granted at once.</summary>
public static class AndroidPermissionUtil
{
    public const string PERMISSION_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION";

    sealed class Data
    {
        public Action<bool>? StartCallback;
    }

    /// <summary>Called with the answer, for which the start of the game waits.</summary>
    public static ref Action<bool>? onAllRequiredPermissionGrantedCallback => ref App.State<Data>().StartCallback;

    public static void AskAndroidPermissionsOnStart() => onAllRequiredPermissionGrantedCallback?.Invoke(true);

    public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => onAllRequiredPermissionGrantedCallback?.Invoke(true);
    public static void RequestPermissionForAndroid(string permission) { }
    public static void CancelOpenedDialog() { }
    public static void OpenAppSettings() { }
    public static bool IsAllRequiredPermissionsGranted() => true;
    public static bool IsAllPermissionsGranted(IEnumerable<string> permissions) => permissions.All(IsPermissionGranted);
    public static bool IsAnyPermissionsGranted(IEnumerable<string> permissions) => permissions.Any(IsPermissionGranted);
    public static bool IsPermissionExistInManifest(string permission) => true;
    public static bool IsLocationPermissionGranted() => IsPermissionGranted(PERMISSION_FINE_LOCATION);
    /// <summary>There is nothing left to ask.</summary>
    public static bool CanAskForPermission(string permission) => false;
    public static bool CanAskPermissionRational(string permission) => false;
    public static bool CanAskPermissionFromUser(string permission) => false;
    public static bool CanAskLocationPermissionFromUser() => false;
    public static bool IsPermissionGranted(string permission) => true;
    public static string PERMISSION_WRITE_EXTERNAL_STORAGE => "android.permission.WRITE_EXTERNAL_STORAGE";
    public static string PERMISSION_CAMERA => "android.permission.CAMERA";
    public static string PERMISSION_RECORD_AUDIO => "android.permission.RECORD_AUDIO";
    public static string PERMISSION_COARSE_LOCATION => "android.permission.ACCESS_COARSE_LOCATION";
    public static string PERMISSION_PUSH_NOTIFICATION => "android.permission.POST_NOTIFICATIONS";

    /// <summary>The two messages would explain the question to the player.</summary>
    public static void RequestSelectiveAndroidPermission(string educationalMessage,
        string appSettingsMessage, string permission, Action<PermissionData[]> callback) =>
        callback([new() { name = permission, hasAskedAlready = true }]);
}

/// <summary>The result of asking for a permission.</summary>
public sealed class PermissionData
{
    public string name { get; init; } = "";
    public string displayableName { get; init; } = "";
    public bool hasAskedAlready { get; init; }
    public bool isRequired { get; init; }
    public bool isRationalAsked { get; init; }
    public bool canShowRationalDialog { get; init; }

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}

/// <summary>A player's answer to a request for permission.</summary>
public enum PermissionResult { PERMISSION_REJECTED = -1, PERMISSION_GRANTED }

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

/// <summary>The same way for another maker's telephones, with the same silence at its end.</summary>
public static class IOSNativeManager
{
    public static string _GetPersistentDataPath() => QNIOSNativeManager.GetPersistentDataPath();
    public static void _PrintNativeLog(string message) { }
    public static void _SetQNPluginsLoggerState(bool isOn) { }
}

/// <summary>Questions that only another maker's telephones have to ask.</summary>
public static class QNPluginsUtil
{
    public static void ShowIDFAPermissionPopup() { }
}

/// <summary>Shops that sell a game in two halves need the second one fetched. This game comes whole.</summary>
public static class OBBDownloader
{
    public static bool StartOBBDownload() => false;
    public static bool IsOBBFileNotExist() => false;
}

/// <summary>A picture that the platform shows while the game draws nothing. Empty, because nothing calls it.</summary>
public static class EngineBGImageManager
{
    public static bool IsImageAlreadyInitialized() => true;
    public static void InitializeImage(string imageName, Action<bool>? callback) => callback?.Invoke(true);
    public static void ShowImage(string imageName) { }
    public static void HideAndDestroyImage() { }
}

/// <summary>Shortcuts into the game on a telephone's first page. Empty, because nothing calls it.</summary>
public static class QNNativeShortcutIconUtil
{
    public static void AddHomeScreenIcon(string title, string subtitle, string developerData, string imageName) =>
        Debug.Log($"QNNativeShortcutIconUtil()->>Adding Shortcut for Title: {title}");
    public static string GetShortcutIconLaunchValue() => "";
    public static void ResetShortcutIconLaunchValue() { }
}

/// <summary>A busy indicator in single pictures, drawn by the platform over the game. Empty, because nothing calls it.</summary>
public static class QNProgressBar
{
    public static bool IsImagesAlredyInitialized() => true;
    public static void ShowFrameProgressBar(ProgressBarPosition position, int totalImagesNumber, float seconds, int padding) { }
    public static void HideProgressBar() { }
}

/// <summary>A busy indicator that the platform draws over the game. Only the wish is kept, because nothing calls it.</summary>
public static class QNProgressBar_Circle
{
    sealed class Data
    {
        public bool IsActive;
    }

    public static bool IsProgressBarActive => App.State<Data>().IsActive;

    public static void ShowProgressBar(ProgressBarPosition position, int turningLayers, RotationDirection[]? directions, float degrees, int padding) =>
        ShowProgressBar();
    public static void ShowProgressBar() => App.State<Data>().IsActive = true;
    public static void HideProgressBar() => App.State<Data>().IsActive = false;
}

/// <summary>A busy indicator of the platform's own, which never came to do anything.</summary>
public sealed class ProgressBarNative;

/// <summary>Restores full screen on platforms that leave it by themselves. On a computer there is nothing to do.</summary>
public sealed class ImmersiveUIControl : Component
{
    protected override void OnCreate() => Node.Survives = true;
}

/// <summary>Hears on one maker's telephones that a notification has opened the game. The stored schedule tells it by itself.</summary>
public sealed class MsgFromXcode : Component
{
    public void OpenFromLocalNotification(string message) { }
    public void OpenFromRemoteNotification(string message) { }

    protected override void OnCreate() => Node.Survives = true;
}

/// <summary>Where the busy indicator is shown.</summary>
public enum ProgressBarPosition { RIGHT_TOP, RIGHT_BOTTOM, LEFT_TOP, LEFT_BOTTOM, CENTER }

/// <summary>The direction in which a layer of a turning sign moves.</summary>
public enum RotationDirection { Forward, Reverse }

/// <summary>How long a short message (a toast) stays.</summary>
public enum ToastDuration { LENGTH_SHORT, LENGTH_LONG }

/// <summary>Where a short message would stand. The game's own have one place.</summary>
public enum ToastPosition { CENTER_TOP, CENTER_BOTTOM }

/// <summary>How a native dialog was answered.</summary>
public enum DialogButton { NONE, POSITIVE, NEGATIVE, NEUTRAL, BACK_BUTTON }

/// <summary>Places for calls into other systems; here there is nothing to call.</summary>
public static class externDeclarations
{
    public const string m_bundleVersion = "";

    public static void GameCenterPopUp() { }
    public static void SaveSnap() { }
    public static void NativeLog(string message) => Log.Debug(message);
    public static string GetBundleVersion() => m_bundleVersion;
}
