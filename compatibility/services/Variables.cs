using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>
/// Remote config by a server: asks it for variables and data files. Without an answer the last one is used. Both are the same encrypted JSON.
/// The game itself has no server: it reads <see cref="GameVariables"/>, which an answer changes.
/// </summary>
public static class GameVariableAPI
{
    const string VersionKey = "local_game_variable_version", CohortKey = "local_cohort_id";

    /// <summary>The reply in use; null before the first start.</summary>
    public static ref JsonSchema? jsonSchema => ref Attached.Value<JsonSchema?>();

    static string fileLocalUpdatedData => Util.CombinePersistancePath("GameVariable_JSON.bin");

    /// <summary>Calls back exactly once.</summary>
    public static void Initialize(string? gameId, string? serviceAddress, Action? callback)
    {
        if (!GameBalancingPlugin.IsAllFilesDownloaded())
        {
            callback?.Invoke();
            return;
        }

        string query = string.IsNullOrEmpty(serviceAddress) ? "" : GetDataToSendToServer(gameId);
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(serviceAddress, query, 10, (bytes, _) =>
        {
            try
            {
                Take(Decipher(Util.Text(bytes), "GVServerResponse"));
            }
            finally
            {
                callback?.Invoke();
            }
        }, HTTPMethod.GET, "GameBalancing.GetJSONFromServer->>"));
    }

    public static string GetDataToSendToServer(string? gameId) =>
        $"?gameId={Uri.EscapeDataString(gameId ?? "")}&uniqueId={Uri.EscapeDataString(DeviceInfoManager.GetDeviceUniqueIdentifier())}"
        + FormattableString.Invariant($"&gameVariableVersion={GetLocalGameVariablesVersion()}&cohortId={GetLocalCohortId()}")
        + $"&buildVersion={DeviceInfoManager.GetBuildVersion()}&isNewsFeedRequired=false&language={Uri.EscapeDataString(DeviceInfoManager.GetLanguage())}";

    public static float GetLocalGameVariablesVersion() => QNPlayerPref.GetFloat(VersionKey);
    public static void UpdateLocalGameVariablesVersion(float version) => QNPlayerPref.SetFloat(VersionKey, version);
    public static int GetLocalCohortId() => Math.Max(0, QNPlayerPref.GetInt(CohortKey));
    public static void UpdateLocalCohortId(int cohort) => QNPlayerPref.SetInt(CohortKey, cohort);

    public static string? GetVariableValue(string name) => GameVariables.Get(name);
    public static string? GetVariableValue(string name, string? defaultValue) => GetVariableValue(name) is { Length: > 0 } value ? value : defaultValue;

    // data files by name: the downloaded copy if there is one, else the one that ships with the game; a name without an ending is refused
    public static CDNFileInfo? GetFileInfo(string name) => jsonSchema?.files?.Find(file => file.name == name);
    public static string? GetFilePath(string fileName) => jsonSchema?.GetFilePath(fileName);
    public static bool IsMD5SameAsDefaultBuildData(CDNFileInfo file) => false;
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => !fileName.Contains('.') ? null
        : jsonSchema?.GetFileData(fileName) is { Length: > 0 } downloaded ? downloaded : JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);
    public static byte[]? GetFileData_Bytes(string fileName) => !fileName.Contains('.') ? null
        : GetFilePath(fileName) is { } path && File.Exists(path) ? SafeFile.ReadAll(path) : JsonSchema.GetLocalFileData_Byte(fileName);

    // the answer comes in a later step
    public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
        App.Post(() => callback?.Invoke(GetFileData(fileName, isLocalFileEncrypted)));
    public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback) => App.Post(() => callback?.Invoke(GetFileData_Bytes(fileName)));

    public static void DownloadNewsFeedImages(bool loadInMemory) => jsonSchema?.DownloadNewsFeedImages(loadInMemory);
    public static void DestroyNewsFeedListImages() => jsonSchema?.DestroyNewsFeedListImages();

    /// <summary>Calls back once with all cards, after their pictures were fetched, and whether there are any.</summary>
    public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory)
    {
        List<NewsFeed>? feeds = jsonSchema?.newsFeedList;
        QNEngineManager.StartRoutine(Prepare());

        IEnumerable<Wait> Prepare()
        {
            foreach (NewsFeed feed in feeds ?? [])
                yield return Wait.For(feed.DownloadImages(loadInMemory));
            callback(feeds, feeds is { Count: > 0 });
        }
    }

    static void Take(Dictionary<string, object?>? reply)
    {
        bool isGood = reply != null && (Util.GetValueFromDictonary(reply, "status") is not { } status || NetworkUtil.IsOk(status));
        jsonSchema = (isGood ? Read(reply!, isNew: true) : null) ?? (Kept is { } kept ? Read(kept, isNew: false) : null) ?? new();
        foreach (string name in jsonSchema.gameVariables?.Keys ?? [])
            GameVariables.Set(name, jsonSchema.GetVariableValue(name) ?? "");
        GameBalancingPlugin.StartDownloads();
    }

    static Dictionary<string, object?>? Kept => Decipher(Util.ReadFile(fileLocalUpdatedData), "GVLocalUpdatedData");

    /// <summary>Null if there is a mistake in it. Without variables it has those of the last reply.</summary>
    static JsonSchema? Read(Dictionary<string, object?> reply, bool isNew)
    {
        try
        {
            if (Util.GetObjectFromJson(reply, "gameVariables", null) is not Dictionary<string, object?> { Count: > 0 })
                reply["gameVariables"] = Kept?.GetValueOrDefault("gameVariables");

            JsonSchema schema = new(reply);
            if (isNew && schema.gameVariableVersion != GetLocalGameVariablesVersion())
                Keep(reply, schema.gameVariableVersion);
            UpdateLocalCohortId(schema.cohortId);
            return schema;
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            GameBalancingPlugin.Log(e.Message);
            return null;
        }
    }

    /// <summary>Saves the reply on a worker, then its version, which tells the services that they need not send the same variables again.</summary>
    static void Keep(Dictionary<string, object?> reply, float version)
    {
        (string? json, string place) = (QNJsonHelper.Serialize(reply), fileLocalUpdatedData);
        App.Expect(Task.Run(() =>
        {
            if (CryptoUtil.EncryptData(json) is { Length: > 0 } text)
                Util.WriteFileOnWorker(place, text, () => UpdateLocalGameVariablesVersion(version));
        }));
    }

    /// <summary>Decrypts a reply; null if it is empty or cannot be read.</summary>
    static Dictionary<string, object?>? Decipher(string? text, string dump)
    {
        if (CryptoUtil.DecryptData(text) is not { Length: > 0 } json)
            return null;

        Debug.SaveServerResponse(dump, json);
        return QNJsonHelper.Deserialize<Dictionary<string, object?>>(json) is { Count: > 0 } reply ? reply : null;
    }
}

/// <summary>Starts the service for variables (remote config) and data files, and reports its progress.</summary>
public static class GameBalancingPlugin
{
    const string BuildKey = "qn_plugin_game_balancing_build_version";

    public static ref Action? OnGameBalancingInitializeComplete => ref Attached.Value<Action?>();
    public static ref Action? OnAllRequiredFilesDownloadComplete => ref Attached.Value<Action?>();

    /// <summary>Raised when a data file has been downloaded and is used from now on.</summary>
    public static ref Action<string>? OnFileDownloadComplete => ref Attached.Value<Action<string>?>();

    /// <summary>The first start has ended, with the services' answer or without.</summary>
    public static bool IsInitialized => GameVariableAPI.jsonSchema != null;
    public static bool IsAllRequiredFilesDownload => IsInitialized && IsAllRequiredFilesDownloadComplete();
    public static bool IsBuildVersionChanged => QNPlayerPref.GetString(BuildKey, "-1") != DeviceInfoManager.GetBuildVersion();

    /// <summary>Asks the services for the variables and files. Calls back exactly once, after some seconds at the latest.</summary>
    public static void Initialize(string language, Action? callback)
    {
        DeviceInfoManager.language = language;
        ProjectManager? project = ProjectManager.GetInstance();
        GameVariableAPI.Initialize(project?.GameId, project?.gameVariableApiUrl, () =>
        {
            try
            {
                OnGameBalancingInitializeComplete?.Invoke();
            }
            finally
            {
                callback?.Invoke();
            }
        });
        QNPlayerPref.SetString(BuildKey, DeviceInfoManager.GetBuildVersion());
    }

    /// <summary>Asks for the variables, and saves the news among them.</summary>
    /// <param name="isNewsFeedsEnabled">Has no effect: the services decide whether they send news.</param>
    public static void Initialize(string language, bool shouldDownloadNewsFeedImages, Action? callback, bool isNewsFeedsEnabled) => Initialize(language, () =>
    {
        GameVariableAPI.jsonSchema?.UpdateLocalNewsFeedData(shouldDownloadNewsFeedImages);
        callback?.Invoke();
    });

    public static void Log(string message, [CallerMemberName] string method = "", [CallerFilePath] string file = "") => Debug.Log($"GameBalancing->{message}", method, file);

    public static string? GetVariableValue(string variableName) => GameVariableAPI.GetVariableValue(variableName);
    public static T GetVariableValue<T>(string variableName, T defaultValue) where T : IParsable<T> => Util.ConvertStringTo(GetVariableValue(variableName), defaultValue);

    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted);
    public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData_Bytes(fileName);
    public static string? GetDefaultFileData(string fileName, bool isLocalFileEncrypted = false) => JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);
    public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
        GameVariableAPI.GetFileData_Asynchronous(fileName, callback, isLocalFileEncrypted);
    public static void GetFileData_Asynchronous<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
        GameVariableAPI.GetFileData_Asynchronous(fileName, text => callback?.Invoke(QNJsonHelper.Deserialize<T>(text)), isLocalFileEncrypted);
    public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback, bool isLocalFileEncrypted = false) =>
        GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, callback);
    public static void GetFileData_Asynchronous_Bytes<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
        GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, bytes => callback?.Invoke(QNJsonHelper.DeserializeObject_Bytes<T>(bytes)));

    // data files: those that the game needs at once are downloaded first, the others after them
    public static bool IsFileExist(string name) => GameVariableAPI.GetFileInfo(name) is { } file && File.Exists(file.GenerateLocalPath());
    public static bool IsFileChangeOnServer(string name) => GameVariableAPI.GetFileInfo(name)?.isFileChangedOnServer == true;
    public static bool IsAllFilesDownloaded() => GameVariableAPI.jsonSchema?.files?.TrueForAll(file => file.isFileDownloaded) != false;
    public static bool IsAllRequiredFilesDownloadComplete() => GameVariableAPI.jsonSchema?.requiredFiles.All(file => file.isFileDownloaded) != false;
    public static void DownloadNonRequiredFiles() => Download(GameVariableAPI.jsonSchema?.nonRequiredFiles);

    /// <summary>Asks the services anew, and calls back once; without an answer nothing has changed.</summary>
    public static void IsAnyRequiredFileChangeOnServer(Action<bool> callback)
    {
        ProjectManager? project = ProjectManager.GetInstance();
        string query = GameVariableAPI.GetDataToSendToServer(project?.GameId);
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(project?.gameVariableApiUrl, query, 0, (bytes, _) =>
        {
            var reply = QNJsonHelper.Deserialize<Dictionary<string, object?>>(CryptoUtil.DecryptData(Util.Text(bytes)));
            List<CDNFileInfo> files = NetworkUtil.IsOk(reply?.GetValueOrDefault("status")) ? CDNFileInfo.ReadAll(reply!) ?? [] : [];
            files.ForEach(file => file.UpdateFileInfo());
            callback(files.Exists(file => file is { isRequiredOnLaunch: true, isFileChangedOnServer: true }));
        }, HTTPMethod.GET, "GameBalancing->>"));
    }

    internal static void StartDownloads()
    {
        if (IsAllRequiredFilesDownloadComplete())
            DownloadNonRequiredFiles();
        else
            Download(GameVariableAPI.jsonSchema!.requiredFiles);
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
                DownloadNonRequiredFiles();
                OnAllRequiredFilesDownloadComplete?.Invoke();
            }
        }
    }

    /// <summary>Downloads them in parallel.</summary>
    static void Download(IEnumerable<CDNFileInfo>? files)
    {
        foreach (CDNFileInfo file in files ?? [])
            if (file.shouldDownloadFile)
                QNEngineManager.StartRoutine(file.DownloadFile_Bytes());
    }
}

/// <summary>One reply of the services: variables, data files and news.</summary>
public sealed class JsonSchema
{
    internal const string folderDefaultCDNFilesPath = "data/";

    /// <summary>An empty reply, if there is no other.</summary>
    public JsonSchema() { }

    public JsonSchema(IReadOnlyDictionary<string, object?> reply)
    {
        Reply = reply;
        status = Util.GetStringFromJson(reply, "status", "");
        gameVariableVersion = Util.GetFloatFromJson(reply, "gameVariableVersion", -1);
        cohortId = Util.GetIntFromJson(reply, "cohortId", -1);
        gameVariables = Util.GetObjectFromJson(reply, "gameVariables", null) as IReadOnlyDictionary<string, object?>;
        files = CDNFileInfo.ReadAll(reply);
        files?.ForEach(file => file.UpdateFileInfo());
    }

    /// <summary>The whole reply.</summary>
    internal IReadOnlyDictionary<string, object?> Reply { get; } = new Dictionary<string, object?>();

    public string status { get; } = "";
    public float gameVariableVersion { get; } = -1;
    public int cohortId { get; } = -1;
    public IReadOnlyDictionary<string, object?>? gameVariables { get; }

    /// <summary>Null if the reply names none. Then the game uses the data files that ship with it.</summary>
    public List<CDNFileInfo>? files { get; }
    public IEnumerable<CDNFileInfo> requiredFiles => files?.Where(file => file.isRequiredOnLaunch) ?? [];
    public IEnumerable<CDNFileInfo> nonRequiredFiles => files?.Where(file => !file.isRequiredOnLaunch) ?? [];

    public string? GetVariableValue(string name) => getVariableValue(name, null);
    public string? getVariableValue(string name, string? defaultValue) =>
        gameVariables?.GetValueOrDefault(name) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : defaultValue;

    /// <summary>-1 if this reply does not name the file.</summary>
    public int GetFileIndex(string fileName) => files?.FindIndex(file => file.name == fileName) ?? -1;

    /// <summary>Where the downloaded copy is; null if this reply does not name the file.</summary>
    public string? GetFilePath(string fileName) => files?.Find(file => file.name == fileName)?.GenerateLocalPath();
    public string? GetFileData(string fileName) => GetFilePath(fileName) is { } path && File.Exists(path) ? Util.ReadFile(path, "GameBalancing->>") : null;
    public byte[]? GetFileData_Bytes(string fileName) => GameVariableAPI.GetFileData_Bytes(fileName);

    /// <summary>The copy that ships with the game.</summary>
    public static byte[]? GetLocalFileData_Byte(string fileName) => Util.ReadFileFromResourceFolder_Bytes(folderDefaultCDNFilesPath + fileName);
    public static string? GetLocalFileData(string fileName, bool isLocalFileEncrypted = false)
    {
        string? text = Util.ReadFileFromResourceFolder(folderDefaultCDNFilesPath + fileName);
        return isLocalFileEncrypted ? CryptoUtil.DecryptData(text) : text;
    }

    /// <summary>The news in order of position; null if the reply has none, or a mistake in one.</summary>
    public List<NewsFeed>? newsFeedList => field ??= NewsFeed.ReadAll(Reply);
    public bool newsFeedStatus => NetworkUtil.IsOk(Util.GetStringFromJson(Reply, "enabled", ""));
    public static List<NewsFeed>? GetLocalUpdatedNewsFeedList() =>
        NewsFeed.ReadAll(new Dictionary<string, object?> { ["newsFeeds"] = QNJsonHelper.Deserialize<List<object?>>(Util.ReadFile(NewsFeed.LocalCopy)) });
    public void DownloadNewsFeedImages(bool loadInMemory) => newsFeedList?.ForEach(feed => feed.DownloadImages(loadInMemory));
    public void DestroyNewsFeedListImages() => newsFeedList?.ForEach(feed => feed.DestroyImages());

    /// <summary>Deletes the pictures and flags of cards that have changed since the last list, and saves the new list.</summary>
    public void UpdateLocalNewsFeedData(bool shouldDownloadNewsFeedImages)
    {
        if (newsFeedList is not { Count: > 0 } feeds)
            return;

        List<NewsFeed> known = GetLocalUpdatedNewsFeedList() ?? [];
        foreach (NewsFeed feed in feeds)
            if (known.Find(k => k.Id == feed.Id) is { } before && (before.Version, before.language) != (feed.Version, feed.language))
                feed.Renew();
        Util.WriteFile(NewsFeed.LocalCopy, QNJsonHelper.Serialize(feeds.Select(feed => feed.serverNewsFeedData))!);
        if (shouldDownloadNewsFeedImages)
            DownloadNewsFeedImages(false);
    }
}
