namespace Clankdown.Online;

/// <summary>What the game needs from the platform besides the engine: shipped files, dialogs, short messages, its version.</summary>
public static class AndroidUtil
{
    sealed class Data
    {
        public Action<DialogButton>? Callback;
    }

    /// <summary>Receives what the player has pressed: only the last caller gets it.</summary>
    public static ref Action<DialogButton>? Answered => ref App.State<Data>().Callback;

    public static bool IsFileExistInAssetFolder(string path) => Path.GetFileName(path) != "" && Content.Has<byte[]>(path);

    /// <summary>An empty file counts as missing.</summary>
    public static byte[]? ReadFileBytesFromAndroidAssetFolder(string path) =>
        IsFileExistInAssetFolder(path) && Content.Load<byte[]>(path) is { Length: > 0 } bytes ? bytes : null;
}
