namespace Clankdown.Compatibility;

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
