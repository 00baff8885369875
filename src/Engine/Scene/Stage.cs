using System.Runtime.CompilerServices;

namespace Clankdown.Engine;

/// <summary>
/// What all parts of a running game share: nodes, clocks, random numbers, and one instance of whatever else they need.
/// They ask the stage and know nothing of the <see cref="App"/> that advances it.
/// </summary>
public abstract class Stage
{
    static readonly AsyncLocal<Stage?> Mine = new();    // also set in tasks that the game starts: they may only post
    [ThreadStatic] static Stage? _current;              // only set in the thread that steps the game

    object?[] _state = new object?[256];

    private protected Stage(IHost host, int seed)
    {
        Host = host;
        (Seed, Random) = (seed, new Random(seed));
        Wall = new SteppedTime(Real);
        Top = new Node(this);
        Waits = new Waits(this);
        MakeCurrent();
    }

    /// <summary>The stage of the game that this thread is stepping.</summary>
    public static Stage Current =>
        _current ?? throw new InvalidOperationException("Only the thread that steps the game may touch it: hand the result over with App.Post.");

    public IHost Host { get; }

    /// <summary>The root of all scenes.</summary>
    public Node Top { get; }

    /// <summary>The random seed. The game is deterministic: the same seed and the same input play the same game again.</summary>
    public int Seed { get; }

    /// <summary>Random numbers for the rules. Drawing has its own.</summary>
    public Random Random { get; }

    internal Clock Game { get; } = new();
    internal Clock Real { get; } = new();
    internal TimeProvider Wall { get; set; }
    internal long Steps { get; private protected set; }
    internal Births Births { get; } = new();
    internal HookTable Hooks { get; } = new();
    internal Schedule Schedule { get; } = new();
    internal Waits Waits { get; }
    private protected Mailbox Mailbox { get; } = new();

    /// <summary>The stage of the game to which this thread or task belongs, for code that may run anywhere.</summary>
    internal static Stage? Near => Mine.Value ?? _current;

    /// <summary>The service locator, in place of dependency injection: the game's only T, made on first use and disposed with the game.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static T State<T>() where T : class, new()
    {
        object?[] state = Current._state;
        int place = StatePlace<T>.Number;
        return place < state.Length && state[place] is T found ? found : Current.Make<T>();
    }

    /// <summary>The same, but null if nobody has asked for it yet.</summary>
    public static T? Existing<T>() where T : class => Current._state.ElementAtOrDefault(StatePlace<T>.Number) as T;

    /// <summary>Lets the next use make a new one.</summary>
    public static void Forget<T>() where T : class
    {
        if (StatePlace<T>.Number < Current._state.Length)
            Current._state[StatePlace<T>.Number] = null;
    }

    /// <summary>Runs an action at the start of the next step. Can be called from any thread or task that the game started.</summary>
    public static void Post(Action action) =>
        (Near ?? throw new InvalidOperationException("This thread belongs to no game.")).Mailbox.Post(action);

    /// <summary>Instantiates the template at this path; null if there is none.</summary>
    internal abstract Node? Make(string template);

    /// <summary>Calls the game's own code. An exception in it is reported with its node's path, and stops nothing else.</summary>
    internal void Try<T, TMore>(Node? where, T given, TMore more, Action<T, TMore> call)
    {
        try
        {
            call(given, more);
        }
        catch (Exception e)
        {
            Report(where, e);
        }
    }

    internal void Try(Action call, Node? where = null) => Try(where, call, 0, static (call, _) => call());

    internal void Report(Node? where, Exception e)
    {
        string place = where == null ? "" : $"{where}: ";
        if (RecipeError.Of(e) is { } mistake)
            Host.Log(LogLevel.Error, place + mistake.Message);
        else
            Host.Report(place, e);
    }

    private protected void MakeCurrent()
    {
        _current = this;
        if (Mine.Value != this)
            Mine.Value = this;
    }

    /// <summary>Ends the game: disposes what it has kept open, and releases this thread.</summary>
    private protected void Leave()
    {
        foreach (object? kept in _state)
            (kept as IDisposable)?.Dispose();
        Mine.Value = _current = null;
    }

    T Make<T>() where T : class, new()
    {
        int place = StatePlace<T>.Number;
        if (place >= _state.Length)
            Array.Resize(ref _state, place * 2);
        T made = new();
        return (T)(_state[place] ??= made);
    }
}
