using System.Globalization;
using System.Numerics;
using System.Reflection;
namespace Clankdown.Engine;

public sealed record ClipEvent(string Name, float Time, string Text = "");

[AttributeUsage(AttributeTargets.Method)] public sealed class ClipEventAttribute : Attribute;

public readonly record struct Bone(Vector3 Position, Quaternion Rotation, Vector3 Scale);

/// <summary>Where the bones stand: as built until a clip writes them.</summary>
public sealed class Pose(Node? root = null)
{
    readonly Dictionary<string, Bone> _built = [];
    internal readonly Dictionary<string, Bone> Written = [];
    internal Bone Built(string path)
    {
        if (!_built.TryGetValue(path, out Bone b)) _built[path] = b = root?.Find(path) is { } n ? new(n.Position, n.Rotation, n.Scale) : new(default, Quaternion.Identity, Vector3.One);
        return b;
    }
    public Bone this[string path] { get => Written.TryGetValue(path, out Bone b) ? b : Built(path); set { Built(path); Written[path] = value; } }
}

/// <summary>A movement, shared by all who play it.</summary>
public abstract class Clip(string name, float length)
{
    readonly HashSet<string> _still = [];
    public string Name { get; } = name;
    public float Length { get; } = length;
    public bool Loops { get; set; }
    public List<ClipEvent> Events { get; } = [];
    public void KeepPosition(string path) => _still.Add(path);
    protected abstract void Write(Pose pose, float time);
    internal void Sample(Pose pose, float time)
    {
        pose.Written.Clear();
        Write(pose, time);
        foreach (string path in _still) if (pose.Written.ContainsKey(path)) pose[path] = pose[path] with { Position = pose.Built(path).Position };
    }
}

/// <summary>One playing of a clip.</summary>
public sealed class ClipRun(Clip clip, float from, float speed)
{
    internal double At = from;
    internal bool Fresh = true;
    internal double FadeAt;
    internal float Fade;
    public Clip Clip => clip;
    public float Length => clip.Length;
    public float Speed { get; set; } = speed;
    public float Time => (float)At;
    public bool IsPlaying { get; internal set; } = true;
    internal float Weight => Fade <= 0 ? 1 : Math.Min(1, (float)FadeAt / Fade);
}

public sealed class ClipPlayer : Component
{
    readonly Dictionary<string, (Clip Clip, float Speed)> _clips = [];
    readonly List<ClipRun> _runs = [];         // oldest first; the last one raises events
    readonly Dictionary<string, Bone> _mixed = [];
    Pose? _pose;
    Pose One => _pose ??= new(Node);

    public string? Opening { get; set; }
    public Node? Pelvis { get; set; }
    public bool RootMotion { get; set; } = true;
    public Vector3 RootStep { get; private set; }
    public ClipRun? Current => _runs.Count > 0 ? _runs[^1] : null;
    public Clip? this[string name] => _clips.TryGetValue(name, out var c) ? c.Clip : null;
    public void Add(Clip clip, float speed = 1) => _clips[clip.Name] = (clip, speed);
    public bool Drop(string name) => _clips.Remove(name);
    public bool IsPlaying(string name) => Current is { IsPlaying: true } r && r.Clip.Name == name;

    public ClipRun? Play(string name, float fade = 0, float from = 0)
    {
        if (!_clips.TryGetValue(name, out var c)) return null;
        _idle = false;
        foreach (ClipRun old in _runs) if (old != Current || fade <= 0) old.IsPlaying = false;
        if (Current is { } last) last.IsPlaying = false;
        if (fade <= 0) _runs.Clear();
        ClipRun run = new(c.Clip, from, c.Speed) { Fade = fade };
        _runs.Add(run);
        return run;
    }
    public void Stop() { foreach (ClipRun r in _runs) r.IsPlaying = false; }

    protected internal override void OnCreate() => App.Current.Players.Add(this);
    protected internal override void OnDestroy() => App.Current.Players.Remove(this);
    bool _idle = true;                          // nothing played since it was switched off
    protected internal override void OnDisable() => _idle = true;

    internal void Advance(double step)
    {
        RootStep = Vector3.Zero;
        if (!Active) return;
        if (_idle && Opening != null) Play(Opening);
        for (int i = 0; i < _runs.Count; i++)
        {
            ClipRun run = _runs[i];
            bool leads = i == _runs.Count - 1;
            Vector3 way = Vector3.Zero;
            if (run.IsPlaying || !leads && run.Time < run.Length)
            {
                double from = run.At, to = from + step * run.Speed;
                if (leads) Raise(run, from, Math.Min(to, run.Length), run.Fresh);
                if ((float)to < run.Length) { way = Root(run, to) - Root(run, from); run.At = to; }
                else if (!run.Clip.Loops) { way = Root(run, run.Length) - Root(run, from); run.At = run.Length; run.IsPlaying = false; }
                else
                {
                    way = Root(run, run.Length) - Root(run, from);
                    double over = Math.Max(0, to - run.Length);
                    if (leads) Raise(run, 0, over, true);
                    way += Root(run, over) - Root(run, 0);
                    run.At = over;
                }
                run.Fresh = false;
            }
            run.FadeAt += step;
            float w = run.Weight;
            RootStep = Vector3.Lerp(RootStep, way, i == 0 ? 1 : w);
            run.Clip.Sample(One, run.Time);
            foreach (var (path, b) in One.Written)
                _mixed[path] = _mixed.TryGetValue(path, out Bone a) && w < 1
                    ? new(Vector3.Lerp(a.Position, b.Position, w), Quaternion.Slerp(a.Rotation, b.Rotation, w), Vector3.Lerp(a.Scale, b.Scale, w)) : b;
        }
        while (_runs.Count > 1 && Current!.Weight >= 1) _runs.RemoveAt(0);
        foreach (var (path, b) in _mixed)
            if (Node.Find(path) is { } bone)
                (bone.Position, bone.Rotation, bone.Scale) = (bone == Pelvis && RootMotion ? b.Position with { X = 0, Z = 0 } : b.Position, b.Rotation, b.Scale);
        if (Pelvis == null || !RootMotion) RootStep = Vector3.Zero;
        RootStep = RootStep with { Y = 0 };
    }

    Vector3 Root(ClipRun run, double time)
    {
        if (Pelvis == null) return default;
        run.Clip.Sample(One, (float)time);
        return One[Pelvis.Name].Position;
    }

    void Raise(ClipRun run, double from, double to, bool first)
    {
        int start = App.Current.Events.Count;
        foreach (ClipEvent e in run.Clip.Events)
        {
            float at = Math.Min(e.Time, run.Length);
            if ((at > (float)from || first && at == (float)from) && at <= (float)to) App.Current.Events.Add((this, e));
        }
        var events = App.Current.Events;
        for (int i = start + 1; i < events.Count; i++)        // by time, then as added
            for (int j = i; j > start && events[j - 1].Event.Time > events[j].Event.Time; j--) (events[j - 1], events[j]) = (events[j], events[j - 1]);
    }
}

/// <summary>The closed table of operations that content may name.</summary>
public static class Handlers
{
    static readonly Dictionary<(Type, string), Action<Component, string>> Table = Collect();

    static Dictionary<(Type, string), Action<Component, string>> Collect()
    {
        Dictionary<(Type, string), Action<Component, string>> table = [];
        foreach (Type type in AppDomain.CurrentDomain.GetAssemblies().Where(a => a.GetReferencedAssemblies().Any(r => r.Name == "Clankdown.Engine")).SelectMany(a => a.GetTypes()).Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract))
            foreach (MethodInfo m in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).Where(m => m.IsDefined(typeof(ClipEventAttribute))))
                table[(type, m.Name)] = m.GetParameters() is [var p]
                    ? p.ParameterType == typeof(float) ? (c, s) => m.Invoke(c, [float.Parse(s, CultureInfo.InvariantCulture)]) : (c, s) => m.Invoke(c, [s])
                    : (c, _) => m.Invoke(c, null);
        return table;
    }

    internal static void Call(Node node, ClipEvent e)
    {
        bool found = false;
        foreach (Component c in node.Components.ToArray())
            if (c.Enabled && Table.TryGetValue((c.GetType(), e.Name), out var call)) { found = true; call(c, e.Text); }
        if (!found) App.Current.Host.Log(LogLevel.Warning, $"no handler {e.Name} on {node.Name}");
    }
}
