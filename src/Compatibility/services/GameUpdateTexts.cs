namespace Clankdown.Compatibility;

/// <summary>Texts and pictures that could come with the offer of a newer version. The game has its own.</summary>
public static class GameUpdateTexts
{
    const string TagKey = "qn_force_update_localization_file_md5";

    static string TextsPath => Util.CombinePersistancePath("ForceUpdateData/LocalizationFile.txt");

    extension(QNGameUpdateManager)
    {
        /// <summary>By the file that ships with the game. Calls back once.</summary>
        public static void CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
        {
            QNGameUpdateManager.configData = QNJsonHelper.Deserialize<GameUpdateConfigData>(Util.ReadFileFromResourceFolder("config/force_update_data")) ?? new();
            QNEngineManager.StartRoutine(QNGameUpdateManager.configData.CheckForGameUpdate(callback));
        }

        public static string GetSkipUpdateState() => GameUpdateConfigData.SkippedVersion;
    }

    extension(GameUpdateConfigData it)
    {
        /// <summary>One text a row; the one called "Key" names the languages.</summary>
        Dictionary<string, string[]> localizationDataDict { get => Attached.Get<Dictionary<string, string[]>>(it, []); set => Attached.Set(it, value); }

        /// <summary>Looks for an update. It is only offered with its texts and pictures. Calls back once.</summary>
        public IEnumerable<Wait> CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
        {
            bool isComplete = true;
            if (!string.IsNullOrEmpty(it.LocalizationFileUrl))
                yield return Wait.For(QNEngineManager.StartRoutine(it.DownloadLocalizationFile((isReady, path) =>
                    (isComplete, it.localizationDataDict) = (isReady, GameUpdateConfigData.ParseLocalizationFile(path)))));
            yield return Wait.For(QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(it.Images?.Values.ToArray() ?? [], null, (_, _) => isComplete = false)));
            it.IsVersionChanged = isComplete && it.CheckForVersionChanged();
            callback?.Invoke(it);
        }

        /// <summary>Downloads the file unless the local copy is the server's. Calls back with whether there is one, and its path.</summary>
        public IEnumerable<Wait> DownloadLocalizationFile(Action<bool, string> callback)
        {
            bool isChanged = true;
            if (File.Exists(TextsPath))
                yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.IsFileChangeOnServer(it.LocalizationFileUrl, Prefs.GetText(TagKey), changed => isChanged = changed)));
            if (isChanged)
                yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadFile(it.LocalizationFileUrl, (text, tag, _) =>
                {
                    if (!string.IsNullOrEmpty(text) && Util.WriteFile(TextsPath, text))
                        Prefs.Set(TagKey, tag ?? "");
                }, "QNGameUpdateManager.DownloadLocalizationFile()->>")));
            callback(File.Exists(TextsPath), TextsPath);
        }

        public static Dictionary<string, string[]> ParseLocalizationFile(string filePath) =>
            CSVFileReader.ReadCSV(Util.ReadFile(filePath)?.ReplaceLineEndings("\n") ?? "", ',').DistinctBy(row => row[0]).ToDictionary(row => row[0]);

        /// <summary>A text in the player's language, else in English, else the default.</summary>
        public string GetLocalizedValueForKey(string key, string defaultValue)
        {
            string[] header = it.localizationDataDict.GetValueOrDefault("Key", []), row = it.localizationDataDict.GetValueOrDefault(key, []);
            string? text = row.ElementAtOrDefault(Array.IndexOf(header, DeviceInfoManager.GetLanguage())) ?? row.ElementAtOrDefault(Array.IndexOf(header, "English"));
            return string.IsNullOrEmpty(text) ? defaultValue : text;
        }

        public Texture? GetImage() => it.GetImage(it.Images?.Keys.FirstOrDefault() ?? "");
        public Texture? GetImage(string imageName) => it.Images?.GetValueOrDefault(imageName) is { } url ? QNImageUtil.LoadFromUrlIfExist(url) : null;
    }
}
