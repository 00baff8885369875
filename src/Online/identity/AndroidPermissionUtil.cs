namespace Clankdown.Online;

/// <summary>Permissions of the platform. On a computer the game has everything it needs, so every answer is yes and comes at once.</summary>
public static class AndroidPermissionUtil
{
    public const string PERMISSION_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION";

    sealed class Data
    {
        public Action<bool>? StartCallback;
    }

    /// <summary>The start of the game waits for it.</summary>
    public static ref Action<bool>? onAllRequiredPermissionGrantedCallback => ref App.State<Data>().StartCallback;

    public static void AskAndroidPermissionsOnStart() => onAllRequiredPermissionGrantedCallback?.Invoke(true);
}
