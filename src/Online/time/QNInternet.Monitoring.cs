namespace Clankdown.Online;

/// <content>The watch over the connection. Nobody in the game switches it on.</content>
public sealed partial class QNInternet
{
    bool isInternetMonitoringInitialized;
    QNInternetThread? currentInternetCheckThread;

    /// <summary>Whether the watch is switched on.</summary>
    public static bool IsInitialized => Instance.isInternetMonitoringInitialized;

    public static bool IsInternetMonitoringInProgress => Instance.currentInternetCheckThread?.IsThreadRunning == true;

    /// <summary>Whether there is a connection. While nobody monitors it, the machine's own answer counts.</summary>
    public static bool IsInternetConnected => Util.IsNetworkAvailable && Instance.currentInternetCheckThread?.IsInternetConnected != false;

    /// <summary>The last time heard: 0 before any, -1 after the watch was stopped.</summary>
    public static long CurrentRealTimeMillis => Instance.currentInternetCheckThread?.CurrentMillis ?? 0;

    public static void InitializeInternetMonitoring()
    {
        Instance.isInternetMonitoringInitialized = true;
        Instance.StartInternetMonitoringThread();
    }

    /// <summary>Ends at once, with true: the watch needs no thread to come up.</summary>
    public static Task<bool> Initialize()
    {
        InitializeInternetMonitoring();
        return Task.FromResult(true);
    }

    public static void TerminateInternetMonitoring()
    {
        Instance.isInternetMonitoringInitialized = false;
        Instance.StopInternetMonitoringThread();
    }

    public void StartInternetMonitoringThread()
    {
        if (isInternetMonitoringInitialized)
            (currentInternetCheckThread ??= new(configData)).StartInternetMonitorThread(this);
    }

    public void StopInternetMonitoringThread() => currentInternetCheckThread?.StopInternetMonitorThread();

    protected override void OnPause(bool paused) => QNEngineMainThreadHelper.DuringPause<QNInternet>(() =>
    {
        if (paused)
            StopInternetMonitoringThread();
        else
            StartInternetMonitoringThread();
    });
}
