namespace Clankdown.Compatibility;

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
