namespace Clankdown.Compatibility;

/// <summary>What only one maker's devices have. Everywhere else these are the answers.</summary>
public static class QNIOSNativeManager
{
    sealed class Data
    {
        public Action<DialogButton>? Callback;
        public Action<bool>? LoginPopupCallback;
    }

    public static ref Action<DialogButton>? OnNativeDialogButtonClicked => ref App.State<Data>().Callback;
    public static ref Action<bool>? OnCanShowGameCenterLoginPopupFunctionCallback => ref App.State<Data>().LoginPopupCallback;
}
