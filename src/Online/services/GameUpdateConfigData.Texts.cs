namespace Clankdown.Online;

/// <content>The texts and pictures of the offer. Localization of the game itself is in <c>Texts</c>.</content>
public sealed partial class GameUpdateConfigData
{
    const string TagKey = "qn_force_update_localization_file_md5";
    internal const string HeaderKey = "Key";
    internal const string UsualLanguage = "English";

    /// <summary>One text a row; the header names the languages.</summary>
    internal Dictionary<string, string[]>? localizationDataDict;

    static string TextsPath => Util.CombinePersistancePath("ForceUpdateData/LocalizationFile.txt");

    /// <summary>Looks for an update. It is only offered with its texts and pictures. Calls back once.</summary>
    public IEnumerable<Wait> CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
    {
        bool hasTexts = true, hasImages = true;
        if (!string.IsNullOrEmpty(LocalizationFileUrl))
        {
            yield return Wait.For(QNEngineManager.StartRoutine(DownloadLocalizationFile((isReady, _) => hasTexts = isReady)));
            if (hasTexts)
                localizationDataDict = ParseLocalizationFile(TextsPath);
        }
        if (Images is { Count: > 0 })
            yield return Wait.For(QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(Images.Values, null, (_, _) => hasImages = false)));

        IsVersionChanged = hasTexts && hasImages && CheckForVersionChanged();
        callback?.Invoke(this);
    }

    /// <summary>Downloads the file unless the local copy is the server's. Calls back with whether there is one, and its path.</summary>
    public IEnumerable<Wait> DownloadLocalizationFile(Action<bool, string> callback)
    {
        bool isChanged = true;
        if (Util.IsFileExist(TextsPath))
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.IsFileChangeOnServer(LocalizationFileUrl,
                Prefs.GetText(TagKey), changed => isChanged = changed)));
        if (isChanged)
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadFile(LocalizationFileUrl, (text, tag, _) =>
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
