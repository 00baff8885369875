using System.Numerics;

namespace Clankdown.Engine;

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
