namespace Clankdown.Compatibility;

/// <content>Data files: the downloaded copy if this reply names it, otherwise the one that ships with the game.</content>
public sealed partial class JsonSchema
{
    internal const string folderDefaultCDNFilesPath = "data/";

    /// <summary>-1 if this reply does not name the file.</summary>
    public int GetFileIndex(string fileName) => files?.FindIndex(file => file.name == fileName) ?? -1;

    /// <summary>The path of the downloaded copy; null if this reply does not name the file.</summary>
    public string? GetFilePath(string fileName)
    {
        int index = GetFileIndex(fileName);
        return index < 0 ? null : files![index].GenerateLocalPath();
    }

    /// <summary>Reads only the downloaded copy.</summary>
    public string? GetFileData(string fileName) =>
        GetFilePath(fileName) is { } path && Util.IsFileExist(path) ? Util.ReadFile(path, "GameBalancing->>") : null;

    /// <summary>The copy that ships with the game.</summary>
    public static string? GetLocalFileData(string fileName, bool isLocalFileEncrypted = false)
    {
        string? text = Util.ReadFileFromResourceFolder(folderDefaultCDNFilesPath + fileName);
        if (text == null)
            GameBalancingPlugin.Log($"GameBalancing->>GetLocalFileData->>Didn't Find File in any location: {fileName}");
        return isLocalFileEncrypted ? CryptoUtil.DecryptData(text) : text;
    }
}
