namespace Clankdown.Online;

/// <summary>
/// A clock that is set by a server and then runs by itself, against clock tampering: changing the machine's date does not move it.
/// Before it is set, it shows the machine's time.
/// </summary>
public class Timer
{
    const long Tolerance = 10000;

    long? _since;
    internal long initialServerTime;

    /// <summary>The time in Unix milliseconds, like all times here.</summary>
    public long CurrentMilliSeconds => _since is { } since
        ? initialServerTime + (long)Clock.Wall.GetElapsedTime(since).TotalMilliseconds
        : Util.GetMilliSeconds(Clock.Wall.GetUtcNow().UtcDateTime);

    public DateTime CurrentDateTime => DateTime.UnixEpoch.AddMilliseconds(CurrentMilliSeconds);

    public bool IsInitialized => _since != null;

    public void StartStopwatch(long serverTime)
    {
        initialServerTime = serverTime;
        _since = Clock.Wall.GetTimestamp();
    }

    public void StopStopwatch() => _since = null;

    /// <summary>Whether the clock is wrong. Small differences come from the network's latency and are ignored.</summary>
    public bool ShouldUpdate(long serverTime) => !IsInitialized || serverTime >= 1 && Math.Abs(serverTime - CurrentMilliSeconds) > Tolerance;

    public void SetServerTimeInMillis(long time, bool shouldForceUpdate = false)
    {
        if (time <= TimerData.Latest && (shouldForceUpdate || ShouldUpdate(time)))
            StartStopwatch(time);
    }

    /// <summary>Asks the time servers, with retries, and calls back once: with the time, or with 0.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec) =>
        QNInternet.Instance.StartRoutine(RefreshTimeFromServer(callback, retryCount, timeoutInSec));

    IEnumerable<Wait> RefreshTimeFromServer(Action<long>? callback, int retryCount, int timeoutInSec)
    {
        long time = 0;
        bool isAnswered = false;
        for (; retryCount > 0 && time < 1; retryCount--)
        {
            isAnswered = false;
            double start = Clock.Real.Now;
            QNInternet.GetCurrentTimeMillisFromServer(answer =>
            {
                isAnswered = true;
                time = answer;                              // used even if it comes after the time-out
                if (answer > 0)
                    SetServerTimeInMillis(answer);
            });
            while (!isAnswered && Clock.Real.Since(start) < timeoutInSec)
                yield return Wait.Step;
            if (!isAnswered)
                Debug.Log("Timer: no time server has answered in time");
        }
        callback?.Invoke(time);
    }
}
