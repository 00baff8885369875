namespace Clankdown.Engine;

/// <summary>
/// Behaviour on a node. This is no entity component system (ECS): a component has its own data and code. All hooks run on the thread that steps
/// the game.
/// Error handling: an exception in one is logged and stops no other component.
/// </summary>
public abstract class Component
{
    App _app = null!;
    Hearing? _hearing;
    bool _created;
    bool _wasActive;        // when it was last told
    bool _waited;           // it has had delayed calls or coroutines

    /// <summary>Increases with each new component; with <see cref="Order"/> it decides who steps first.</summary>
    internal long Age { get; private set; }
    internal int Rank { get; private set; }
    internal Hooks Hooks { get; private set; }
    internal bool Started { get; set; }

    /// <summary>Whether the component has started, or has no start hook.</summary>
    internal bool IsReady => Started || Hooks == Hooks.None;

    internal bool Removed { get; private set; }

    public Node Node { get; private set; } = null!;

    public bool Enabled
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = true;

    /// <summary>Whether the component is enabled, on an active node.</summary>
    public bool Active => Enabled && !Removed && Node.Active;

    /// <summary>False once it is removed or its node destroyed. Test a reference that you have kept by "is { Alive: true }".</summary>
    public bool Alive => !Removed && Node.Alive;

    /// <summary>Components with a lower number step first; among equals the older ones do.</summary>
    protected internal virtual int Order => 0;

    /// <summary>Called once when the component is added or its template is built, even on a node that is off. The place to prepare its widgets.</summary>
    protected internal virtual void OnCreate() { }

    /// <summary>Called whenever <see cref="Active"/> becomes true.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Called once, in the first step in which the component is active.</summary>
    protected internal virtual void OnStart() { }

    protected internal virtual void OnStep() { }

    /// <summary>The late step: called after all steps, delayed calls, routines and clips of this step.</summary>
    protected internal virtual void OnLateStep() { }

    /// <summary>Called whenever <see cref="Active"/> becomes false, also before it is destroyed.</summary>
    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>The player has left the window or returned to it; also called once with false after launch.</summary>
    protected internal virtual void OnPause(bool paused) { }

    /// <summary>Calls a method after this much game time, in the next step at the earliest; 0 waits for one step, even in a pause.</summary>
    protected void After(float seconds, Action call)
    {
        if (Removed)
            return;

        _waited = true;
        _app.Waits.Add(this, Wait.For(_app.Game, seconds), call);
    }

    /// <summary>Cancels all delayed calls of this method.</summary>
    protected void Cancel(Action call) => _app.Waits.Cancel(this, call);

    /// <summary>Starts a coroutine. It runs at once up to its first wait, and ends with this component.</summary>
    protected Routine Run(IEnumerable<Wait> steps)
    {
        _waited = true;
        return _app.Waits.Start(this, steps);
    }

    /// <summary>Listens to a signal until the component is disabled. Belongs in <see cref="OnEnable"/>: <c>Hear(Wallet.Earned, ShowBalance)</c>.</summary>
    protected void Hear<T>(SignalBase<T> signal, T listener) where T : Delegate => (_hearing ??= new()).Add(signal, listener);

    public void Remove()
    {
        if (Removed)
            return;

        Removed = true;
        Refresh();
        if (_waited)
            _app.Waits.Forget(this);
        if (_created)
            Tell(static c => c.OnDestroy());
        Node.Forget(this);
        _app.Schedule.Forget();
    }

    /// <summary>
    /// Finds the component behind a static Instance: the living one, else the one on the active node of this name, else a new one, from the template if given.
    /// It survives changes of scene.
    /// </summary>
    public static T One<T>(string name, string? template = null) where T : Component, new()
    {
        WeakReference<T> kept = App.State<Kept<T>>().One;
        if (kept.TryGetTarget(out T? known) && known.Alive)
            return known;

        Node node = Node.Named(name) ?? (template == null ? null : Content.Make(template)) ?? new Node();
        node.Name = name;
        node.Survives = true;
        known = node.GetOrAdd<T>();
        kept.SetTarget(known);
        return known;
    }

    sealed class Kept<T> where T : class
    {
        public readonly WeakReference<T> One = new(null!);      // a strong one would keep the scene in memory after its end
    }

    internal void Join(App app, Node node)
    {
        _app = app;
        Node = node;
        Hooks = app.Hooks.Of(this);
        Rank = Order;
        Age = app.Schedule.Add(this);
    }

    internal void Create()
    {
        if (_created || Removed)
            return;

        _created = true;
        Tell(static c => c.OnCreate());
    }

    /// <summary>Tells the component that it has become active or inactive.</summary>
    internal void Refresh()
    {
        if (!_created || _wasActive == Active)
            return;

        _wasActive = !_wasActive;
        if (_wasActive)
        {
            if (!Started && Hooks != Hooks.None)
                _app.Schedule.Expect(this);
            Tell(static c => c.OnEnable());
        }
        else
        {
            _hearing?.End();
            Tell(static c => c.OnDisable());
        }
    }

    /// <summary>Calls this component. If it fails, that is reported, and the rest goes on.</summary>
    internal void Tell(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Failure(Node, e);
        }
    }
}
