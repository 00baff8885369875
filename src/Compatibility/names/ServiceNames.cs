using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;
using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>Older names for the live services.</summary>
[EditorBrowsable(Never)]
public static class ServiceNames
{
    const string SyncTimeKey = "qn_cloupd_pref_sync_time_local";

    extension(FireBaseAnalyticsManager it)
    {
        [EditorBrowsable(Never)] public static FireBaseAnalyticsManager SharedInstance => FireBaseAnalyticsManager.Instance;
        [EditorBrowsable(Never)] public void SendAnalyticEvent(string eventName) => it.SendAnalyticEvent(eventName, []);

        [EditorBrowsable(Never)]
        public void SendAnalyticEvent(string eventName, Dictionary<string, object?> parameters) =>
            QNFirebaseManager.LogFirebaseAnalyticEvent(eventName, parameters);
    }

    extension(GameUpdateConfigData it)
    {
        [EditorBrowsable(Never)] public Texture? GetImage() => it.Images?.Keys.FirstOrDefault() is { } first ? it.GetImage(first) : null;

        [EditorBrowsable(Never)] public Texture? GetImage(string imageName) => it.Images?.GetValueOrDefault(imageName) is { } url ? QNImageUtil.LoadFromUrlIfExist(url) : null;
    }

    extension(ProjectManager project)
    {
        [EditorBrowsable(Never)] public string PlatformIndependentGameId => project.platformIndependentGameId?.ToLowerInvariant() ?? "";

        /// <summary>The whole text, with keys that the record does not know.</summary>
        [EditorBrowsable(Never)]
        public static string? GetOriginalJsonData() =>
            Util.ReadFileFromResourceFolder(ProjectManager.GetConfigDataFilePath()) is { Length: > 0 } text ? LocalServices.ResolveAll(text) : null;
    }

    extension(PluginsCloudPref)
    {
        [EditorBrowsable(Never)] public static void DeleteKey(string key) { }
        [EditorBrowsable(Never)] public static void DeleteKeysContains(string text) { }
        [EditorBrowsable(Never)] public static void UpdateLocalSyncTimeInPref(string time) => QNPlayerPref.SetString(SyncTimeKey, time);
        [EditorBrowsable(Never)] public static long GetLocalSyncTimeFromPref() => Util.ConvertStringToLong(QNPlayerPref.GetString(SyncTimeKey), 0);
    }

    extension(QNPluginsManager)
    {
        [EditorBrowsable(Never)] public static void InitializeQNAnalytics() => QNPluginsCPPManager.InitializeQNAnalytics();
    }

    extension(PluginsManager)
    {
        [EditorBrowsable(Never)] public static void DestroyNewsFeedListImages() => GameVariableAPI.DestroyNewsFeedListImages();

        [EditorBrowsable(Never)]
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName);

        [EditorBrowsable(Never)] public static string GetFolderPathForDatabase() => PluginsManager.GetQNPluginsDataFolderPath() + "/QN_Database/";

        [EditorBrowsable(Never)] public static void OnGPGSUserInfoFetched(string userInfo) => PluginsManager.onGPGSUserInfoFetched?.Invoke(userInfo);
        [EditorBrowsable(Never)] public static void OnAndroidNativeDialogClicked(string data) => AndroidUtil.InvokeNativeDialogCallback(AndroidUtil.ParseStringToDialogButton(data));
        [EditorBrowsable(Never)] public static void OnIOSNativeDialogButtonClicked(string data) => QNIOSNativeManager.InvokeNativeDialogCallback(data);
        [EditorBrowsable(Never)] public static void OnCanShowGameCenterLoginPopupFunctionCallback(string data) => QNIOSNativeManager.InvokeCanGameCenterLoginPopupFunctionCallback(data);

        [EditorBrowsable(Never)] public static T? GetVariableValue<T>(string name) where T : IParsable<T> => GameBalancingPlugin.GetVariableValue<T>(name, default!);
        [EditorBrowsable(Never)] public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) => GameVariableAPI.GetNewsFeedList(callback, loadInMemory);
        [EditorBrowsable(Never)] public static string GetQNPluginsDataFolderPath() => QNEngineManager.GetQNPluginsDataFolderPath();
    }

    extension(PushNotificationData)
    {
        /// <summary>Null for anything but a list.</summary>
        [EditorBrowsable(Never)] public static PushNotificationData[]? ParseJson(string? text) => QNJsonHelper.Deserialize<PushNotificationData[]>(text);
    }

    extension(QNGameUpdateManager)
    {
        [EditorBrowsable(Never)] public static string GetSkipUpdateState() => GameUpdateConfigData.SkippedVersion;
    }

    extension(QNPushNotification)
    {
        [EditorBrowsable(Never)] public static void RequestPermission(Action<bool>? callback) => callback?.Invoke(QNPushNotification.IsPermissionGranted);

        [EditorBrowsable(Never)]
        public static void ReadImageFromStreamingAssets(string imagePath, Action<byte[]?>? callback) =>
            callback?.Invoke(Util.ReadFileFromStreamingAssets(imagePath));

        /// <summary>Always false: there is no push service.</summary>
        [EditorBrowsable(Never)] public static bool IsNotificationEnabled() => false;

        [EditorBrowsable(Never)] public static string GetPushNotificationToken() => "";

        /// <summary>These are for devices that show messages themselves.</summary>
        [EditorBrowsable(Never)] public static void ClearAllNotifications() { }

        [EditorBrowsable(Never)] public static void UpdateNotificationConfigData() { }

        /// <summary>The game shows its messages itself: nobody has to allow them.</summary>
        [EditorBrowsable(Never)] public static bool IsPermissionGranted => true;
    }

    extension(QNInternet)
    {
        [EditorBrowsable(Never)] public static long CurrentTimeMillis => QNTimer.Instance.CurrentMilliSeconds;
    }

    extension(QNInternetConfigData it)
    {
        [EditorBrowsable(Never)] public bool IsHttpCodeValid(int code) => !it.invalidHttpCodes.Contains(code);
        [EditorBrowsable(Never)] public string? GetFirstServer => it.timeServersList.FirstOrDefault();
    }

    extension(Timer it)
    {
        /// <summary>Whether the time was ever set, even if the timer is stopped now.</summary>
        [EditorBrowsable(Never)] public bool IsTimerReady => it.initialServerTime > 0;

        [EditorBrowsable(Never)] public long CurrentTimeInSeconds => it.CurrentMilliSeconds / 1000;

        /// <summary>What the watch over the connection last heard.</summary>
        [EditorBrowsable(Never)] public long CurrentRealTimeInMillis => QNInternet.CurrentRealTimeMillis;
    }

    extension(TimeUtility)
    {
        [EditorBrowsable(Never)] public static bool IsTimeOver(string date) => TimeUtility.GetRemainingTime(date) <= TimeSpan.Zero;
    }

    extension(NetworkUtil)
    {
        /// <summary>An operation of a service; null, which no request can reach, when the service has no address.</summary>
        [EditorBrowsable(Never)] public static string? Address(string? service, string operation) => string.IsNullOrEmpty(service) ? null : service + operation;
    }

    extension(ResponseHeader it)
    {
        [EditorBrowsable(Never)] public bool IsSuccess => it.StatusCode == 200;
    }

    extension(QNCurrencyUtil)
    {
        [EditorBrowsable(Never)] public static double GetPriceInUSD(string price, string? currencyCode) => QNCurrencyUtil.GetPriceInUSD(Util.ConvertStringToDouble(price, 0), currencyCode);
        [EditorBrowsable(Never)] public static DateTime GetDateFromMillis(double milliseconds) => Util.GetDateFromMillis(milliseconds);
        [EditorBrowsable(Never)] public static DateTime GetDateFromMillis(string milliseconds) => Util.GetDateFromMillis(milliseconds);
    }

    extension(QNCurrencyUtil)
    {
        [EditorBrowsable(Never)] public static bool isInitialized => QNCurrencyUtil.currencyDataDict is { Count: > 0 };
    }

    extension(QNInternet)
    {
        /// <summary>Whether the watch is switched on.</summary>
        [EditorBrowsable(Never)] public static bool IsInitialized => QNInternet.Monitor.IsOn;
        [EditorBrowsable(Never)] public static bool IsInternetMonitoringInProgress => QNInternet.Monitor.IsThreadRunning;
    }

    extension(QNInternetConfigData)
    {
        [EditorBrowsable(Never)] public static int MAX_RETRY_TO_BLACK_LIST => 1000;
    }

    extension(TimeUtility)
    {
        [EditorBrowsable(Never)] public static TimeSpan timeDiff(string start, string end) => TimeUtility.Read(end) - TimeUtility.Read(start);
    }
}
