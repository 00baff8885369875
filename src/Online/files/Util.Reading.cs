using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Online;

/// <content>Reads whole files.</content>
public static partial class Util
{
    public static byte[]? ReadAllBytes(string? filePath)
    {
        if (IsFileNotExist(filePath))
        {
            Log.Debug($"{filePath} does not exist.");
            return null;
        }
        return Try(() => SafeFile.ReadAll(filePath!));
    }

    public static byte[]? ReadFile_Bytes(string? filePath, string logPrefix = "QN_Util->>ReadFile_Bytes->>")
    {
        Log.Debug($"{logPrefix}File path : {filePath}");
        return ReadAllBytes(filePath);
    }

    public static string? ReadFile(string? filePath, string logPrefix = "QN_Util->>ReadFile_String->>") => Text(ReadFile_Bytes(filePath, logPrefix));

    /// <summary>A text that ships with the game, trimmed. The path's ending does not matter.</summary>
    public static string? ReadFileFromResourceFolder(string filePath) => Packaged<string>(filePath)?.Trim();

    public static byte[]? ReadFileFromResourceFolder_Bytes(string filePath) => Packaged<byte[]>(filePath);

    static T? Packaged<T>(string filePath) where T : class
    {
        int ending = filePath.LastIndexOf('.');
        string path = ending > 0 ? filePath[..ending] : filePath;
        return Content.Has<T>(path) ? Content.Load<T>(path) : null;
    }

    [return: NotNullIfNotNull(nameof(bytes))]
    internal static string? Text(byte[]? bytes) => bytes == null ? null : ContentFolder.TextOf(bytes);
}
