namespace Clankdown.Compatibility;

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
}
