namespace Clankdown.Game;

/// <summary>What the platform does for the game beside the engine: its files as they ship, its own dialog, its version.</summary>
public static class AndroidUtil
{
    /// <summary>What a computer answers when asked for things that only telephones have.</summary>
    const string NoVersion = "-1", NoName = "Unknown";
    const int NoNumber = -1;

    sealed class Data
    {
        public Action<DialogButton>? Callback;
        public Action<string, string, string, string>? DialogAsked;
        public Action<string>? ToastAsked;
    }

    /// <summary>Whoever can show a dialog listens here: message, positive, negative and neutral button. The answer goes to <see cref="InvokeNativeDialogCallback"/>.</summary>
    public static ref Action<string, string, string, string>? OnDialogAsked => ref App.State<Data>().DialogAsked;

    /// <summary>And whoever can show a short message.</summary>
    public static ref Action<string>? OnToastAsked => ref App.State<Data>().ToastAsked;

    /// <summary>Only the last one who asked hears the answer.</summary>
    public static void ShowNativeDialog(string message, string positiveText, string negativeText, string neutralText, Action<DialogButton>? callback)
    {
        App.State<Data>().Callback = callback;
        OnDialogAsked?.Invoke(message, positiveText, negativeText, neutralText);
    }

    public static DialogButton ParseStringToDialogButton(string name) => name switch
    {
        "positive" => DialogButton.POSITIVE,
        "negative" => DialogButton.NEGATIVE,
        "neutral" => DialogButton.NEUTRAL,
        _ => DialogButton.NONE,
    };

    public static void InvokeNativeDialogCallback(DialogButton button) => App.State<Data>().Callback?.Invoke(button);

    public static void ShowToast(string message, ToastDuration duration = ToastDuration.LENGTH_SHORT) => OnToastAsked?.Invoke(message);

    public static bool IsFileExistInAssetFolder(string path) => Path.GetFileName(path) != "" && Content.Has<byte[]>(path);

    /// <summary>An empty file is none.</summary>
    public static byte[]? ReadFileBytesFromAndroidAssetFolder(string path) =>
        IsFileExistInAssetFolder(path) && Content.Load<byte[]>(path) is { Length: > 0 } bytes ? bytes : null;

    public static string? ReadFileDataFromAndroidAssetFolder(string path) => IsFileExistInAssetFolder(path) ? Content.Load<string>(path) : null;

    public static string? GetMetaDataValue(string key) => null;
    public static string GetAndoridOSVersion() => NoVersion;
    public static int GetAPILevel() => NoNumber;
    public static string GetBrandName() => NoName;
    public static string GetDeviceManufacturer() => NoName;
    public static long GetApplicationVersionCode() => NoNumber;
}
