using System.Text.Json;
using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>Older names for the live services.</summary>
public static class ServiceNames
{
    const string PackagedFile = "config/force_update_data";
    const string UserIdKey = "QN_PLUGINS_WD_USER_ID_FOR_QNA";

    extension(GameUpdateConfigData it)
    {
        public Texture? GetImage() => it.Images?.Keys.FirstOrDefault() is { } first ? it.GetImage(first) : null;
        public Texture? GetImage(string imageName) => it.Images?.GetValueOrDefault(imageName) is { } url ? QNImageUtil.LoadFromUrlIfExist(url) : null;

        /// <summary>A text in the player's language, else in English, else the default.</summary>
        public string GetLocalizedValueForKey(string key, string defaultValue)
        {
            string[]? header = it.localizationDataDict?.GetValueOrDefault(GameUpdateTexts.HeaderKey), row = it.localizationDataDict?.GetValueOrDefault(key);
            if (header == null || row == null)
                return defaultValue;

            int column = Array.IndexOf(header, DeviceInfoManager.GetLanguage());
            if (column < 1)
                column = Array.IndexOf(header, GameUpdateTexts.UsualLanguage);
            return column > 0 && column < row.Length && row[column] != "" ? row[column] : defaultValue;
        }
    }

    extension(ProjectManager project)
    {
        public string PlatformIndependentGameId => project.platformIndependentGameId?.ToLowerInvariant() ?? "";
        /// <summary>The whole text, with keys that the record does not know.</summary>
        public static string? GetOriginalJsonData() =>
            Util.ReadFileFromResourceFolder(ProjectManager.GetConfigDataFilePath()) is { Length: > 0 } text ? LocalServices.ResolveAll(text) : null;
        public string? qnaCheckUrl => Find(project, "qnaCheckUrl") is { } value ? $"{value}" : null;
        public string? qnaSendUrlDefaultAndroid => Find(project, "qnaSendUrlDefaultAndroid") is { } value ? $"{value}" : null;
        public string? qnaSendUrlDefaultiOS => Find(project, "qnaSendUrlDefaultiOS") is { } value ? $"{value}" : null;
        public string? pricingToolUrl => Find(project, "pricingToolUrl") is { } value ? $"{value}" : null;
        public string? abPluginUrl => Find(project, "abPluginUrl") is { } value ? $"{value}" : null;
        public string? qrCodeUrlDomain => Find(project, "qrCodeUrlDomain") is { } value ? $"{value}" : null;
        public string? currencyUrl => Find(project, "currencyUrl") is { } value ? $"{value}" : null;
        public string? tickerSystemUrl => Find(project, "tickerSystemUrl") is { } value ? $"{value}" : null;
        public string? androidProjectId => Find(project, "androidProjectId") is { } value ? $"{value}" : null;
        public string? pushNotificationUrl => Find(project, "pushNotificationUrl") is { } value ? $"{value}" : null;
        public string? leaderboardUrl => Find(project, "leaderboardUrl") is { } value ? $"{value}" : null;
        public string? liveEventsUrl => Find(project, "liveEventsUrl") is { } value ? $"{value}" : null;
        public string? facebookAppId => Find(project, "facebookAppId") is { } value ? $"{value}" : null;
        public string? facebookAppName => Find(project, "facebookAppName") is { } value ? $"{value}" : null;
        public string? facebookClientToken => Find(project, "facebookClientToken") is { } value ? $"{value}" : null;
        public string? baseCDNUrlForImages => Find(project, "baseCDNUrlForImages") is { } value ? $"{value}" : null;
        public string? fileServiceUrl => Find(project, "fileServiceUrl") is { } value ? $"{value}" : null;
        public string? redeemRewardUrl => Find(project, "redeemRewardUrl") is { } value ? $"{value}" : null;
        public string? deactivateAccountUrl => Find(project, "deactivateAccountUrl") is { } value ? $"{value}" : null;
        public GPGSInfo? GPGSInfo => Find(project, "GPGSInfo")?.Deserialize<GPGSInfo>();
    }

    extension(QNPluginsManager)
    {
        public static void InitializeQNAnalytics() => QNPluginsCPPManager.InitializeQNAnalytics();
        public static QNPluginsManager AddVelmoraPluginManager() => QNPluginsManager.GetQNPluginManager();
        public static Plateform GetPlateform() => DeviceInfoManager.GetPlatform();
        /// <summary>Every computer will do, and there is no cloud to keep files out of.</summary>
        public static void ShowIncompatibleDevicePopup() { }
        public static void ExcludePluginsDataFromICloud() { }
    }

    extension(PluginsManager)
    {
        public static void DestroyNewsFeedListImages() => GameVariableAPI.DestroyNewsFeedListImages();
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName);
        public static string GetFolderPathForDatabase() => PluginsManager.GetQNPluginsDataFolderPath() + "/QN_Database/";
        public static void OnGPGSUserInfoFetched(string userInfo) => PluginsManager.onGPGSUserInfoFetched?.Invoke(userInfo);
        public static void OnAndroidNativeDialogClicked(string data) => AndroidUtil.InvokeNativeDialogCallback(AndroidUtil.ParseStringToDialogButton(data));
        public static void OnIOSNativeDialogButtonClicked(string data) => QNIOSNativeManager.InvokeNativeDialogCallback(data);
        public static void OnCanShowGameCenterLoginPopupFunctionCallback(string data) => QNIOSNativeManager.InvokeCanGameCenterLoginPopupFunctionCallback(data);
        public static T? GetVariableValue<T>(string name) where T : IParsable<T> => GameBalancingPlugin.GetVariableValue<T>(name, default!);
        public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) => GameVariableAPI.GetNewsFeedList(callback, loadInMemory);
        public static string GetQNPluginsDataFolderPath() => QNEngineManager.GetQNPluginsDataFolderPath();
        public static ref Action<string>? onGPGSUserInfoFetched => ref Attached.Value<Action<string>?>();
        public static ref Action<string>? onDeepLinkActivated => ref Attached.Value<Action<string>?>();

        /// <summary>Called when the program was opened through a link into the game.</summary>
        public static void onDeepLinkActivated_Internal(string link)
        {
            Debug.Log($"onDeepLinkActivated_Internal->>{NetworkUtil.WithoutQuery(link)}");
            PluginsManager.onDeepLinkActivated?.Invoke(link);
        }

        public static PluginsManager? GetManagerScript() => PluginsManager.instance;
        /// <summary>The game as the services know it.</summary>
        public static string? gameId => ProjectManager.GetInstance()?.GameId;
        public static string? GetGameId() => PluginsManager.gameId;
        /// <summary>True when the player leaves the game or closes it, false on return.</summary>
        public static ref Action<bool>? OnApplicationPaused => ref PauseWatch.Listeners.Paused;
        public static ref Action<bool>? OnApplicationFocused => ref PauseWatch.Listeners.Focused;
        /// <summary>Logs whether the log is on, which only the build decides.</summary>
        public static void ManageQNPluginsDebugger(string? config = null) => Debug.Log($"Velmora Plugins Logger: {Debug.DebugLogEnabled}");
        /// <summary>There is one log, it has no files to delete, and nothing waits to be let go.</summary>
        public static void DisableJNILogs() { }
        public static void DeleteLogFiles() { }
        public static void DestroyWWWObjects() { }
        public static bool hasInitilized => PluginsManager.All.Instance != null;
        public static bool IsApplicationQuit => PluginsManager.All.Instance is { Alive: false };
        public static bool IsBuildVersionChanged => PluginsManager.All.IsBuildVersionChanged;
        public static void DestroyRewardListImages() => Inbox.DestroyRewardListImages();
    }

    extension(QNGameUpdateManager)
    {
        public static string GetSkipUpdateState() => GameUpdateConfigData.SkippedVersion;

        /// <summary>By the file that ships with the game, after its texts and pictures were fetched. Calls back once.</summary>
        public static void CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
        {
            QNGameUpdateManager.configData = QNJsonHelper.Deserialize<GameUpdateConfigData>(Util.ReadFileFromResourceFolder(PackagedFile)) ?? new();
            QNEngineManager.StartRoutine(QNGameUpdateManager.configData.CheckForGameUpdate(callback));
        }
    }

    extension(QNPushNotification)
    {
        public static void RequestPermission(Action<bool>? callback) => callback?.Invoke(QNPushNotification.IsPermissionGranted);
        public static void ReadImageFromStreamingAssets(string imagePath, Action<byte[]?>? callback) =>
            callback?.Invoke(Util.ReadFileFromStreamingAssets(imagePath));
        /// <summary>Always false: there is no push service.</summary>
        public static bool IsNotificationEnabled() => false;
        public static string GetPushNotificationToken() => "";
        /// <summary>These are for devices that show messages themselves.</summary>
        public static void ClearAllNotifications() { }
        public static void UpdateNotificationConfigData() { }
        /// <summary>The game shows its messages itself: nobody has to allow them.</summary>
        public static bool IsPermissionGranted => true;
        public static string? GetDeveloperDataForIOS() => null;
        public static bool IsPushNotificationEnabled() => QNPlayerPref.GetBool(PushRegistration.StateKey);
    }

    extension(Timer it)
    {
        /// <summary>Whether the time was ever set, even if the timer is stopped now.</summary>
        public bool IsTimerReady => it.initialServerTime > 0;
        public long CurrentTimeInSeconds => it.CurrentMilliSeconds / 1000;
        /// <summary>What the watch over the connection last heard.</summary>
        public long CurrentRealTimeInMillis => QNInternet.CurrentRealTimeMillis;
        public void StopStopwatch() => it.since = null;
        /// <summary>Asks the time servers, with retries, and calls back once: with the time, or with 0.</summary>
        public void RefreshCurrentTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec) =>
            QNInternet.Instance.StartRoutine(it.RefreshTimeFromServer(callback, retryCount, timeoutInSec));

        IEnumerable<Wait> RefreshTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec)
        {
            long time = 0;
            bool isAnswered = false;
            for (; retryCount > 0 && time < 1; retryCount--)
            {
                isAnswered = false;
                double start = Clock.Real.Now;
                QNInternet.GetCurrentTimeMillisFromServer(answer =>
                {
                    isAnswered = true;
                    time = answer;                              // used even if it comes after the time-out
                    if (answer > 0)
                        it.SetServerTimeInMillis(answer);
                });
                while (!isAnswered && Clock.Real.Since(start) < timeoutInSec)
                    yield return Wait.Step;
                if (!isAnswered)
                    Debug.Log("Timer: no time server has answered in time");
            }
            callback?.Invoke(time);
        }

        public void SetServerTimeFromServerResponse(ResponseHeader? header)
        {
            if (Util.GetMillisFromServerTime(header?.Date) is > 0 and var time)
                it.StartStopwatch(time);
        }
    }

    extension(TimeUtility)
    {
        public static bool IsTimeOver(string date) => TimeUtility.GetRemainingTime(date) <= TimeSpan.Zero;
        public static TimeSpan timeDiff(string start, string end) => TimeUtility.Read(end) - TimeUtility.Read(start);

        public static string GetRemainingTimeInString(string date)
        {
            TimeSpan left = date == "" ? TimeSpan.Zero : TimeUtility.GetRemainingTime(date);
            return left <= TimeSpan.Zero ? "00M:00S"
                : left.Days > 0 ? $"{left.Days:D2}D:{left.Hours:D2}H:{left.Minutes:D2}M:{left.Seconds:D2}S"
                : left.Hours > 0 ? $"{left.Hours:D2}H:{left.Minutes:D2}M:{left.Seconds:D2}S"
                : $"{left.Minutes:D2}M:{left.Seconds:D2}S";
        }
    }

    extension(NetworkUtil)
    {
        /// <summary>An operation of a service; null, which no request can reach, when the service has no address.</summary>
        public static string? Address(string? service, string operation) => string.IsNullOrEmpty(service) ? null : service + operation;
        /// <summary>Calls back with the text, its tag and whether it came.</summary>
        public static IEnumerable<Wait> DownloadFile(string? url, Action<string?, string?, bool>? callback, string logPrefix) =>
            NetworkUtil.Download(url, (body, tag) => callback?.Invoke(Util.Text(body), tag, body != null), logPrefix, "DownloadingFile From Url: ");

        /// <summary>Whether the server's copy differs from the one with this tag. Without an address it does not; without an answer it does.</summary>
        public static IEnumerable<Wait> IsFileChangeOnServer(string? url, string localMD5, Action<bool>? callback)
        {
            if (string.IsNullOrEmpty(url))
            {
                callback?.Invoke(false);
                yield break;
            }

            Task<WebReply> reply = NetworkUtil.Head(url);
            yield return Wait.For(reply);
            bool isChanged = !NetworkUtil.IsFileChangedOnServer(reply.Result, localMD5);
            Debug.Log($"NetworkUtil.IsFileChangeOnServer()->>Is File Updated on Server, Url: {NetworkUtil.WithoutQuery(url)}, Result: {isChanged}");
            callback?.Invoke(isChanged);
        }

        /// <summary>Despite its name: whether the server's copy is the one with this tag.</summary>
        public static bool IsFileChangedOnServer(WebReply request, string localMD5) =>
            request.Error == null && NetworkUtil.GetServerETag(request) is { Length: > 0 } tag && tag == localMD5;

        /// <summary>Into a file; false, and no file, if nothing came. The game stands still until then.</summary>
        public static bool DownloadFileByWebClient(string url, string localPath, int timeOutInSeconds)
        {
            if (Util.WriteFile(localPath, new QNWebClient(timeOutInSeconds).Send(new(HttpMethod.Get, NetworkUtil.Address(url))).Body))
                return true;

            Util.DeleteFile(localPath);
            return false;
        }

        /// <summary>The reply's text, null after a failure. The game stands still until then.</summary>
        public static string? WebClientMethod(string url, string dataToSend, HTTPMethod method, int timeoutInSec = 5, string contentType = NetworkUtil.Json) =>
            Util.Text(new QNWebClient(timeoutInSec).Send(NetworkUtil.Request(url, dataToSend, method, contentType)).Body);

        /// <summary>Asks again, at once, when nobody answered; never after an answer. Calls back with the reply's text and how it ended.</summary>
        public static IEnumerable<Wait> WebRequest_Post_Async(string url, string dataToSend, Action<string?, ResponseHeader?> callback,
            int timeoutInSec = NetworkUtil.UsualSeconds, int maxRetries = 3, string contentType = NetworkUtil.Json, string logPrefix = "")
        {
            Logger.Log($"{logPrefix} WebRequest_Post_Async() ->> Url: {NetworkUtil.WithoutQuery(url)}, DataToSend: {dataToSend}, TimeoutInSec: {timeoutInSec}");
            WebReply? reply = null;
            for (int attempt = 1; attempt <= maxRetries && reply is null or { Status: 0, Error: not null }; attempt++)
            {
                Task<WebReply> answer = Web.Send(NetworkUtil.Request(url, dataToSend, HTTPMethod.POST, contentType), timeoutInSec);
                yield return Wait.For(answer);
                reply = answer.Result;
                if (reply.Error is { } error)
                    Logger.Log($"{logPrefix} HTTP Error [Attempt {attempt}/{maxRetries}] - Result={new ResponseHeader(reply).ConnectionResult}, "
                        + $"Code={reply.Status}, Error={error}, Url={NetworkUtil.WithoutQuery(url)}");
            }
            callback(Util.Text(reply?.Body), reply == null ? null : new(reply));
        }
    }

    extension(QNImageUtil it)
    {
        /// <summary>Loads a cached picture without asking its server.</summary>
        public static Texture? LoadFromUrlIfExist(string imageUrl) => new QNImageUtil(imageUrl).ReadImageFromLocalStorage();
        public static bool IsExist(string imageUrl) => new QNImageUtil(imageUrl).IsImageExistInLocalStorage;
        public static void DownloadImageFromUrl(string imageUrl, Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
            QNImageUtil.DownloadImagesFromUrl([imageUrl], onDownloadComplete, onDownloadError);

        public static void DownloadImagesFromUrl(IEnumerable<string> imagesUrlList,
            Action? onDownloadComplete = null, Action<string, string>? onDownloadError = null) =>
            QNEngineManager.StartRoutine(QNImageUtil.DownloadImages(imagesUrlList, onDownloadComplete, onDownloadError));

        /// <summary>Downloads pictures one after the other. Reports each failure, and once the end.</summary>
        public static IEnumerable<Wait> DownloadImages(IEnumerable<string> imageUrlList, Action? onDownloadComplete, Action<string, string>? onDownloadError)
        {
            foreach (string url in imageUrlList)
                yield return Wait.For(new QNImageUtil(url) { OnDownloadError = onDownloadError }.DownloadImage());
            onDownloadComplete?.Invoke();
        }

        public Texture? ReadImageFromLocalStorage() => Util.GetTexture(it.ReadImageDataFromLocalStorage());
    }

    extension(QNCountryUtil it)
    {
        public void GetCountryCode_Callback(Action<string?> callback)
        {
            if (it.GetCountryCodeFromLocalCache() is { Length: > 0 } code)
                callback(code);
            else
                it.UpdateUserLocation((_, code) => callback(code));
        }

        public void GetCountryName_Callback(Action<string?> callback)
        {
            if (it.GetCountryNameFromLocalCache() is { Length: > 0 } name)
                callback(name);
            else
                it.UpdateUserLocation((name, _) => callback(name));
        }
    }

    extension(QNPluginsCPPManager)
    {
        /// <summary>The player as a user-management service knows them.</summary>
        public static void SetWDUserId(string userId)
        {
            if (userId != "")
                QNPlayerPref.SetString(UserIdKey, userId);
        }
    }

    extension(GameBalancingPlugin)
    {
        public static bool IsFileExist(string name) => GameVariableAPI.GetFileInfo(name) is { } file && Util.IsFileExist(file.GenerateLocalPath());
        public static bool IsFileChangeOnServer(string name) => GameVariableAPI.GetFileInfo(name)?.isFileChangedOnServer == true;

        /// <summary>Asks the services anew, and calls back once; without an answer nothing has changed.</summary>
        public static void IsAnyRequiredFileChangeOnServer(Action<bool> callback)
        {
            ProjectManager? project = ProjectManager.GetInstance();
            string query = GameVariableAPI.GetDataToSendToServer(project?.GameId);
            QNEngineManager.StartRoutine(NetworkUtil.WebRequest(project?.gameVariableApiUrl, query, 0, (bytes, _) =>
            {
                var reply = QNJsonHelper.Deserialize<Dictionary<string, object?>>(CryptoUtil.DecryptData(Util.Text(bytes)));
                List<CDNFileInfo>? files = NetworkUtil.IsOk(reply?.GetValueOrDefault("status")) ? CDNFileInfo.ReadAll(reply!) : null;
                files?.ForEach(file => file.UpdateFileInfo());
                callback(files?.Exists(file => file is { isRequiredOnLaunch: true, isFileChangedOnServer: true }) == true);
            }, HTTPMethod.GET, "GameBalancing->>"));
        }
    }

    extension(CDNFileInfo file)
    {
        public string GetLocalPath() => QNPlayerPref.GetString(file.name + "_local_path");
        public string GenerateTempPath() => Util.CombinePersistancePath("Temp/" + file.name);
    }

    /// <summary>Null for anything but a list.</summary>
    extension(PushNotificationData) { public static PushNotificationData[]? ParseJson(string? text) => QNJsonHelper.Deserialize<PushNotificationData[]>(text); }
    extension(ResponseHeader it) { public bool IsSuccess => it.StatusCode == 200; }
    extension(GameVariableAPI) { public static CDNFileInfo? GetFileInfo(string name) => GameVariableAPI.jsonSchema?.files?.Find(file => file.name == name); }

    static JsonElement? Find(ProjectManager project, string name) =>
        project.Others?.FirstOrDefault(other => other.Key.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;
}
