using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// A cutscene, played in an arena by the game's own robots. It begins as soon as the scene is visible, and any key ends it.
/// The screens of the menu are drawn over it, so those that would cover it are hidden until it ends.
/// </summary>
public sealed class Film : Component
{
    const string Set = "film";
    const float UsualAspect = 16 / 9f;
    const float TimeOut = 3;        // seconds until it begins even if the scene is not visible
    const float PageReturns = 0.4f;
    const float Settles = 6;        // seconds until the camera of an endless shot stops

    readonly Queue<Shot> _shots = [];
    readonly List<Node> _actors = [];
    readonly List<Panel> _pages = [];
    Camera _camera = null!;
    Shot _shot = null!;
    double _made, _cut;
    bool _runs;

    /// <summary>The hour by whose light the scene is shown; null: as usual.</summary>
    public static ref float? Hour => ref App.State<Light>().Hour;

    /// <summary>Whether a key skips only the current shot, not the whole cutscene.</summary>
    public bool SkipsOneShot { private get; set; }

    /// <summary>Called once, when the last shot is over or a key was pressed.</summary>
    public Action? Ended { get; set; }

    /// <summary>Builds the set. The cutscene begins with the next step.</summary>
    public static Film Make(string place)
    {
        Node set = new(Set);
        new Node("place", set).Add<Model>().Path = "arenas/" + place;
        return set.Add<Film>();
    }

    /// <summary>Adds a robot to a set. It stands on guard until it plays a clip.</summary>
    public static Node Stand(eRobotCardName robot, Vector3 at, Vector3 forward, Node set)
    {
        Node actor = new($"{robot}", set) { Position = at };
        actor.LookAt(at + forward);
        actor.Add<Model>().Path = $"{robot}";
        return actor;
    }

    public Node Cast(eRobotCardName robot, Vector3 at, Vector3 forward) => Cast(Stand(robot, at, forward, Node));

    public Node Cast(Node actor)
    {
        _actors.Add(actor);
        return actor;
    }

    /// <summary>Hides this page while the cutscene runs.</summary>
    public void Hide(Node page)
    {
        page.Get<TweenAlpha>()?.Enabled = false;        // it may still be fading in after the last cutscene
        Panel panel = page.GetOrAdd<Panel>();
        panel.Color = panel.Color with { W = 0 };
        _pages.Add(panel);
    }

    /// <summary>Shows these robots and hides all others.</summary>
    public void Show(params IEnumerable<Node> actors)
    {
        foreach (Node actor in _actors)
            actor.On = actors.Contains(actor);
    }

    /// <summary>Lets a robot play one of its clips, once.</summary>
    /// <param name="from">Where to begin, in seconds.</param>
    public static void Act(Node actor, string movement, float from = 0)
    {
        string clip = $"{actor.Name}_{movement}";
        if (Content.Load<Clip>("clips/" + clip) is not { } found)
            return;

        ClipPlayer player = actor.GetOrAdd<ClipPlayer>();
        player.Pelvis ??= new Node("hips", actor);          // the actor stays where the film has put it
        player.Add(found);
        player.Play(clip, from: from);
    }

    /// <summary>Moves a camera to a viewpoint. Narrower windows get a wider lens, so that nobody at the side is cut off.</summary>
    public static void Look(Camera camera, Viewpoint seen)
    {
        Vector2 window = App.Current.Host.Window;
        float narrow = MathF.Max(1, UsualAspect * window.Y / window.X);
        float halfHeight = MathF.Tan(float.DegreesToRadians(seen.Fov) / 2) * narrow;        // at a distance of 1
        camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(halfHeight));
        camera.Node.World = seen.Eye;
        camera.Node.LookAt(seen.Target);
    }

    public void Roll(IEnumerable<Shot> shots)
    {
        foreach (Shot shot in shots)
            _shots.Enqueue(shot);
        Cut();
    }

    /// <summary>Called when a key is pressed. Jumps to the last shot if that one waits for a key, otherwise ends the cutscene.</summary>
    public void Skip()
    {
        while (_shots.Count > 1 && !SkipsOneShot)
            _shots.Dequeue();
        if (_shots.Count > 0 && (SkipsOneShot || float.IsInfinity(_shots.Peek().Seconds)))
            Cut();
        else if (!float.IsInfinity(_shot.Seconds))
            End();
    }

    public void End()
    {
        if (!Alive)
            return;

        Node.Destroy();
        Ended?.Invoke();
    }

    protected override void OnCreate()
    {
        _camera = new Node("camera", Node).Add<Camera>();
        _made = Clock.Real.Now;
    }

    protected override void OnDestroy()
    {
        Hour = null;
        foreach (Panel page in _pages.Where(page => page.Alive))
            Return(page.Node);
    }

    protected override void OnStep()
    {
        if (!_runs && !App.Current.Host.ShowsScene && Clock.Real.Since(_made) < TimeOut)
            return;

        if (!_runs)
        {
            _runs = true;
            _cut = Clock.Real.Now;
        }
        float time = Clock.Real.Since(_cut);
        if (App.Current.Input.PressedAny && Clock.Real.Since(_made) > Input.SecondsToSee)
            Skip();
        else if (time >= _shot.Seconds && _shots.Count == 0)
            End();
        else if (time >= _shot.Seconds)
            Cut();
        else if (float.IsInfinity(_shot.Seconds))
            Look(Ease.Out(MathF.Min(1, time / Settles)));
        else
            Look(time / _shot.Seconds);
    }

    static void Return(Node page)
    {
        TweenAlpha fade = page.GetOrAdd<TweenAlpha>();
        fade.From = 0;
        fade.To = 1;
        fade.Duration = PageReturns;
        fade.Replay();
    }

    void Cut()
    {
        _shot = _shots.Dequeue();
        _cut = Clock.Real.Now;
        Hour = _shot.Hour;
        _shot.Begins?.Invoke();
        Look(0);
    }

    void Look(float share) => Look(_camera, Viewpoint.Mix(_shot.From, _shot.To, share));

    sealed class Light
    {
        public float? Hour;
    }
}
