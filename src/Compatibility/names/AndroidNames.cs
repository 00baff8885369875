using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for a phone.</summary>
[EditorBrowsable(Never)]
public static class AndroidNames
{
    // the answers of a computer to questions that only make sense on a phone
    const int NoNumber = -1;
    const string NoVersion = "-1", NoName = "Unknown";

    extension(AndroidUtil)
    {
        [EditorBrowsable(Never)] public static string? ReadFileDataFromAndroidAssetFolder(string path) => AndroidUtil.IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;
        [EditorBrowsable(Never)] public static string? GetMetaDataValue(string key) => null;

        [EditorBrowsable(Never)] public static void InvokeNativeDialogCallback(DialogButton button) => AndroidUtil.Answered?.Invoke(button);
        [EditorBrowsable(Never)] public static int GetAPILevel() => NoNumber;
        [EditorBrowsable(Never)] public static long GetApplicationVersionCode() => NoNumber;
    }

    extension(AndroidPermissionUtil)
    {
        [EditorBrowsable(Never)] public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => AndroidPermissionUtil.onAllRequiredPermissionGrantedCallback?.Invoke(true);

        [EditorBrowsable(Never)] public static void RequestPermissionForAndroid(string permission) { }
        [EditorBrowsable(Never)] public static void CancelOpenedDialog() { }
        [EditorBrowsable(Never)] public static void OpenAppSettings() { }
        [EditorBrowsable(Never)] public static bool IsAllRequiredPermissionsGranted() => true;
        [EditorBrowsable(Never)] public static bool IsAllPermissionsGranted(IEnumerable<string> permissions) => permissions.All(AndroidPermissionUtil.IsPermissionGranted);
        [EditorBrowsable(Never)] public static bool IsAnyPermissionsGranted(IEnumerable<string> permissions) => permissions.Any(AndroidPermissionUtil.IsPermissionGranted);
        [EditorBrowsable(Never)] public static bool IsPermissionExistInManifest(string permission) => true;
        [EditorBrowsable(Never)] public static bool IsLocationPermissionGranted() => AndroidPermissionUtil.IsPermissionGranted(AndroidPermissionUtil.PERMISSION_FINE_LOCATION);

        /// <summary>There is nothing left to ask.</summary>
        [EditorBrowsable(Never)] public static bool CanAskForPermission(string permission) => false;

        [EditorBrowsable(Never)] public static bool CanAskPermissionRational(string permission) => false;
        [EditorBrowsable(Never)] public static bool CanAskPermissionFromUser(string permission) => false;
        [EditorBrowsable(Never)] public static bool CanAskLocationPermissionFromUser() => false;

        [EditorBrowsable(Never)] public static bool IsPermissionGranted(string permission) => true;
    }

    extension(AndroidPermissionUtil)
    {
        [EditorBrowsable(Never)] public static string PERMISSION_WRITE_EXTERNAL_STORAGE => "android.permission.WRITE_EXTERNAL_STORAGE";
        [EditorBrowsable(Never)] public static string PERMISSION_CAMERA => "android.permission.CAMERA";
        [EditorBrowsable(Never)] public static string PERMISSION_RECORD_AUDIO => "android.permission.RECORD_AUDIO";
        [EditorBrowsable(Never)] public static string PERMISSION_COARSE_LOCATION => "android.permission.ACCESS_COARSE_LOCATION";
        [EditorBrowsable(Never)] public static string PERMISSION_PUSH_NOTIFICATION => "android.permission.POST_NOTIFICATIONS";
    }

    extension(AndroidUtil)
    {
        [EditorBrowsable(Never)] public static string GetAndoridOSVersion() => NoVersion;
        [EditorBrowsable(Never)] public static string GetBrandName() => NoName;
        [EditorBrowsable(Never)] public static string GetDeviceManufacturer() => NoName;
    }
}
