namespace Clankdown.Online;

/// <content>Data files by name. A name without an ending is refused.</content>
public static partial class GameVariableAPI
{
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) =>
        !HasExtension(fileName) ? null
            : jsonSchema?.GetFileData(fileName) is { Length: > 0 } text ? text
            : JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);

    internal static bool HasExtension(string fileName)
    {
        if (fileName.Contains('.'))
            return true;

        GameBalancingPlugin.Log($"GetFileData->>File extension is missing in filename: {fileName}");
        return false;
    }
}
