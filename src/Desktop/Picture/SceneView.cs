using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the running scene in 3D: a fight, robots in the showcase, or the blurred arena behind a page of the menu.</summary>
public sealed class SceneView : IDisposable
{
    const int RobotsKept = 18;              // in memory: enough for the largest scene, the film at the end
    const int ExtrasKept = 48;              // robots in the background of a film
    const double Calm = 1 / 3.0;            // seconds between two frames of a pause or a menu, whose backdrop drifts very slowly
    const string Garage = "garage_arena";   // the arena for robots in a scene without one

    readonly App _app;
    readonly Gpu _gpu;
    readonly Places _places;
    readonly LruCache<Robot> _robots;
    readonly LiveScene _scene;
    readonly WindowRenderer _window;
    readonly Backdrop _backdrop;
    (string Name, Arena Arena)? _ring;      // kept until the fight is over, even if the career would change it
    Frame? _title;                          // the last frame of the title
    bool _isFlat;

    /// <param name="cache">A folder for cached data: the baked ambient occlusion of robots.</param>
    public SceneView(App app, Quality quality, string cache)
    {
        _app = app;
        Quality = quality;
        ContentFolder content = ContentFolder.Shipped;
        _gpu = new Gpu(content, takesMeshes: true);
        _places = new Places(content, _gpu.Forget);
        _robots = new(RobotsKept, name => Read(name, Renderer.DetailOf(quality)), robot => _gpu.Forget(robot.Meshes));
        _scene = new LiveScene(app, content, _robots, extras: new(ExtrasKept, name => Read(name), robot => _gpu.Forget(robot.Meshes)));
        _window = new WindowRenderer(_gpu, quality);
        _backdrop = new Backdrop(_gpu);

        Robot Read(string name, params IEnumerable<Detail> details)
        {
            _ = Moves.Of(content, name);        // loaded here on a worker, as the first frame needs them
            return RobotReader.Load(content, name, Path.Combine(cache, "robots"), [Detail.Bare, .. details]);
        }
    }

    public Quality Quality { get; }

    /// <summary>Whether the arena and all robots of the scene were drawn, or some are still being loaded.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the last frame showed an arena with all its robots.</summary>
    public bool IsShown => IsComplete && !_isFlat;

    /// <summary>For how many seconds the last frame can stay.</summary>
    public double Rest
    {
        get
        {
            bool isStill = _isFlat ? !_backdrop.IsFading : Clock.Game.Scale == 0 && _scene.Now == Clock.Game.Now;
            return isStill && IsComplete ? Calm : 0;
        }
    }

    /// <summary>Where the robots were in the last frame, in the interface's units.</summary>
    public List<Area> Bodies { get; } = [];

    /// <summary>Draws a frame of this size in pixels.</summary>
    public void Draw(int width, int height)
    {
        float seconds = Follow();
        Bodies.Clear();
        string place = _scene.Place ?? "";
        if (place == "" && _scene.HasRobots)
            place = Garage;
        _isFlat = _scene.Camera == null || place == "";
        IsComplete = _isFlat ? DrawFlat(seconds, width, height) : DrawScene(_scene.Camera!, place, seconds, width, height);
    }

    /// <summary>Updates robots and effects to the game's time; returns how much time has passed in the game.</summary>
    internal float Follow() => _scene.Follow();

    public void Dispose()
    {
        _backdrop.Dispose();
        _window.Dispose();
        _gpu.Dispose();
    }

    /// <summary>Returns whether everything was there.</summary>
    bool DrawScene(Camera camera, string place, float seconds, int width, int height)
    {
        if (_ring?.Name != place)
        {
            bool isReady = _places.Take(place) != null & _scene.HasAllRobots & _gpu.IsReady;        // an arena appears together with its robots
            _ring = isReady ? (place, _places.Take(place)!) : null;
            _window.BeginScene();
        }
        if (_ring is not { Arena: var arena })
        {
            _backdrop.Draw(seconds);
            return false;
        }

        Renderer renderer = _window.Fit(width, height);
        LightKey light = arena.Lit = LightOf(arena);
        _scene.Move(arena, seconds);
        View view = _scene.See(camera, arena, renderer.Aspect);
        Frame frame = new(view, arena, light, [.. _scene.Seen], _scene.Effects) { Surroundings = _scene.Surroundings, Grading = Grading.Of(camera) };
        Bodies.AddRange(frame.Fighters.Select(fighter => BoxOf(fighter, view, renderer.Aspect)));
        _window.Draw(frame, isMoving: seconds > 0);
        _title = _scene.IsTitle ? frame : null;
        return _scene.HasAllRobots;
    }

    /// <summary>Draws the backdrop behind menus; returns whether it is there, or not needed.</summary>
    bool DrawFlat(float seconds, int width, int height)
    {
        _ring = null;
        LoadNextFight();
        if (_title is { } last)
            _backdrop.Take(_window.Fit(width, height), last, width, height, fades: false);
        _title = null;
        string? place = _scene.Place == "" ? Arenas.Now : _scene.Place;
        if (place == null)
            return true;

        Arena? arena = _places.Take(place);
        bool isReady = arena != null && _gpu.IsReady;
        if (isReady && !_backdrop.Shows(arena!, width / (float)height))
        {
            Renderer renderer = _window.Fit(width, height);
            LightKey light = arena!.Light(Clock.Wall.GetLocalNow().Hour);
            Frame frame = new(Viewpoint.Fight.View(renderer.Aspect), arena, light, [], new FightEffects(EffectBook.Of(ContentFolder.Shipped)));
            _backdrop.Take(renderer, frame, width, height, fades: true);
        }
        _backdrop.Draw(seconds);
        return isReady;
    }

    /// <summary>Lets workers load the next fight's arena and robots while the loading screen is shown.</summary>
    void LoadNextFight()
    {
        if (_app.Scene != nameof(Loading) || Fights.Chosen is not { } fight || SceneChange.Scene != $"{fight.Arena}")
            return;

        _ = _places.Take(SceneChange.Scene);
        foreach (RobotCardInfo robot in fight.Players.Concat<RobotCardInfo>(fight.Rivals))
            _ = _robots.Take(robot.m_strRobotName);
    }

    /// <summary>A running fight keeps the light in which it began; a cutscene has its own.</summary>
    LightKey LightOf(Arena arena)
    {
        if (Film.Hour is { } hour)
            return arena.Light(hour);
        return _scene.Light ?? arena.Light(Clock.Wall.GetLocalNow().Hour);
    }

    internal static Area BoxOf(Fighter fighter, View view, float aspect)
    {
        const float Thick = 16;             // around its joints, in the interface's units
        Vector2 size = new(Screen.Height * aspect, Screen.Height);
        Area box = Area.Nothing;
        for (int bone = 0; bone < Rig.Count; bone++)
            box = box.With((view.OnScreen(fighter.Joint(bone)) - new Vector2(0.5f)) * size);
        return box.Wider(new(Thick));
    }
}
