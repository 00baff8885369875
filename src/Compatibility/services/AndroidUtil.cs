namespace Clankdown.Compatibility;

/// <summary>Reads files that ship with the game.</summary>
public static class AndroidUtil
{
    public static bool IsFileExistInAssetFolder(string path) => Path.GetFileName(path) != "" && Content.Has<byte[]>(path);

    /// <summary>An empty file counts as missing.</summary>
    public static byte[]? ReadFileBytesFromAndroidAssetFolder(string path) =>
        IsFileExistInAssetFolder(path) && Content.Load<byte[]>(path) is { Length: > 0 } bytes ? bytes : null;
}
