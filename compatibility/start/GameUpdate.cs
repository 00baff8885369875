namespace Clankdown.Compatibility;

/// <summary>A newer version of the game: where it is, and for whom. Any version that differs from this one counts as newer.</summary>
public sealed class GameUpdateConfigData
{
    const string SkippedKey = "forceUpdateSkipVersion", TagKey = "qn_force_update_localization_file_md5";

    static string TextsPath => Util.CombinePersistancePath("ForceUpdateData/LocalizationFile.txt");

    public string? NewVersion { get; init; }
    public string? AppStoreUrlAndroid { get; init; }
    public string? AppStoreUrlIOS { get; init; }
    public string? AppStoreUrlAmazon { get; init; }
    public string? LocalizationFileUrl { get; init; }
    public Dictionary<string, string>? Images { get; init; }

    /// <summary>Whether the update is mandatory.</summary>
    public bool IsForceUpdate { get; init; }
    public bool IsSDKEnable { get; init; }

    /// <summary>Names of countries; empty: all.</summary>
    public IReadOnlyList<string>? EligibleCountry { get; init; }

    /// <summary>Installed versions that are not asked to update.</summary>
    public IReadOnlyList<string>? ExcludedVersions { get; init; }

    /// <summary>Whether the player should be offered the update.</summary>
    [JsonIgnore]
    public bool IsVersionChanged { get; internal set; }

    [JsonIgnore]
    public string? AppStoreUrl => DeviceInfoManager.GetPlatform() switch
    {
        Plateform.Android => AppStoreUrlAndroid,
        Plateform.IOS => AppStoreUrlIOS,
        Plateform.Amazon => AppStoreUrlAmazon,
        _ => null,
    };

    /// <summary>Empty while it is unknown.</summary>
    [JsonIgnore]
    public string DeviceCountry => QNCountryUtil.GetCountry().ToLowerInvariant();

    internal static string SkippedVersion => QNPlayerPref.GetString(SkippedKey);

    public static GameUpdateConfigData ParseGameUpdateConfigData(string fileData)
    {
        GameUpdateConfigData config = QNJsonHelper.Deserialize<GameUpdateConfigData>(fileData) ?? new();
        config.IsVersionChanged = config.CheckForVersionChanged();
        return config;
    }

    public bool CheckForVersionChanged()
    {
        string current = DeviceInfoManager.GetBuildVersion();
        return IsAppStoreUrlAssigned() && IsSDKEnable
            && !Same(current, NewVersion) && !IsVersionSkipped(NewVersion)
            && ExcludedVersions?.Any(version => Same(version, current)) != true
            && (EligibleCountry is not { Count: > 0 } || EligibleCountry.Any(country => Same(country, DeviceCountry)));
    }

    public bool IsAppStoreUrlAssigned() => !string.IsNullOrEmpty(AppStoreUrl);

    public static bool IsVersionSkipped(string? version) => SkippedVersion != "" && SkippedVersion == version;

    public void SetSkipUpdateValue(bool value) => QNPlayerPref.SetString(SkippedKey, value ? NewVersion : "");

    public override string ToString() => QNJsonHelper.Serialize(this)!;

    static bool Same(string? one, string? other) => string.Equals(one ?? "", other ?? "", StringComparison.OrdinalIgnoreCase);

    /// <summary>One text a row; the one called "Key" names the languages.</summary>
    Dictionary<string, string[]> localizationDataDict = [];

    /// <summary>Looks for an update. It is only offered with its texts and pictures. Calls back once.</summary>
    public IEnumerable<Wait> CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
    {
        bool isComplete = true;
        if (!string.IsNullOrEmpty(LocalizationFileUrl))
            yield return Wait.For(QNEngineManager.StartRoutine(DownloadLocalizationFile((isReady, path) =>
                (isComplete, localizationDataDict) = (isReady, ParseLocalizationFile(path)))));
        yield return Wait.For(QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(Images?.Values.ToArray() ?? [], null, (_, _) => isComplete = false)));
        IsVersionChanged = isComplete && CheckForVersionChanged();
        callback?.Invoke(this);
    }

    /// <summary>Downloads the file unless the local copy is the server's. Calls back with whether there is one, and its path.</summary>
    public IEnumerable<Wait> DownloadLocalizationFile(Action<bool, string> callback)
    {
        bool isChanged = true;
        if (File.Exists(TextsPath))
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.IsFileChangeOnServer(LocalizationFileUrl, Prefs.GetText(TagKey), changed => isChanged = changed)));
        if (isChanged)
            yield return Wait.For(QNEngineManager.StartRoutine(NetworkUtil.DownloadFile(LocalizationFileUrl, (text, tag, _) =>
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
        string[] header = localizationDataDict.GetValueOrDefault("Key", []), row = localizationDataDict.GetValueOrDefault(key, []);
        string? text = row.ElementAtOrDefault(Array.IndexOf(header, DeviceInfoManager.GetLanguage())) ?? row.ElementAtOrDefault(Array.IndexOf(header, "English"));
        return string.IsNullOrEmpty(text) ? defaultValue : text;
    }

    public Texture? GetImage() => GetImage(Images?.Keys.FirstOrDefault() ?? "");
    public Texture? GetImage(string imageName) => Images?.GetValueOrDefault(imageName) is { } url ? QNImageUtil.LoadFromUrlIfExist(url) : null;
}

/// <summary>The update check: finds out whether there is a newer version of the game, and whether it is mandatory. There is no auto-update.</summary>
public static class QNGameUpdateManager
{
    /// <summary>What the last check has found.</summary>
    public static ref GameUpdateConfigData? configData => ref Attached.Value<GameUpdateConfigData?>();
    /// <summary>Compares with the services' variable. Without one there is no update.</summary>
    public static GameUpdateConfigData CheckForGameUpdate() =>
        configData = PluginsManager.GetVariableValue("forceUpdateConfig") is { Length: > 0 } text ? GameUpdateConfigData.ParseGameUpdateConfigData(text) : new();
    /// <summary>Sets whether the player is no longer offered this version.</summary>
    public static void SetSkipUpdateState(bool value) => configData?.SetSkipUpdateValue(value);

    /// <summary>Opens the game's web page.</summary>
    public static void OpenAppStore() => WebPage.Open(configData?.AppStoreUrl);

    /// <summary>By the file that ships with the game. Calls back once.</summary>
    public static void CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
    {
        configData = QNJsonHelper.Deserialize<GameUpdateConfigData>(Util.ReadFileFromResourceFolder("config/force_update_data")) ?? new();
        QNEngineManager.StartRoutine(configData.CheckForGameUpdate(callback));
    }

    public static string GetSkipUpdateState() => GameUpdateConfigData.SkippedVersion;
}

/// <summary>Offers a newer version before the opening film, if the variables tell of one.</summary>
public static class UpdateNotice
{
    extension(VideoPlayer it)
    {
        public void CheckForUpdate()
        {
            if (Globals.bIsForceGameUpdateEnable && QNGameUpdateManager.CheckForGameUpdate() is { IsVersionChanged: true } update)
                it.ShowUpdatePopup(update.IsForceUpdate);
            else
                it.PlayVideo();
        }

        /// <param name="isForced">Whether the game cannot be played without the update. Then the pop-up has only one button.</param>
        public void ShowUpdatePopup(bool isForced)
        {
            Node popUp = Content.MakePart("Prefabs/update_alert_popup", App.Current.Top["UI Root"]);
            popUp["Center/Buttons/ForceUpdate_Btn"].On = isForced;
            popUp["Center/Buttons/Skip_Btn"].On = popUp["Center/Buttons/Update_Btn"].On = popUp["Center/Dont_ask"].On = !isForced;
            foreach (Button button in popUp.All<Button>())
                button.Pressed = pressed =>
                {
                    MenuSounds.Play(eSoundName.X5_sfx_button_tap);
                    if (pressed.Name != "Skip_Btn")
                    {
                        QNGameUpdateManager.OpenAppStore();
                        return;
                    }
                    if (popUp.Find<Toggle>("Center/Dont_ask").IsOn)
                        QNGameUpdateManager.SetSkipUpdateState(true);
                    popUp.Destroy();
                    it.PlayVideo();
                };
        }
    }
}

/// <summary>The stages of the start. Only FEATURES had parts that the others did not.</summary>
public enum eInitialize { NONE, QN_PLUGINS, INITIAL_FEATURES, PLUGINS, FEATURES, PRICING, MAX }

/// <summary>The pop-ups that can be shown before the opening.</summary>
public enum eUpdatePopupState { None, ForceUpdateState, ForceUpdateStateOPtional, LegalInfoMain, LegalInfoSub }
