namespace Clankdown.Engine;

/// <summary>Behaviour on a node.</summary>
public abstract class Component
{
    App _app = null!;
    bool _created, _on;
    internal bool Started, Removed;
    internal long Age;

    public Node Node { get; private set; } = null!;
    public bool Enabled { get; set { if (field == value) return; field = value; if (_created) Refresh(); } } = true;
    public bool Active => Enabled && !Removed && Node.Active;
    public bool Alive => !Removed && Node.Alive;
    sealed class Box<T> { public T? It; }
    public static T One<T>(string name, string? template = null, bool survives = false) where T : Component, new()
    {
        Box<T> box = App.State<Box<T>>();
        if (box.It is { Alive: true } it) return it;
        Node node = Node.Named(name) ?? (template == null ? null : Content.Make(template)) ?? new Node(name);
        node.Name = name;
        if (survives) node.Survives = true;
        return box.It = node.Get<T>() ?? node.Add<T>();
    }

    protected internal virtual int Order => 0;
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnStep() { }
    protected internal virtual void OnLateStep() { }
    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }

    protected void After(float seconds, Action call) => _app.Schedule.Add(this, new Wait(Clock.Game, seconds), call, null);
    protected void Cancel(Action call) => _app.Schedule.Cancel(this, call);
    protected Routine Run(IEnumerable<Wait> steps) => _app.Schedule.Start(this, steps);

    internal void Attach(App app, Node node) { _app = app; Node = node; Age = app.Schedule.NextAge++; app.Schedule.All.Add(this); }
    internal void Create() { if (_created || Removed) return; _created = true; _app.Try(OnCreate); }
    internal void Refresh()
    {
        if (!_created || _on == Active) return;
        _on = !_on;
        _app.Try(_on ? OnEnable : OnDisable);
    }
    public void Remove()
    {
        if (Removed) return;
        Removed = true;
        Refresh();
        _app.Schedule.Forget(this);
        if (_created) _app.Try(OnDestroy);
    }
}
