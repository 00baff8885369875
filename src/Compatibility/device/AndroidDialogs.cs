using static Clankdown.Game.PopUpController;

namespace Clankdown.Compatibility;

/// <summary>The game's own pop-ups and notices, in place of a phone's dialogs.</summary>
static class AndroidDialogs
{
    const float SlideSeconds = 1, ShortStay = 2, LongStay = 4;

    extension(AndroidUtil)
    {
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
    }

    sealed class Data
    {
        public Action<DialogButton>? Callback;
    }
}
