namespace Clankdown.Online;

/// <content>Data files by name. A name without an ending is refused.</content>
public static partial class GameVariableAPI
{
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) =>
        !HasExtension(fileName) ? null
            : jsonSchema?.GetFileData(fileName) is { Length: > 0 } text ? text
            : JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);

    public static byte[]? GetFileData_Bytes(string fileName) =>
        !HasExtension(fileName) ? null : jsonSchema?.GetFileData_Bytes(fileName) ?? JsonSchema.GetLocalFileData_Byte(fileName);

    /// <summary>A downloaded copy is read on a worker and comes in a later step; anything else at once.</summary>
    public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false)
    {
        if (callback == null || !HasExtension(fileName))
            callback?.Invoke(null);
        else if (jsonSchema?.GetFilePath(fileName) is { } path)
            Util.ReadFile_Asynchronous(path, text =>
                callback(string.IsNullOrEmpty(text) ? JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted) : text), "GameBalancing->>");
        else
            callback(JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted));
    }

    public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback)
    {
        if (callback == null || !HasExtension(fileName))
            callback?.Invoke(null);
        else if (jsonSchema?.GetFilePath(fileName) is { } path)
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback(bytes ?? JsonSchema.GetLocalFileData_Byte(fileName)), "GameBalancing->>");
        else
            callback(JsonSchema.GetLocalFileData_Byte(fileName));
    }

    static bool HasExtension(string fileName)
    {
        if (fileName.Contains('.'))
            return true;

        GameBalancingPlugin.Log($"GetFileData->>File extension is missing in filename: {fileName}");
        return false;
    }
}
