using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Skeletal animation: plays animation clips on the skeleton below its node, one at a time, with a crossfade from the one before.</summary>
public sealed class ClipPlayer : Component
{
    readonly record struct Shown(Node? Node, Bone Bone, bool IsSet);

    readonly Playback _playback = App.State<Playback>();
    readonly Dictionary<string, (Clip Clip, float Speed)> _clips = [];
    readonly List<ClipRun> _runs = [];      // the oldest first; only the last one raises events
    readonly List<Shown> _shown = [];
    Pose? _pose;
    bool _opens = true;                     // nothing has been played since it was enabled

    /// <summary>The clip that starts by itself whenever the player is enabled.</summary>
    public string? Opening { get; set; }

    /// <summary>The node whose movement over the ground becomes <see cref="RootStep"/>, the root motion.</summary>
    public Node? Pelvis { get; set; }

    /// <summary>Whether the pelvis stays above the model's origin and only moves up and down.</summary>
    public bool RootMotion { get; set; } = true;

    /// <summary>Root motion: the movement over the ground in this step, in the model's space.</summary>
    public Vector3 RootStep { get; private set; }

    /// <summary>The clip that was started last, even after its end.</summary>
    public ClipRun? Current => _runs.Count > 0 ? _runs[^1] : null;

    /// <summary>All clips that were added.</summary>
    public IEnumerable<Clip> Clips => _clips.Values.Select(known => known.Clip);

    public Clip? this[string name] => _clips.TryGetValue(name, out var known) ? known.Clip : null;

    public void Add(Clip clip, float speed = 1) => _clips[clip.Name] = (clip, speed);

    public bool Drop(string name) => _clips.Remove(name);

    public bool IsPlaying(string name) => Current is { IsPlaying: true } run && run.Clip.Name == name;

    /// <summary>Starts a clip from its beginning, even if it is playing already; null if it was never added.</summary>
    public ClipRun? Play(string name, float fade = 0, float from = 0)
    {
        if (!_clips.TryGetValue(name, out var known))
            return null;

        _opens = false;
        if (Current is { } last)
            last.IsPlaying = false;
        if (fade <= 0)
            _runs.Clear();
        ClipRun run = new(known.Clip, known.Speed, Math.Clamp(from, 0, known.Clip.Length), fade);
        _runs.Add(run);
        return run;
    }

    /// <summary>Stops all movement where it is.</summary>
    public void Stop()
    {
        foreach (ClipRun run in _runs)
            run.IsPlaying = run.Moves = false;
    }

    protected internal override void OnCreate() => _playback.Add(this);

    protected internal override void OnDestroy() => _playback.Drop(this);

    protected internal override void OnDisable() => _opens = true;

    internal void Advance()
    {
        RootStep = Vector3.Zero;
        if (!Active)
            return;

        if (_opens && Opening != null)
            Play(Opening);
        if (_runs is [{ Moves: false, Weight: >= 1, HasBegun: true }])
            return;                         // the only clip has ended, and its last pose is shown already

        _pose ??= new(Node);
        for (int i = 0; i < _runs.Count; i++)
            Step(_runs[i], isFirst: i == 0, leads: i == _runs.Count - 1);
        while (_runs.Count > 1 && Current!.Weight >= 1)
            _runs.RemoveAt(0);
        Show();
        RootStep = Pelvis != null && RootMotion ? RootStep with { Y = 0 } : Vector3.Zero;
    }

    void Step(ClipRun run, bool isFirst, bool leads)
    {
        Vector3 way = Vector3.Zero;
        if (run.Moves)
            way = Move(run, _playback.Seconds * run.Speed, raisesEvents: leads);
        else
            RootAt(run, run.At);
        run.HasBegun = true;
        run.Faded += _playback.Seconds;
        float weight = isFirst ? 1 : run.Weight;
        RootStep = Vector3.Lerp(RootStep, way, weight);

        for (int i = 0; i < _pose!.Count; i++)
            if (_pose.IsMoved(i))
                Mix(i, _pose.At(i), weight);
    }

    /// <summary>Moves a run on, and back to the start if it loops. Returns how far the pelvis went.</summary>
    Vector3 Move(ClipRun run, double step, bool raisesEvents)
    {
        Clip clip = run.Clip;
        double from = run.At, to = Math.Max(0, from + step);
        Vector3 start = run.Root ?? RootAt(run, from);
        if (raisesEvents)
            _playback.Pass(this, clip, from, Math.Min(to, clip.Length), withStart: !run.HasBegun);
        if ((float)to < clip.Length)
        {
            run.At = to;
            return RootAt(run, to) - start;
        }
        Vector3 way = RootAt(run, clip.Length) - start;
        if (!clip.Loops || clip.Length <= 0)
        {
            run.At = clip.Length;
            run.IsPlaying = run.Moves = false;
            return way;
        }
        run.At = Math.Max(0, to - clip.Length) % clip.Length;
        if (raisesEvents)
            _playback.Pass(this, clip, 0, run.At, withStart: true);
        way -= RootAt(run, 0);
        return way + RootAt(run, run.At);
    }

    /// <summary>Where the pelvis is at a time. The pose of that time stays in <see cref="_pose"/>.</summary>
    Vector3 RootAt(ClipRun run, double time)
    {
        run.Clip.Sample(_pose!, (float)time);
        Vector3 root = Pelvis == null ? Vector3.Zero : _pose![Pelvis.Name].Position;
        run.Root = root;
        return root;
    }

    void Mix(int number, Bone bone, float weight)
    {
        while (_shown.Count <= number)
            _shown.Add(default);
        Shown shown = _shown[number];
        if (shown.IsSet)
            bone = Bone.Mix(shown.Bone, bone, weight);
        _shown[number] = new(shown.Node, bone, true);
    }

    void Show()
    {
        for (int i = 0; i < _shown.Count; i++)
        {
            var (node, bone, isSet) = _shown[i];
            if (!isSet)
                continue;
            if (node is not { Alive: true })
            {
                node = Node.At(_pose!.Path(i));
                _shown[i] = new(node, bone, true);
            }
            if (node == null)
                continue;
            node.Position = node == Pelvis && RootMotion ? bone.Position with { X = 0, Z = 0 } : bone.Position;
            node.Rotation = bone.Rotation;
            node.Scale = bone.Scale;
        }
    }
}
