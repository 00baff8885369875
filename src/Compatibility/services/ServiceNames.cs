using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>What the live services could be asked as well, and nobody asks.</summary>
public static class ServiceNames
{
    const string PackagedFile = "config/force_update_data";
    const string NoCloud = "GetStringFromCloud()->>Cloud Data Pref is not initialized";
    const string SyncTimeKey = "qn_cloupd_pref_sync_time_local";
    const string UserIdKey = "QN_PLUGINS_WD_USER_ID_FOR_QNA";
    const int Parameters = 10;

    extension(FireBaseAnalyticsManager it)
    {
        public static FireBaseAnalyticsManager SharedInstance => FireBaseAnalyticsManager.Instance;
        public void SendAnalyticEvent(string eventName) => it.SendAnalyticEvent(eventName, []);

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

        public void SendAnalyticEvent(string eventName, Dictionary<string, object?> parameters) =>
            QNFirebaseManager.LogFirebaseAnalyticEvent(eventName, parameters);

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

    extension(GameUpdateConfigData it)
    {
        public Texture? GetImage() => it.Images?.Keys.FirstOrDefault() is { } first ? it.GetImage(first) : null;

        public Texture? GetImage(string imageName) => it.Images?.GetValueOrDefault(imageName) is { } url ? QNImageUtil.LoadFromUrlIfExist(url) : null;
    }

    extension(PluginsCloudPref)
    {
        public static void DeleteKey(string key) { }

        public static string GetStringFromCloud(string key)
        {
            Debug.Log(NoCloud);
            return "";
        }

        public static void SetStringInCloud(string key, string value) => Debug.Log(NoCloud);
        public static void UpdateLocalSyncTimeInPref(string time) => QNPlayerPref.SetString(SyncTimeKey, time);
        public static long GetLocalSyncTimeFromPref() => Util.ConvertStringToLong(QNPlayerPref.GetString(SyncTimeKey), 0);
    }

    extension(PluginsManager)
    {
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName);

        public static string GetFolderPathForDatabase() => PluginsManager.GetQNPluginsDataFolderPath() + "/QN_Database/";

        /// <summary>Called when the program was opened through a link into the game.</summary>
        public static void onDeepLinkActivated_Internal(string link)
        {
            Debug.Log($"onDeepLinkActivated_Internal->>{NetworkUtil.WithoutQuery(link)}");
            PluginsManager.onDeepLinkActivated?.Invoke(link);
        }

        public static void OnGPGSUserInfoFetched(string userInfo) => PluginsManager.onGPGSUserInfoFetched?.Invoke(userInfo);
        public static void OnAndroidNativeDialogClicked(string data) => AndroidUtil.InvokeNativeDialogCallback(AndroidUtil.ParseStringToDialogButton(data));
        public static void OnIOSNativeDialogButtonClicked(string data) => QNIOSNativeManager.InvokeNativeDialogCallback(data);
        public static void OnCanShowGameCenterLoginPopupFunctionCallback(string data) => QNIOSNativeManager.InvokeCanGameCenterLoginPopupFunctionCallback(data);

        public static T? GetVariableValue<T>(string name) where T : IParsable<T> => GameBalancingPlugin.GetVariableValue<T>(name, default!);
        public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) => GameVariableAPI.GetNewsFeedList(callback, loadInMemory);
        public static string GetQNPluginsDataFolderPath() => QNEngineManager.GetQNPluginsDataFolderPath();
    }

    extension(PushNotificationData)
    {
        /// <summary>Null for anything but a list.</summary>
        public static PushNotificationData[]? ParseJson(string? text) => QNJsonHelper.Deserialize<PushNotificationData[]>(text);
    }

    extension(QNCountryUtil it)
    {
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
    }

    extension(QNInternet)
    {
        public static long CurrentTimeMillis => QNTimer.Instance.CurrentMilliSeconds;
    }

    extension(QNInternetConfigData it)
    {
        public string? GetFirstServer => it.timeServersList.FirstOrDefault();
    }

    extension(Timer it)
    {
        public long CurrentTimeInSeconds => it.CurrentMilliSeconds / 1000;

        /// <summary>What the watch over the connection last heard.</summary>
        public long CurrentRealTimeInMillis => QNInternet.CurrentRealTimeMillis;

        public void SetServerTimeFromServerResponse(ResponseHeader? header)
        {
            if (Util.GetMillisFromServerTime(header?.Date) is > 0 and var time)
                it.StartStopwatch(time);
        }
    }

    extension(TimeUtility)
    {
        public static bool IsTimeOver(string date) => TimeUtility.GetRemainingTime(date) <= TimeSpan.Zero;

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
        /// <summary>Into a file; false, and no file, if nothing came. The game stands still until then.</summary>
        public static bool DownloadFileByWebClient(string url, string localPath, int timeOutInSeconds)
        {
            if (Util.WriteFile(localPath, new QNWebClient(timeOutInSeconds).Send(new(HttpMethod.Get, NetworkUtil.Address(url))).Body))
                return true;

            Util.DeleteFile(localPath);
            return false;
        }

        /// <summary>An operation of a service; null, which no request can reach, when the service has no address.</summary>
        public static string? Address(string? service, string operation) => string.IsNullOrEmpty(service) ? null : service + operation;
    }

    extension(ResponseHeader it)
    {
        public bool IsSuccess => it.StatusCode == 200;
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

    extension(QNCurrencyUtil)
    {
        public static double GetPriceInUSD(string price, string? currencyCode) => QNCurrencyUtil.GetPriceInUSD(Util.ConvertStringToDouble(price, 0), currencyCode);
        public static DateTime GetDateFromMillis(double milliseconds) => Util.GetDateFromMillis(milliseconds);
        public static DateTime GetDateFromMillis(string milliseconds) => Util.GetDateFromMillis(milliseconds);
    }
}
