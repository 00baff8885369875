namespace Clankdown.Compatibility;

/// <summary>Asks the time servers, one after the other, and so knows whether there is a connection.</summary>
public sealed class QNInternet : Component
{
    internal QNInternetConfigData configData = QNInternetConfigData.GetDefaultData();

    public static QNInternet Instance => One<QNInternet>("QNInternetPlugin");

    static QNInternetThread Monitor => Instance.Node.GetOrAdd<QNInternetThread>();

    /// <summary>Whether there is a connection. While it is not monitored, the operating system's answer counts.</summary>
    public static bool IsInternetConnected => Util.IsNetworkAvailable && Monitor.IsInternetConnected;

    /// <summary>The last time received: 0 before any, -1 after monitoring was stopped.</summary>
    public static long CurrentRealTimeMillis => Monitor.CurrentMillis;
    public static long CurrentTimeMillis => QNTimer.Instance.CurrentMilliSeconds;
    public static bool IsInitialized => Monitor.IsOn;
    public static bool IsInternetMonitoringInProgress => Monitor.IsThreadRunning;

    public static Task<bool> Initialize()
    {
        InitializeInternetMonitoring();
        return Task.FromResult(true);
    }

    public static void InitializeInternetMonitoring()
    {
        Monitor.IsOn = true;
        Monitor.StartInternetMonitorThread();
    }

    public static void TerminateInternetMonitoring()
    {
        Monitor.IsOn = false;
        Monitor.StopInternetMonitorThread();
    }

    public void StartInternetMonitoringThread() => Monitor.StartInternetMonitorThread();
    public void StopInternetMonitoringThread() => Monitor.StopInternetMonitorThread();

    /// <summary>Calls back once: with Unix milliseconds, or with 0 if no server answered.</summary>
    public static void GetCurrentTimeMillisFromServer(Action<long> callback) =>
        Instance.Run(TimeServers.GetCurrentMillis(Instance.configData, (time, _) => callback(time)));

    public void UpdateConfigData()
    {
        if (GameBalancingPlugin.GetFileData(QNInternetConfigData.fileName) is { Length: > 0 } text)
            configData = QNJsonHelper.Read<QNInternetConfigData>($"content/data/{QNInternetConfigData.fileName}", LocalServices.ResolveAll(text)) ?? new();
    }

    protected override void OnCreate()
    {
        GameBalancingPlugin.OnGameBalancingInitializeComplete += UpdateConfigData;
        UpdateConfigData();
    }
}

/// <summary>Polls the time servers: ever more seldom while they answer, and soon again after a failure (the reverse of exponential backoff).</summary>
sealed class QNInternetThread : Component
{
    const int Growth = 1000;

    Routine? _loop;

    public long CurrentMillis { get; private set; }
    public bool IsInternetConnected { get; private set; } = true;
    public bool IsThreadRunning => _loop is { Done: false };

    /// <summary>Whether the watch is switched on; it rests while the player is away.</summary>
    public bool IsOn { get; set; }

    public void StartInternetMonitorThread()
    {
        if (IsOn && !IsThreadRunning)
            _loop = Run(Watch(QNInternet.Instance.configData));
    }

    public void StopInternetMonitorThread()
    {
        _loop?.Stop();
        CurrentMillis = -1;
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            StopInternetMonitorThread();
        else
            StartInternetMonitorThread();
    }

    IEnumerable<Wait> Watch(QNInternetConfigData configData)
    {
        int interval = configData.updateIntervalInMillisIfNotReachable;
        while (true)
        {
            foreach (Wait wait in TimeServers.GetCurrentMillis(configData, Take))
                yield return wait;
            yield return Wait.RealSeconds(interval / 1000f);
        }

        void Take(long time, int status)
        {
            (CurrentMillis, IsInternetConnected) = (time, configData.IsHttpCodeValid(status));
            interval = time > 0 ? Math.Min(interval + Growth, configData.maxUpdateIntervalInMillis) : configData.updateIntervalInMillisIfNotReachable;
            if (time > 0)
                QNTimer.Instance.SetServerTimeInMillis(time);
        }
    }
}

/// <summary>Switches the watch over the connection.</summary>
public static class QNInternetConnection
{
    public static bool IsInternetConnected => QNInternet.IsInternetConnected;
    public static void StartInternetMonitoring() => QNInternet.InitializeInternetMonitoring();
    public static void StopInternetMonitoring() => QNInternet.TerminateInternetMonitoring();
    public static void PauseInternetMonitoring() => QNInternet.Instance.StopInternetMonitoringThread();
    public static void ResumeInternetMonitoring() => StartInternetMonitoring();
}

/// <summary>The time servers, and how often to ask them. "qn_internet_check_config.json" can override all values.</summary>
public sealed class QNInternetConfigData
{
    public const string fileName = "qn_internet_check_config.json";
    public const int MAX_RETRY_TO_BLACK_LIST = 1000;

    public int maxUpdateIntervalInMillis { get; init; } = 20000;
    public int timeoutInMillis { get; init; } = 5000;
    public int updateIntervalInMillisIfNotReachable { get; init; } = 3000;

    /// <summary>Asked in this order: web addresses, and names of NTP servers.</summary>
    public IReadOnlyList<string> timeServersList { get; init; } = GetDefaultServerList();

    /// <summary>HTTP statuses that mean that the connection is blocked.</summary>
    public IReadOnlyCollection<int> invalidHttpCodes { get; init; } = [400, 401, 404, 408, 410, 444, 451, 502, 504];

    public static QNInternetConfigData GetDefaultData() => new();

    /// <summary>Only the time server that comes with the game.</summary>
    public static IReadOnlyList<string> GetDefaultServerList() => [LocalServices.Resolve("http://localhost/date.txt")];
    public string? GetFirstServer => timeServersList.FirstOrDefault();
    public bool IsHttpCodeValid(int code) => !invalidHttpCodes.Contains(code);
}
