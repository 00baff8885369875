namespace Clankdown.Online;

/// <summary>The game's trusted clock. It stops while the player is away, and then asks the server for the time again.</summary>
public sealed class QNTimer : Timer
{
    const int Attempts = 3;
    const int SecondsOfAttempt = 5;

    sealed class Listeners
    {
        public Action<bool, long>? Pause;
    }

    Action<long>? callbackForRefreshCurrentTimeRequest;

    public static QNTimer Instance => Single<QNTimer>.It ??= new();

    /// <summary>Called for each pause and its end, with the time at that moment.</summary>
    public static ref Action<bool, long>? OnTimerPause => ref App.State<Listeners>().Pause;

    public void Initialize()
    {
        if (!IsInitialized)
            RefreshCurrentTimeFromServer();
    }

    /// <summary>Asks the server for the time. Callers during a request share its answer.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback = null)
    {
        bool isAwaited = callbackForRefreshCurrentTimeRequest != null;
        callbackForRefreshCurrentTimeRequest += callback;
        if (!isAwaited)
            RefreshCurrentTimeFromServer(Take, Attempts, SecondsOfAttempt);
    }

    void Take(long time)
    {
        if (time > 0)
            SetServerTimeInMillis(time, shouldForceUpdate: true);
        if (callbackForRefreshCurrentTimeRequest is not { } callbacks)
            return;

        callbackForRefreshCurrentTimeRequest = null;
        foreach (Action<long> callback in Delegate.EnumerateInvocationList(callbacks))
            QNEngineMainThreadHelper.ExecuteActionOnMainThread(() => callback(time));
    }

    internal void OnApplicationPaused(bool paused) => QNEngineMainThreadHelper.DuringPause<QNTimer>(() =>
    {
        OnTimerPause?.Invoke(paused, CurrentMilliSeconds);
        if (paused)
            StopStopwatch();
        else
            RefreshCurrentTimeFromServer();
    });
}
