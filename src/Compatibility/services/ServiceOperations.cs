using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>Older operations on the live services.</summary>
public static class ServiceOperations
{
    const string PackagedFile = "config/force_update_data";
    const string NoCloud = "GetStringFromCloud()->>Cloud Data Pref is not initialized";
    const string UserIdKey = "QN_PLUGINS_WD_USER_ID_FOR_QNA";
    const int Parameters = 10;

    extension(FireBaseAnalyticsManager it)
    {
        /// <summary>Reports only the end of the first fight.</summary>
        public void SendAnalyticEvent_FTUE(eIGTutorilScreen stage, string skipStatus)
        {
            if (stage == eIGTutorilScreen.FIGHT_END_TUTORIAL)
                it.SendAnalyticEvent("FTUE", "Attack_Complete", $"{(int)stage + 1}_{stage}");
        }

        public void SendAnalyticEvent(string eventName, string paramName, string? paramVal)
        {
            if (string.IsNullOrEmpty(paramVal))
                Debug.LogError($"#### FirebaseAnalyticsManager -> EventName {eventName}, ParamName {paramName} value is Null");
            it.SendAnalyticEvent(eventName, new() { [paramName] = paramVal ?? "" });
        }

        /// <param name="strSubEvent">Its name and ten values with ";" between them; those that are missing are empty.</param>
        public void SendAnalyticEvent(string strEvent, string strSubEvent, string strCurrencyName, string strCurrencyValue, string strAccountBalance)
        {
            string[] fields = strSubEvent.Split(';');
            Dictionary<string, object?> parameters = new() { ["SubEventName"] = fields[0] };
            for (int i = 1; i <= Parameters; i++)
                parameters[$"param_{i}"] = fields.ElementAtOrDefault(i) ?? "";
            (parameters["CurrencyName"], parameters["CurrencyValue"], parameters["AccountBalanc"]) = (strCurrencyName, strCurrencyValue, strAccountBalance);
            it.SendAnalyticEvent(strEvent, parameters);
        }
    }

    extension(PluginsCloudPref)
    {
        public static string GetStringFromCloud(string key)
        {
            Debug.Log(NoCloud);
            return "";
        }

        public static void SetStringInCloud(string key, string value) => Debug.Log(NoCloud);
    }

    extension(PluginsManager)
    {
        public static ref Action<string>? onGPGSUserInfoFetched => ref App.State<Events>().UserInfoFetched;
        public static ref Action<string>? onDeepLinkActivated => ref App.State<Events>().DeepLinkActivated;

        /// <summary>Called when the program was opened through a link into the game.</summary>
        public static void onDeepLinkActivated_Internal(string link)
        {
            Debug.Log($"onDeepLinkActivated_Internal->>{NetworkUtil.WithoutQuery(link)}");
            PluginsManager.onDeepLinkActivated?.Invoke(link);
        }
    }

    extension(DevData it)
    {
        public void AddUserManagementData(UserManagement userManagement, string uniqueId)
        {
            if (userManagement != UserManagement.None && uniqueId != "")
                (it.UserManagementData ??= [])[$"{userManagement}"] = uniqueId;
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

    extension(QNGameUpdateManager)
    {
        /// <summary>By the file that ships with the game, after its texts and pictures were fetched. Calls back once.</summary>
        public static void CheckForGameUpdate(Action<GameUpdateConfigData>? callback)
        {
            QNGameUpdateManager.configData = QNJsonHelper.Deserialize<GameUpdateConfigData>(Util.ReadFileFromResourceFolder(PackagedFile)) ?? new();
            QNEngineManager.StartRoutine(QNGameUpdateManager.configData.CheckForGameUpdate(callback));
        }
    }

    extension(Timer it)
    {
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

    extension(QNInternet it)
    {
        internal static QNInternetThread Monitor => QNInternet.Instance.Node.GetOrAdd<QNInternetThread>();

        /// <summary>Whether there is a connection. While it is not monitored, the operating system's answer counts.</summary>
        public static bool IsInternetConnected => Util.IsNetworkAvailable && QNInternet.Monitor.IsInternetConnected;

        /// <summary>The last time received: 0 before any, -1 after monitoring was stopped.</summary>
        public static long CurrentRealTimeMillis => QNInternet.Monitor.CurrentMillis;

        public static void InitializeInternetMonitoring() => QNInternet.Monitor.Switch(true);
        public static void TerminateInternetMonitoring() => QNInternet.Monitor.Switch(false);
        public void StartInternetMonitoringThread() => QNInternet.Monitor.StartInternetMonitorThread();
        public void StopInternetMonitoringThread() => QNInternet.Monitor.StopInternetMonitorThread();

        /// <summary>Ends at once, with true: the watch needs no thread to come up.</summary>
        public static Task<bool> Initialize()
        {
            QNInternet.InitializeInternetMonitoring();
            return Task.FromResult(true);
        }
    }

    extension(NetworkUtil)
    {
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

    sealed class Events
    {
        public Action<string>? UserInfoFetched, DeepLinkActivated;
    }
}
