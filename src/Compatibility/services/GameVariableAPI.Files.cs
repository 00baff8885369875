namespace Clankdown.Compatibility;

/// <content>Data files by name. A name without an ending is refused.</content>
public static partial class GameVariableAPI
{
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false)
    {
        if (!HasExtension(fileName))
            return null;

        string? downloaded = jsonSchema?.GetFileData(fileName);
        return string.IsNullOrEmpty(downloaded) ? JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted) : downloaded;
    }

    internal static bool HasExtension(string fileName)
    {
        if (fileName.Contains('.'))
            return true;

        GameBalancingPlugin.Log($"GetFileData->>File extension is missing in filename: {fileName}");
        return false;
    }
}
