namespace Clankdown.Compatibility;

/// <summary>
/// A clock that is set by a server and then runs by itself, against clock tampering: changing the machine's date does not move it.
/// Before it is set, it shows the machine's time.
/// </summary>
public class Timer
{
    const long Tolerance = 10000;

    /// <summary>The year 9000: anything later is an error of the services.</summary>
    internal const long Latest = 221_845_392_000_000;

    internal long? since;
    internal long initialServerTime;

    /// <summary>The time in Unix milliseconds, like all times here.</summary>
    public long CurrentMilliSeconds => since is { } start
        ? initialServerTime + (long)Clock.Wall.GetElapsedTime(start).TotalMilliseconds
        : Util.GetMilliSeconds(Clock.Wall.GetUtcNow().UtcDateTime);

    public DateTime CurrentDateTime => DateTime.UnixEpoch.AddMilliseconds(CurrentMilliSeconds);

    public bool IsInitialized => since != null;

    public void StartStopwatch(long serverTime)
    {
        initialServerTime = serverTime;
        since = Clock.Wall.GetTimestamp();
    }

    /// <summary>Whether the clock is wrong. Small differences come from the network's latency and are ignored.</summary>
    public bool ShouldUpdate(long serverTime) => !IsInitialized || serverTime >= 1 && Math.Abs(serverTime - CurrentMilliSeconds) > Tolerance;

    public void SetServerTimeInMillis(long time, bool shouldForceUpdate = false)
    {
        if (time <= Latest && (shouldForceUpdate || ShouldUpdate(time)))
            StartStopwatch(time);
    }
}
