namespace Clankdown.Compatibility;

/// <summary>Files on external storage. On a computer that is the game's own storage.</summary>
public static class ExternalStorage
{
    const string ConfigFile = "QNPluginsConfig.txt", StagingMark = "stagingserver";

    extension(Util)
    {
        public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();

        /// <summary>Null if there is no such file.</summary>
        public static string? ReadFromExternalStorage_Android(string fileName) =>
            Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path && Util.IsFileExist(path) ? Util.ReadFile(path) : null;
    }

    extension(QNPluginsManager)
    {
        public static string? ReadFromExternalStorage(string fileName) => Util.ReadFromExternalStorage_Android(fileName);
    }

    extension(GameInitializer)
    {
        /// <summary>Logs which services a file names.</summary>
        public static void ReadConfigFile()
        {
            string? config = QNPluginsManager.ReadFromExternalStorage(ConfigFile);
            Log.Debug(string.IsNullOrEmpty(config) ? $">>>> Error : {ConfigFile} file Not Found...........!"
                : config.Contains(StagingMark) ? ">>>> pointing to STAGING server. " : ">>>> pointing to LIVE server. ");
        }
    }
}
