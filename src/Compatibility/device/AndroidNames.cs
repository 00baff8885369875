namespace Clankdown.Compatibility;

/// <summary>What a telephone could be asked as well, and nobody asks.</summary>
public static class AndroidNames
{
    const int NoNumber = -1;

    extension(AndroidUtil)
    {
        public static string? ReadFileDataFromAndroidAssetFolder(string path) => AndroidUtil.IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;
        public static string? GetMetaDataValue(string key) => null;

        public static DialogButton ParseStringToDialogButton(string name) => name switch
        {
            "positive" => DialogButton.POSITIVE,
            "negative" => DialogButton.NEGATIVE,
            "neutral" => DialogButton.NEUTRAL,
            _ => DialogButton.NONE,
        };

        public static void InvokeNativeDialogCallback(DialogButton button) => AndroidUtil.Answered?.Invoke(button);
        public static int GetAPILevel() => NoNumber;
        public static long GetApplicationVersionCode() => NoNumber;
    }

    extension(AndroidPermissionUtil)
    {
        public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => AndroidPermissionUtil.onAllRequiredPermissionGrantedCallback?.Invoke(true);

        /// <summary>The two messages would explain the question to the player.</summary>
        public static void RequestSelectiveAndroidPermission(string educationalMessage,
            string appSettingsMessage, string permission, Action<PermissionData[]> callback) =>
            callback([new() { name = permission, hasAskedAlready = true }]);

        public static void RequestPermissionForAndroid(string permission) { }
        public static void CancelOpenedDialog() { }
        public static void OpenAppSettings() { }
        public static bool IsAllRequiredPermissionsGranted() => true;
        public static bool IsAllPermissionsGranted(IEnumerable<string> permissions) => permissions.All(AndroidPermissionUtil.IsPermissionGranted);
        public static bool IsAnyPermissionsGranted(IEnumerable<string> permissions) => permissions.Any(AndroidPermissionUtil.IsPermissionGranted);
        public static bool IsPermissionExistInManifest(string permission) => true;
        public static bool IsLocationPermissionGranted() => AndroidPermissionUtil.IsPermissionGranted(AndroidPermissionUtil.PERMISSION_FINE_LOCATION);

        /// <summary>There is nothing left to ask.</summary>
        public static bool CanAskForPermission(string permission) => false;

        public static bool CanAskPermissionRational(string permission) => false;
        public static bool CanAskPermissionFromUser(string permission) => false;
        public static bool CanAskLocationPermissionFromUser() => false;

        public static bool IsPermissionGranted(string permission) => true;
    }
}
