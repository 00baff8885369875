namespace Clankdown.Game;

/// <summary>Permissions of the platform. On a computer the game has all that it needs, so every answer is yes and comes at once.</summary>
public static class AndroidPermissionUtil
{
    public const string PERMISSION_WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";
    public const string PERMISSION_CAMERA = "android.permission.CAMERA";
    public const string PERMISSION_RECORD_AUDIO = "android.permission.RECORD_AUDIO";
    public const string PERMISSION_COARSE_LOCATION = "android.permission.ACCESS_COARSE_LOCATION";
    public const string PERMISSION_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION";
    public const string PERMISSION_PUSH_NOTIFICATION = "android.permission.POST_NOTIFICATIONS";

    sealed class Data
    {
        public Action<bool>? StartCallback;
    }

    /// <summary>The start of the game waits for it.</summary>
    public static ref Action<bool>? onAllRequiredPermissionGrantedCallback => ref App.State<Data>().StartCallback;

    public static void AskAndroidPermissionsOnStart() => onAllRequiredPermissionGrantedCallback?.Invoke(true);

    public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => onAllRequiredPermissionGrantedCallback?.Invoke(true);

    /// <summary>The two messages would explain the question to the player.</summary>
    public static void RequestSelectiveAndroidPermission(string educationalMessage,
        string appSettingsMessage, string permission, Action<PermissionData[]> callback) =>
        callback([new() { name = permission, hasAskedAlready = true }]);

    public static void RequestPermissionForAndroid(string permission) { }
    public static void CancelOpenedDialog() { }
    public static void OpenAppSettings() { }

    public static bool IsPermissionGranted(string permission) => true;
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
}
