using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Plays animation clips, one at a time, with a crossfade from the one before.</summary>
public sealed class ClipPlayer : Component
{
    readonly Playback _playback = App.State<Playback>();
    readonly Dictionary<string, (Clip Clip, float Speed)> _clips = [];
    readonly List<ClipRun> _runs = [];      // the oldest first; only the last one raises events
    bool _opens = true;                     // nothing has been played since it was enabled

    /// <summary>The clip that starts by itself whenever the player is enabled.</summary>
    public string? Opening { get; set; }

    /// <summary>The node that the clips move, and whose movement over the ground becomes <see cref="RootStep"/>. Null: they move the player's own node.</summary>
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

    public void Drop(string name) => _clips.Remove(name);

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
        if (_runs is [] or [{ Moves: false, Weight: >= 1, HasBegun: true }])
            return;                         // the only clip has ended, and its last pose is shown already

        Pose shown = default;
        for (int i = 0; i < _runs.Count; i++)
        {
            ClipRun run = _runs[i];
            Vector3 way = run.Moves ? Move(run, raisesEvents: run == Current) : Vector3.Zero;
            run.HasBegun = true;
            run.Faded += _playback.Seconds;
            float weight = i == 0 ? 1 : run.Weight;
            RootStep = Vector3.Lerp(RootStep, way, weight);
            shown = Pose.Mix(shown, run.Clip.At(run.Time), weight);
        }
        while (_runs.Count > 1 && Current!.Weight >= 1)
            _runs.RemoveAt(0);
        Show(shown);
    }

    /// <summary>Moves a run on, and back to the start if it loops. Returns how far its node went.</summary>
    Vector3 Move(ClipRun run, bool raisesEvents)
    {
        Clip clip = run.Clip;
        double from = run.At, to = Math.Max(0, from + _playback.Seconds * run.Speed);
        if (raisesEvents)
            _playback.Pass(this, clip, from, Math.Min(to, clip.Length), withStart: !run.HasBegun);
        if ((float)to < clip.Length)
        {
            run.At = to;
            return Way(clip, from, to);
        }
        Vector3 way = Way(clip, from, clip.Length);
        if (!clip.Loops || clip.Length <= 0)
        {
            run.At = clip.Length;
            run.IsPlaying = run.Moves = false;
            return way;
        }
        run.At = Math.Max(0, to - clip.Length) % clip.Length;
        if (raisesEvents)
            _playback.Pass(this, clip, 0, run.At, withStart: true);
        return way + Way(clip, 0, run.At);
    }

    static Vector3 Way(Clip clip, double from, double to) => clip.At((float)to).Position - clip.At((float)from).Position;

    void Show(Pose pose)
    {
        bool hasRootMotion = Pelvis != null && RootMotion;
        RootStep = hasRootMotion ? RootStep with { Y = 0 } : Vector3.Zero;
        Node moved = Pelvis ?? Node;
        moved.Position = hasRootMotion ? pose.Position with { X = 0, Z = 0 } : pose.Position;
        moved.Rotation = pose.Rotation;
        moved.Scale = pose.Scale;
    }
}
