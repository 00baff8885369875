namespace Clankdown.Online;

/// <content>Monitors the connection. Nothing in the game switches it on.</content>
public sealed partial class QNInternet
{
    internal bool isInternetMonitoringInitialized;
    internal QNInternetThread? currentInternetCheckThread;

    /// <summary>Whether there is a connection. While it is not monitored, the operating system's answer counts.</summary>
    public static bool IsInternetConnected => Util.IsNetworkAvailable && Instance.currentInternetCheckThread?.IsInternetConnected != false;

    /// <summary>The last time received: 0 before any, -1 after monitoring was stopped.</summary>
    public static long CurrentRealTimeMillis => Instance.currentInternetCheckThread?.CurrentMillis ?? 0;

    public static void InitializeInternetMonitoring()
    {
        Instance.isInternetMonitoringInitialized = true;
        Instance.StartInternetMonitoringThread();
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
