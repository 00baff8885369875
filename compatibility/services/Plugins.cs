namespace Clankdown.Compatibility;

/// <summary>The facade for a server's data files and variables.</summary>
public abstract class PluginsManager : Component
{
    const string BuildKey = "qn_plugin_build_version";

    static ref PluginsManager? Started => ref Attached.Value<PluginsManager?>();

    /// <summary>Null before the start.</summary>
    public static PluginsManager? instance => Started is { Alive: true } manager ? manager : null;
    public static PluginsManager? GetManagerScript() => instance;
    public static bool hasInitilized => Started != null;
    public static bool IsApplicationQuit => Started is { Alive: false };
    public static string? gameId => ProjectManager.GetInstance()?.GameId;
    public static string? GetGameId() => gameId;

    public static string? GetVariableValue(string name) => GameVariables.Get(name);
    public static T? GetVariableValue<T>(string name) where T : IParsable<T> => GameBalancingPlugin.GetVariableValue<T>(name, default!);

    /// <summary>The text of a data file: the downloaded copy if there is one, else the shipped one; null if there is neither.</summary>
    public static string? GetFileData(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted);
    public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData_Bytes(fileName);
    public static string GetQNPluginsDataFolderPath() => QNEngineManager.GetQNPluginsDataFolderPath();
    public static string GetFolderPathForDatabase() => GetQNPluginsDataFolderPath() + "/QN_Database/";
    public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) => GameVariableAPI.GetNewsFeedList(callback, loadInMemory);
    public static void DestroyNewsFeedListImages() => GameVariableAPI.DestroyNewsFeedListImages();
    public static void DestroyRewardListImages() => Inbox.DestroyRewardListImages();

    /// <summary>True when the player leaves the game or closes it, false on return.</summary>
    public static ref Action<bool>? OnApplicationPaused => ref PauseWatch.Heard<Action<bool>?>();
    public static ref Action<bool>? OnApplicationFocused => ref PauseWatch.Heard<Action<bool>?>();

    /// <summary>Called when the program was opened through a link into the game.</summary>
    public static ref Action<string>? onDeepLinkActivated => ref Attached.Value<Action<string>?>();
    public static void onDeepLinkActivated_Internal(string link) => onDeepLinkActivated?.Invoke(link);
    public static ref Action<string>? onGPGSUserInfoFetched => ref Attached.Value<Action<string>?>();
    public static void OnGPGSUserInfoFetched(string userInfo) => onGPGSUserInfoFetched?.Invoke(userInfo);
    public static void OnAndroidNativeDialogClicked(string data) => AndroidUtil.InvokeNativeDialogCallback(AndroidUtil.ParseStringToDialogButton(data));
    public static void OnIOSNativeDialogButtonClicked(string data) => QNIOSNativeManager.InvokeNativeDialogCallback(data);
    public static void OnCanShowGameCenterLoginPopupFunctionCallback(string data) => QNIOSNativeManager.InvokeCanGameCenterLoginPopupFunctionCallback(data);

    // there is one log, and the build decides about it
    public static void ManageQNPluginsDebugger(string? config = null) { }
    public static void DisableJNILogs() { }
    public static void DeleteLogFiles() { }
    public static void DestroyWWWObjects() { }

    /// <summary>Whether the game's version has changed since the last launch. The event tells it at the start.</summary>
    public static ref bool IsBuildVersionChanged => ref Attached.Value<bool>();
    public static ref Action? onBuildVersionChanged => ref Attached.Value<Action?>();

    /// <summary>The first launch counts as a change.</summary>
    public static bool CheckIfBuildVersionChanged()
    {
        string current = DeviceInfoManager.GetBuildVersion();
        if (current == QNPlayerPref.GetString(BuildKey, "-1"))
            return false;

        QNPlayerPref.SetString(BuildKey, current);
        DeleteQNPluginsData();
        onBuildVersionChanged?.Invoke();
        return true;
    }

    /// <summary>Deletes what older versions downloaded from the services; the player's progress is elsewhere.</summary>
    public static void DeleteQNPluginsData()
    {
        GameVariableAPI.UpdateLocalGameVariablesVersion(0);
        foreach (string folder in (string[])["CDN_Files", "News_Feeds_Images", "LogFiles"])
            if (Directory.Exists(Util.CombinePersistancePath(folder)))
                Util.DeleteFolder(Util.CombinePersistancePath(folder));
    }

    protected override void OnCreate()
    {
        Started = this;
        QNCountryUtil.Instance.Initialize();
        IsBuildVersionChanged = CheckIfBuildVersionChanged();
    }
}

/// <summary>Starts everything that talks to a server.</summary>
public sealed class QNPluginsManager : PluginsManager
{
    public static QNPluginsManager? Instance => instance as QNPluginsManager;

    /// <summary>Creates the manager; later calls return the same one.</summary>
    public static QNPluginsManager Initialize()
    {
        InitializeUtilClasses();
        return One<QNPluginsManager>("QNPluginManager");
    }

    public static QNPluginsManager GetQNPluginManager() => Instance ?? Initialize();
    public static QNPluginsManager AddVelmoraPluginManager() => GetQNPluginManager();

    public static void InitializeUtilClasses()
    {
        QNPlayerPref.CreateInstance();
        DeviceInfoAndroid.Initialize();
    }

    public static void SendAnalyticsEvent(string eventName, string subEvent, string currencyName = "", string currencyValue = "", string accountBalance = "") =>
        Analytics.Write(eventName, subEvent, currencyName, currencyValue, accountBalance);
    public static void InitializeQNAnalytics() => QNPluginsCPPManager.InitializeQNAnalytics();
    public static void RegisterQNPushNotification() => QNPushNotification.RegisterForPushNotification(gameId, ProjectManager.GetInstance()?.pushNotificationUrl);
    public static Plateform GetPlateform() => DeviceInfoManager.GetPlatform();
    public static string? ReadFromExternalStorage(string fileName) => Util.ReadFromExternalStorage_Android(fileName);
    public static void ShowIncompatibleDevicePopup() { }
    public static void ExcludePluginsDataFromICloud() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Run(SendQNAEventForCountry());
    }

    static IEnumerable<Wait> SendQNAEventForCountry()
    {
        yield return Wait.RealSeconds(5);
        new QNAEvent { name = "Player_Data", parameters = [QNCountryUtil.GetCountry(), QNCountryUtil.GetCountryCode()] }.Send();
    }
}

/// <summary>The folder and the coroutines of everything that talks to a server.</summary>
public static class QNEngineManager
{
    public static string GetQNPluginsDataFolderPath() => Analytics.Folder;

    /// <summary>The storage folder, with "/" as separator on every system.</summary>
    public static string GetStoragePathForPluginData() => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/');

    public static string GetExternalQNPluginsDataFolder() => GetStoragePathForPluginData() + "/Velmora";

    /// <summary>Starts a coroutine that continues when the scene changes.</summary>
    public static Routine StartRoutine(IEnumerable<Wait> steps) => Component.One<RoutineHost>("QNPluginManager").Start(steps);
}

/// <summary>Runs coroutines for code that is no component.</summary>
public sealed class RoutineHost : Component
{
    public Routine Start(IEnumerable<Wait> steps) => Run(steps);
}
