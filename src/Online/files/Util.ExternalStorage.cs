namespace Clankdown.Game;

/// <content>Files that the player may put beside the game's own. A computer has one storage for both.</content>
public static partial class Util
{
    public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();

    /// <summary>Null when there is none.</summary>
    public static string? ReadFromExternalStorage_Android(string fileName) =>
        PathBelow(GetExternalStoragePath(), fileName) is { } path && IsFileExist(path) ? ReadFile(path) : null;

    /// <summary>Writes a file and returns its path; null when it could not be written.</summary>
    public static string? WriteFileInExternal_Android(string fileName, string data) =>
        PathBelow(GetExternalStoragePath(), fileName) is { } path && WriteFile(path, data) ? path : null;
}
