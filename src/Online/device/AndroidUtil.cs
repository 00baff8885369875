namespace Clankdown.Online;

/// <summary>What the platform does for the game beside the engine: its files as they ship, dialogs and short messages, its version.</summary>
public static class AndroidUtil
{
    /// <summary>What a computer answers when asked for things that only telephones have.</summary>
    internal const string NoVersion = "-1", NoName = "Unknown";

    sealed class Data
    {
        public Action<DialogButton>? Callback;
    }

    /// <summary>Hears what the player has pressed: only the last one who asked.</summary>
    public static ref Action<DialogButton>? Answered => ref App.State<Data>().Callback;

    public static bool IsFileExistInAssetFolder(string path) => Path.GetFileName(path) != "" && Content.Has<byte[]>(path);

    /// <summary>An empty file is none.</summary>
    public static byte[]? ReadFileBytesFromAndroidAssetFolder(string path) =>
        IsFileExistInAssetFolder(path) && Content.Load<byte[]>(path) is { Length: > 0 } bytes ? bytes : null;
}
