namespace Clankdown.Compatibility;

public enum DialogButton { NONE, POSITIVE, NEGATIVE, NEUTRAL, BACK_BUTTON }

public enum PermissionResult { PERMISSION_REJECTED = -1, PERMISSION_GRANTED }

public enum ToastDuration { LENGTH_SHORT, LENGTH_LONG }

public enum ToastPosition { CENTER_TOP, CENTER_BOTTOM }

public enum ProgressBarPosition { RIGHT_TOP, RIGHT_BOTTOM, LEFT_TOP, LEFT_BOTTOM, CENTER }

public enum RotationDirection { Forward, Reverse }

/// <summary>The way to a telephone's own side. On a computer nobody is there: a call does nothing, and a question gets the empty answer of its kind.</summary>
public class AndroidNativeManager
{
    static ref AndroidNativeManager Bridge => ref Attached.Value(new AndroidNativeManager());

    public static void SetInstance(AndroidNativeManager bridge) => Bridge = bridge;
    public static void CallStatic(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod(type, method, arguments);
    public static T? CallStatic<T>(string type, string method, params object?[] arguments) => Bridge.CallStaticMethod<T>(type, method, arguments);
    public static void NativeLog(string message) => Debug.Log($"QNPlugins_Native->>{message}", LogLevel.Info);
    public static void SetNativeLogs(bool isOn) { }
    public static string GetAppDataDir() => QNEngineManager.GetStoragePathForPluginData();
    public static string GetExternalStoragePath() => Util.GetExternalStoragePath();
    public static bool IsAppInPinnedMode() => false;

    public virtual void CallStaticMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallStaticMethod<T>(string type, string method, params object?[] arguments) => default;
    public virtual void CallMethod(string type, string method, params object?[] arguments) { }
    public virtual T? CallMethod<T>(string type, string method, params object?[] arguments) => default;
}

/// <summary>A telephone's own side: files that ship with the game, pop-ups, and what only a telephone knows.</summary>
public static class AndroidUtil
{
    static ref Action<DialogButton>? Answered => ref Attached.Value<Action<DialogButton>?>();

    public static bool IsFileExistInAssetFolder(string path) => Path.GetFileName(path) != "" && Content.Has<byte[]>(path);

    /// <summary>An empty file counts as missing.</summary>
    public static byte[]? ReadFileBytesFromAndroidAssetFolder(string path) =>
        IsFileExistInAssetFolder(path) && Content.Load<byte[]>(path) is { Length: > 0 } bytes ? bytes : null;
    public static string? ReadFileDataFromAndroidAssetFolder(string path) => IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;
    public static string? GetMetaDataValue(string key) => null;
    public static int GetAPILevel() => -1;
    public static long GetApplicationVersionCode() => -1;
    public static string GetAndoridOSVersion() => "-1";
    public static string GetBrandName() => "Unknown";
    public static string GetDeviceManufacturer() => "Unknown";

    /// <summary>The game's own pop-up; its cross stands for the neutral button. Only the last caller hears what the player has pressed.</summary>
    public static void ShowNativeDialog(string message, string positiveText, string negativeText, string neutralText, Action<DialogButton>? callback)
    {
        Answered = callback;
        PopUpController.Show(new(Title: null, message)
        {
            Buttons = negativeText == "" ? [Button(positiveText, DialogButton.POSITIVE)] : [Button(positiveText, DialogButton.POSITIVE), Button(negativeText, DialogButton.NEGATIVE)],
            CanClose = neutralText != "",
            Closed = () => Answered?.Invoke(DialogButton.NEUTRAL),
        });

        static PopUpButton Button(string text, DialogButton answer) => new(text, Press: () => Answered?.Invoke(answer));
    }

    public static void InvokeNativeDialogCallback(DialogButton button) => Answered?.Invoke(button);
    public static DialogButton ParseStringToDialogButton(string name) => Enum.TryParse(name, ignoreCase: true, out DialogButton button) ? button : DialogButton.NONE;

    public static void ShowToast(string message, ToastDuration duration = ToastDuration.LENGTH_SHORT) =>
        DropDownNotification.Instance.Play(new(message, 1, duration == ToastDuration.LENGTH_LONG ? 4 : 2));
}

/// <summary>Permissions of the platform. On a computer all of them are granted at once.</summary>
public static class AndroidPermissionUtil
{
    public const string PERMISSION_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION", PERMISSION_COARSE_LOCATION = "android.permission.ACCESS_COARSE_LOCATION",
        PERMISSION_WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE", PERMISSION_CAMERA = "android.permission.CAMERA",
        PERMISSION_RECORD_AUDIO = "android.permission.RECORD_AUDIO", PERMISSION_PUSH_NOTIFICATION = "android.permission.POST_NOTIFICATIONS";

    /// <summary>Called with the answer, for which the start of the game waits.</summary>
    public static ref Action<bool>? onAllRequiredPermissionGrantedCallback => ref Attached.Value<Action<bool>?>();

    public static void AskAndroidPermissionsOnStart() => onAllRequiredPermissionGrantedCallback?.Invoke(true);
    public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => onAllRequiredPermissionGrantedCallback?.Invoke(true);
    public static void RequestPermissionForAndroid(string permission) { }
    public static void RequestSelectiveAndroidPermission(string educationalMessage, string appSettingsMessage, string permission, Action<PermissionData[]> callback) =>
        callback([new() { name = permission, hasAskedAlready = true }]);
    public static void CancelOpenedDialog() { }
    public static void OpenAppSettings() { }

    public static bool IsPermissionGranted(string permission) => true;
    public static bool IsAllRequiredPermissionsGranted() => true;
    public static bool IsAllPermissionsGranted(IEnumerable<string> permissions) => true;
    public static bool IsAnyPermissionsGranted(IEnumerable<string> permissions) => permissions.Any();
    public static bool IsPermissionExistInManifest(string permission) => true;
    public static bool IsLocationPermissionGranted() => true;

    // there is nothing left to ask
    public static bool CanAskForPermission(string permission) => false;
    public static bool CanAskPermissionRational(string permission) => false;
    public static bool CanAskPermissionFromUser(string permission) => false;
    public static bool CanAskLocationPermissionFromUser() => false;
}

/// <summary>The result of asking for a permission.</summary>
public sealed class PermissionData
{
    public string name = "", displayableName = "";
    public bool hasAskedAlready, isRequired, isRationalAsked, canShowRationalDialog;

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}

/// <summary>What only one maker's devices have. Everywhere else these are the answers.</summary>
public static class QNIOSNativeManager
{
    public static ref Action<DialogButton>? OnNativeDialogButtonClicked => ref Attached.Value<Action<DialogButton>?>();
    public static ref Action<bool>? OnCanShowGameCenterLoginPopupFunctionCallback => ref Attached.Value<Action<bool>?>();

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
    public static string LoadStringFromKeychain(string key, string defaultValue) => defaultValue;
    public static void SaveStringInKeychain(string key, string value) { }
    public static void ShowNativePopup(string title, string message, string positive, string negative, string neutral, Action<DialogButton> callback) =>
        OnNativeDialogButtonClicked = callback;
    public static void InvokeNativeDialogCallback(string answer) => OnNativeDialogButtonClicked?.Invoke(AndroidUtil.ParseStringToDialogButton(answer));
    public static void InvokeCanGameCenterLoginPopupFunctionCallback(string answer) => OnCanShowGameCenterLoginPopupFunctionCallback?.Invoke(answer.ToLowerInvariant() == "true");
}

/// <summary>The same with the same silence at its end.</summary>
public static class IOSNativeManager
{
    public static string _GetPersistentDataPath() => QNIOSNativeManager.GetPersistentDataPath();
    public static void _PrintNativeLog(string message) { }
    public static void _SetQNPluginsLoggerState(bool isOn) { }
}

/// <summary>Places for calls into other systems; here there is nothing to call.</summary>
public static class externDeclarations
{
    public const string m_bundleVersion = "";
    public static string GetBundleVersion() => m_bundleVersion;
    public static void GameCenterPopUp() { }
    public static void SaveSnap() { }
    public static void NativeLog(string message) => Log.Debug(message);
}

// what only telephones have, and nothing ever called
public static class QNPluginsUtil { public static void ShowIDFAPermissionPopup() { } }

public static class OBBDownloader
{
    public static bool StartOBBDownload() => false;
    public static bool IsOBBFileNotExist() => false;
}

public static class EngineBGImageManager
{
    public static bool IsImageAlreadyInitialized() => true;
    public static void InitializeImage(string imageName, Action<bool>? callback) => callback?.Invoke(true);
    public static void ShowImage(string imageName) { }
    public static void HideAndDestroyImage() { }
}

public static class QNNativeShortcutIconUtil
{
    public static void AddHomeScreenIcon(string title, string subtitle, string developerData, string imageName) { }
    public static string GetShortcutIconLaunchValue() => "";
    public static void ResetShortcutIconLaunchValue() { }
}

public static class QNProgressBar
{
    public static bool IsImagesAlredyInitialized() => true;
    public static void ShowFrameProgressBar(ProgressBarPosition position, int totalImagesNumber, float seconds, int padding) { }
    public static void HideProgressBar() { }
}

public static class QNProgressBar_Circle
{
    public static ref bool IsProgressBarActive => ref Attached.Value<bool>();
    public static void ShowProgressBar(ProgressBarPosition position, int turningLayers, RotationDirection[]? directions, float degrees, int padding) => ShowProgressBar();
    public static void ShowProgressBar() => IsProgressBarActive = true;
    public static void HideProgressBar() => IsProgressBarActive = false;
}

public sealed class ProgressBarNative;

public sealed class ImmersiveUIControl : Component
{
    protected override void OnCreate() => Node.Survives = true;
}

public sealed class MsgFromXcode : Component
{
    public void OpenFromLocalNotification(string message) { }
    public void OpenFromRemoteNotification(string message) { }

    protected override void OnCreate() => Node.Survives = true;
}
