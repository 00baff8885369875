using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>A trusted clock for scripts; the game itself goes by <see cref="ServerTimer"/>. It stops while the player is away, and then asks the server for the time again.</summary>
public sealed class QNTimer : Timer
{
    const int Attempts = 3;
    const int SecondsOfAttempt = 5;

    sealed class Listeners
    {
        public Action<bool, long>? Pause;
    }

    Action<long>? callbackForRefreshCurrentTimeRequest;

    /// <summary>Asks for the time when it is first used.</summary>
    public static QNTimer Instance => Single<QNTimer>.It ??= Start();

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
            this.RefreshCurrentTimeFromServer(Take, Attempts, SecondsOfAttempt);
    }

    static QNTimer Start()
    {
        QNTimer timer = new();
        PluginsManager.OnApplicationPaused = timer.OnApplicationPaused + PluginsManager.OnApplicationPaused;       // first, because the others ask it for the time
        timer.Initialize();
        return timer;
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

    void OnApplicationPaused(bool paused) => QNEngineMainThreadHelper.DuringPause<QNTimer>(() =>
    {
        OnTimerPause?.Invoke(paused, CurrentMilliSeconds);
        if (paused)
            this.StopStopwatch();
        else
            RefreshCurrentTimeFromServer();
    });
}
