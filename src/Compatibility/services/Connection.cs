namespace Clankdown.Compatibility;

/// <summary>Asks the time servers, one after the other.</summary>
public sealed class QNInternet : Component
{
    const string ObjectName = "QNInternetPlugin";

    internal QNInternetConfigData configData = QNInternetConfigData.GetDefaultData();

    public static QNInternet Instance => One<QNInternet>(ObjectName, survives: true);

    internal Routine StartRoutine(IEnumerable<Wait> steps) => Run(steps);

    protected override void OnCreate()
    {
        GameBalancingPlugin.OnGameBalancingInitializeComplete += UpdateConfigData;
        GameBalancingPlugin.OnFileDownloadComplete += file =>
        {
            if (file.Contains(QNInternetConfigData.fileName))
                UpdateConfigData();
        };
        UpdateConfigData();
    }

    public void UpdateConfigData()
    {
        if (GameBalancingPlugin.GetFileData(QNInternetConfigData.fileName) is not { Length: > 0 } text)
            return;

        QNInternetConfigData? read = QNJsonHelper.Read<QNInternetConfigData>($"content/config/{QNInternetConfigData.fileName}", LocalServices.ResolveAll(text));
        configData = read is { timeServersList: not null, invalidHttpCodes: not null } ? read : QNInternetConfigData.GetDefaultData();
    }

    /// <summary>Calls back once: with Unix milliseconds, or with 0 if no server answered.</summary>
    public static void GetCurrentTimeMillisFromServer(Action<long> callback) =>
        Instance.StartRoutine(TimeServers.GetCurrentMillis(Instance.configData, (time, _) => callback(time)));

    public static long CurrentTimeMillis => QNTimer.Instance.CurrentMilliSeconds;
    /// <summary>Whether the watch is switched on.</summary>
    public static bool IsInitialized => Monitor.IsOn;
    public static bool IsInternetMonitoringInProgress => Monitor.IsThreadRunning;
    internal static QNInternetThread Monitor => Instance.Node.GetOrAdd<QNInternetThread>();
    /// <summary>Whether there is a connection. While it is not monitored, the operating system's answer counts.</summary>
    public static bool IsInternetConnected => Util.IsNetworkAvailable && Monitor.IsInternetConnected;
    /// <summary>The last time received: 0 before any, -1 after monitoring was stopped.</summary>
    public static long CurrentRealTimeMillis => Monitor.CurrentMillis;
    public static void InitializeInternetMonitoring() => Monitor.Switch(true);
    public static void TerminateInternetMonitoring() => Monitor.Switch(false);
    public void StartInternetMonitoringThread() => Monitor.StartInternetMonitorThread();
    public void StopInternetMonitoringThread() => Monitor.StopInternetMonitorThread();

    /// <summary>Ends at once, with true: the watch needs no thread to come up.</summary>
    public static Task<bool> Initialize()
    {
        InitializeInternetMonitoring();
        return Task.FromResult(true);
    }
}

/// <summary>Polls the time servers, so that the game knows whether there is a connection: ever more seldom while they answer, and soon again after a failure (the reverse of exponential backoff).</summary>
sealed class QNInternetThread : Component
{
    const int Growth = 1000;

    Routine? _loop;
    int updateTimeIncrement;

    public long CurrentMillis { get; private set; }
    public bool IsInternetConnected { get; private set; } = true;
    public bool IsThreadRunning => _loop is { Done: false };

    /// <summary>Whether the watch is switched on; it rests while the player is away.</summary>
    public bool IsOn { get; private set; }

    public void Switch(bool isOn)
    {
        IsOn = isOn;
        if (isOn)
            StartInternetMonitorThread();
        else
            StopInternetMonitorThread();
    }

    public void StartInternetMonitorThread()
    {
        if (IsOn && !IsThreadRunning)
            _loop = Run(Watch());
    }

    public void StopInternetMonitorThread()
    {
        if (_loop == null)
            return;

        _loop.Stop();
        CurrentMillis = -1;
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            StopInternetMonitorThread();
        else
            StartInternetMonitorThread();
    }

    IEnumerable<Wait> Watch()
    {
        QNInternetConfigData configData = QNInternet.Instance.configData;
        int interval = configData.updateIntervalInMillisIfNotReachable;
        while (true)
        {
            foreach (Wait wait in TimeServers.GetCurrentMillis(configData, Take))
                yield return wait;
            yield return Wait.RealSeconds(interval / 1000f);
        }

        void Take(long time, int status)
        {
            CurrentMillis = time;
            IsInternetConnected = configData.IsHttpCodeValid(status);
            if (time > 0)
            {
                interval += updateTimeIncrement;
                updateTimeIncrement = interval > configData.maxUpdateIntervalInMillis ? 0 : Growth;
                QNTimer.Instance.SetServerTimeInMillis(time);
            }
            else
                (interval, updateTimeIncrement) = (configData.updateIntervalInMillisIfNotReachable, 0);
        }
    }
}

/// <summary>Switches the watch over the connection.</summary>
public static class QNInternetConnection
{
    public static bool IsInternetConnected => QNInternet.IsInternetConnected;

    public static void StartInternetMonitoring() => QNInternet.InitializeInternetMonitoring();
    public static void StopInternetMonitoring() => QNInternet.TerminateInternetMonitoring();

    /// <summary>Stops watching the connection until it is resumed.</summary>
    public static void PauseInternetMonitoring() => QNInternet.Instance.StopInternetMonitoringThread();
    public static void ResumeInternetMonitoring() => StartInternetMonitoring();
}

/// <summary>The time servers, and how often to ask them. "qn_internet_check_config.json" can override all values.</summary>
public sealed class QNInternetConfigData
{
    public const string fileName = "qn_internet_check_config.json";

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

    public bool IsHttpCodeValid(int code) => !invalidHttpCodes.Contains(code);
    public string? GetFirstServer => timeServersList.FirstOrDefault();
    public static int MAX_RETRY_TO_BLACK_LIST => 1000;
}
