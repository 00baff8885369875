namespace Clankdown.Online;

/// <content>Files on external storage. On a computer that is the game's own storage.</content>
public static partial class Util
{
    public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();

    /// <summary>Null if there is no such file.</summary>
    public static string? ReadFromExternalStorage_Android(string fileName) =>
        PathBelow(GetExternalStoragePath(), fileName) is { } path && IsFileExist(path) ? ReadFile(path) : null;
}
