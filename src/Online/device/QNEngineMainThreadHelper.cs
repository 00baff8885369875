namespace Clankdown.Online;

/// <summary>Brings results of other threads into the game. Every action runs, in the order they were queued, whatever happens in the others.</summary>
public static class QNEngineMainThreadHelper
{
    sealed class Listeners
    {
        public Action<string>? PauseStart, PauseEnd;
        public Action<bool>? Paused;
    }

    /// <summary>Hears the name of each part of the live services before it deals with a pause or its end.</summary>
    public static ref Action<string>? OnApplicationPauseStart => ref App.State<Listeners>().PauseStart;

    public static ref Action<bool>? OnApplicationPaused => ref App.State<Listeners>().Paused;

    /// <summary>Hears the same name once that service has dealt with it.</summary>
    public static ref Action<string>? OnApplicationPauseEnd => ref App.State<Listeners>().PauseEnd;

    /// <summary>From any thread: runs in the next step. What an action queues waits another.</summary>
    public static void ExecuteActionOnMainThread(Action action) => App.Post(action);

    internal static void DuringPause<T>(Action work)
    {
        OnApplicationPauseStart?.Invoke(typeof(T).FullName!);
        work();
        OnApplicationPauseEnd?.Invoke(typeof(T).FullName!);
    }
}
