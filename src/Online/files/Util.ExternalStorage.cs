namespace Clankdown.Online;

/// <content>Files that the player may put beside the game's own. A computer has one storage for both.</content>
public static partial class Util
{
    public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();

    /// <summary>Null when there is none.</summary>
    public static string? ReadFromExternalStorage_Android(string fileName) =>
        PathBelow(GetExternalStoragePath(), fileName) is { } path && IsFileExist(path) ? ReadFile(path) : null;
}
