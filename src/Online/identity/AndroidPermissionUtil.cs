namespace Clankdown.Online;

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
}
