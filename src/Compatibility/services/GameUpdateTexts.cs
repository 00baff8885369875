namespace Clankdown.Compatibility;

/// <summary>Texts and pictures that could come with the offer of a newer version. The game has its own.</summary>
public static class GameUpdateTexts
{
    const string TagKey = "qn_force_update_localization_file_md5";
    internal const string HeaderKey = "Key";
    internal const string UsualLanguage = "English";
    static string TextsPath => Util.CombinePersistancePath("ForceUpdateData/LocalizationFile.txt");

    extension(GameUpdateConfigData it)
    {
        /// <summary>One text a row; the header names the languages.</summary>
        internal Dictionary<string, string[]>? localizationDataDict
        {
            get => Attached.Get(it, default(Dictionary<string, string[]>));
            set => Attached.Set(it, value);
        }

        /// <summary>Looks for an update. It is only offered with its texts and pictures. Calls back once.</summary>
        public IEnumerable<Wait> CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
        {
            bool hasTexts = true, hasImages = true;
            if (!string.IsNullOrEmpty(it.LocalizationFileUrl))
            {
                yield return Wait.For(QNEngineManager.StartRoutine(it.DownloadLocalizationFile((isReady, _) => hasTexts = isReady)));
                if (hasTexts)
                    it.localizationDataDict = GameUpdateConfigData.ParseLocalizationFile(TextsPath);
            }
            if (it.Images is { Count: > 0 })
                yield return Wait.For(QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(it.Images.Values, null, (_, _) => hasImages = false)));

            it.IsVersionChanged = hasTexts && hasImages && it.CheckForVersionChanged();
            callback?.Invoke(it);
        }

        /// <summary>Downloads the file unless the local copy is the server's. Calls back with whether there is one, and its path.</summary>
        public IEnumerable<Wait> DownloadLocalizationFile(Action<bool, string> callback)
        {
            bool isChanged = true;
            if (Util.IsFileExist(TextsPath))
                yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.IsFileChangeOnServer(it.LocalizationFileUrl,
                    Prefs.GetText(TagKey), changed => isChanged = changed)));
            if (isChanged)
                yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadFile(it.LocalizationFileUrl, (text, tag, _) =>
                {
                    if (!string.IsNullOrEmpty(text) && Util.WriteFile(TextsPath, text))
                        Prefs.Set(TagKey, tag ?? "");
                }, "QNGameUpdateManager.DownloadLocalizationFile()->>")));
            callback(Util.IsFileExist(TextsPath), TextsPath);
        }

        public static Dictionary<string, string[]> ParseLocalizationFile(string filePath)
        {
            Dictionary<string, string[]> texts = [];
            foreach (string[] row in CSVFileReader.ReadCSV(Util.ReadFile(filePath)?.ReplaceLineEndings("\n") ?? "", ','))
                if (row[0] != "")
                    texts[row[0]] = row;
            return texts;
        }
    }
}
