using System.Collections.Concurrent;

namespace Clankdown.Engine;

/// <summary>What all parts of a running game share.</summary>
public sealed partial class App
{
    static readonly AsyncLocal<App?> Mine = new();      // also set in tasks that the game starts: they may only post
    [ThreadStatic] static App? _current;                // only set in the thread that steps the game

    readonly Dictionary<Type, object> _state = [];
    readonly ConcurrentQueue<Action> _posted = [];

    /// <summary>The game that this thread is stepping.</summary>
    public static App Current =>
        _current ?? throw new InvalidOperationException("Only the thread that steps the game may touch it: hand the result over with App.Post.");

    /// <summary>The game to which this thread or task belongs, for code that may run anywhere.</summary>
    internal static App? Near => Mine.Value ?? _current;

    /// <summary>The service locator, in place of dependency injection: the game's only T, made on first use and disposed with the game.</summary>
    public static T State<T>() where T : class, new()
    {
        Dictionary<Type, object> state = Current._state;
        if (state.TryGetValue(typeof(T), out object? known))
            return (T)known;

        T made = new();
        state.TryAdd(typeof(T), made);      // its constructor may have asked for it, too
        return (T)state[typeof(T)];
    }

    /// <summary>Lets the next use make a new one.</summary>
    public static void Forget<T>() where T : class => Current._state.Remove(typeof(T));

    /// <summary>Runs an action at the start of the next step: the only way from other threads and tasks into the game.</summary>
    public static void Post(Action action) => (Near ?? throw new InvalidOperationException("This thread belongs to no game."))._posted.Enqueue(action);

    /// <summary>Runs a part of the game. If it fails, that is reported, and the rest goes on.</summary>
    internal static void Try(Action call, Node? where = null)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            Log.Failure(where, e);
        }
    }

    /// <summary>Runs what was posted, in order. What is posted meanwhile waits for the next step.</summary>
    void RunPosted()
    {
        for (int left = _posted.Count; left > 0 && _posted.TryDequeue(out Action? action); left--)
            Try(action);
    }

    void MakeCurrent()
    {
        _current = this;
        if (Mine.Value != this)
            Mine.Value = this;
    }
}
