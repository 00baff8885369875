namespace Clankdown.Online;

/// <summary>Polls the time servers, so that the game knows whether there is a connection: ever more seldom while they answer, and soon again after a failure (the reverse of exponential backoff).</summary>
sealed class QNInternetThread(QNInternetConfigData configData)
{
    const int Growth = 1000;

    Routine? _loop;
    int updateTimeIncrement;

    public long CurrentMillis { get; private set; }
    public bool IsInternetConnected { get; private set; } = true;
    public bool IsThreadRunning => _loop is { Done: false };

    public void StartInternetMonitorThread(QNInternet host)
    {
        if (!IsThreadRunning)
            _loop = host.StartRoutine(Watch());
    }

    public void StopInternetMonitorThread()
    {
        _loop?.Stop();
        CurrentMillis = -1;
    }

    IEnumerable<Wait> Watch()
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
