namespace Clankdown.Compatibility;

/// <content>Data files: those that the game needs at once are downloaded first, the others after them.</content>
public static partial class GameBalancingPlugin
{
    public static bool IsAllFilesDownloaded() => GameVariableAPI.jsonSchema?.files?.TrueForAll(file => file.isFileDownloaded) != false;

    public static bool IsAllRequiredFilesDownloadComplete() => GameVariableAPI.jsonSchema?.requiredFiles.All(file => file.isFileDownloaded) != false;

    public static void DownloadNonRequiredFiles() => StartFilesDownload(GameVariableAPI.jsonSchema?.nonRequiredFiles);

    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted);

    /// <summary>Raised when a new reply is used.</summary>
    internal static void StartDownloads()
    {
        All.HasRequiredFiles = IsAllRequiredFilesDownloadComplete();
        if (All.HasRequiredFiles)
            DownloadNonRequiredFiles();
        else
            StartFilesDownload(GameVariableAPI.jsonSchema!.requiredFiles);
    }

    internal static void FileStored(CDNFileInfo file)
    {
        try
        {
            OnFileDownloadComplete?.Invoke(file.name);
        }
        finally
        {
            if (file.isRequiredOnLaunch && IsAllRequiredFilesDownloadComplete())
            {
                All.HasRequiredFiles = true;
                DownloadNonRequiredFiles();
                OnAllRequiredFilesDownloadComplete?.Invoke();
            }
        }
    }

    /// <summary>Downloads them in parallel.</summary>
    static void StartFilesDownload(IEnumerable<CDNFileInfo>? files)
    {
        foreach (CDNFileInfo file in files ?? [])
            if (file.shouldDownloadFile)
                QNEngineManager.StartRoutine(file.DownloadFile_Bytes());
    }
}
