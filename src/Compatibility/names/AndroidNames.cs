using static Clankdown.Game.PopUpController;

namespace Clankdown.Compatibility;

/// <summary>Older names for a telephone.</summary>
public static class AndroidNames
{
    // the answers of a computer to questions that only make sense on a phone
    const int NoNumber = -1;
    const string NoVersion = "-1", NoName = "Unknown";
    const float SlideSeconds = 1, ShortStay = 2, LongStay = 4;

    extension(AndroidUtil)
    {
        public static string? ReadFileDataFromAndroidAssetFolder(string path) => AndroidUtil.IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;
        public static string? GetMetaDataValue(string key) => null;
        public static void InvokeNativeDialogCallback(DialogButton button) => AndroidUtil.Answered?.Invoke(button);
        public static int GetAPILevel() => NoNumber;
        public static long GetApplicationVersionCode() => NoNumber;
        public static string GetAndoridOSVersion() => NoVersion;
        public static string GetBrandName() => NoName;
        public static string GetDeviceManufacturer() => NoName;
        /// <summary>Receives what the player has pressed: only the last caller gets it.</summary>
        public static ref Action<DialogButton>? Answered => ref App.State<Data>().Callback;

        /// <summary>The game's own pop-up; its cross stands for the neutral button.</summary>
        public static void ShowNativeDialog(string message, string positiveText, string negativeText, string neutralText, Action<DialogButton>? callback)
        {
            AndroidUtil.Answered = callback;
            PopUpController.Instance.ShowMsgPopUp(new(Title: null, message)
            {
                Buttons = negativeText == "" ? [positiveText] : [positiveText, negativeText],
                CanClose = neutralText != "",
                Answer = (pressed, _) => AndroidUtil.InvokeNativeDialogCallback(pressed switch
                {
                    ButtonType.RIGHT => DialogButton.NEGATIVE,
                    ButtonType.CLOSE => DialogButton.NEUTRAL,
                    _ => DialogButton.POSITIVE,
                }),
            });
        }

        public static void ShowToast(string message, ToastDuration duration = ToastDuration.LENGTH_SHORT) =>
            DropDownNotificationConroller.Instance.Play(message, SlideSeconds,
                duration == ToastDuration.LENGTH_LONG ? LongStay : ShortStay, bHigherPriority: false);

        public static DialogButton ParseStringToDialogButton(string name) => name switch
        {
            "positive" => DialogButton.POSITIVE,
            "negative" => DialogButton.NEGATIVE,
            "neutral" => DialogButton.NEUTRAL,
            _ => DialogButton.NONE,
        };
    }

    extension(AndroidPermissionUtil)
    {
        public static void AskOnlyOptionalPermissions(IReadOnlyList<string> permissions) => AndroidPermissionUtil.onAllRequiredPermissionGrantedCallback?.Invoke(true);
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

    sealed class Data
    {
        public Action<DialogButton>? Callback;
    }
}
