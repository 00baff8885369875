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
        public static ref Action<DialogButton>? Answered => ref Attached.Value<Action<DialogButton>?>();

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
}
