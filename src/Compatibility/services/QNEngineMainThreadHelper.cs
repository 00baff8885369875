namespace Clankdown.Compatibility;

/// <summary>A dispatcher: runs actions on the game's main thread. All of them run, in the order they were queued, even if one fails.</summary>
public static class QNEngineMainThreadHelper
{
    /// <summary>Called with the name of each service before it handles a pause or its end.</summary>
    public static ref Action<string>? OnApplicationPauseStart => ref PauseWatch.Listeners.Start;

    public static ref Action<bool>? OnApplicationPaused => ref PauseWatch.Listeners.Last;

    /// <summary>Called with the same name once that service has handled it.</summary>
    public static ref Action<string>? OnApplicationPauseEnd => ref PauseWatch.Listeners.End;

    /// <summary>Can be called from any thread: the action runs in the next step. What it queues itself runs one step later.</summary>
    public static void ExecuteActionOnMainThread(Action action) => App.Post(action);

    /// <summary>Handles a pause or its end for a service, and calls the listeners before and after it.</summary>
    internal static void DuringPause<T>(Action work)
    {
        OnApplicationPauseStart?.Invoke(typeof(T).FullName!);
        work();
        OnApplicationPauseEnd?.Invoke(typeof(T).FullName!);
    }
}
