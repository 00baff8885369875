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
    const double RestOfFlat = 1 / 3.0, RestOfPause = 0.5;       // seconds between two frames: the backdrop of menus drifts very slowly

    readonly App _app;
    readonly Gpu _gpu;
    readonly Places _places;
    readonly LruCache<Robot> _robots;
    readonly LiveScene _scene;
    readonly WindowRenderer _window;
    readonly RendererWarmUp _preparation;
    readonly PlaceByParts _inParts;
    readonly Showroom _showroom;
    (string Name, Arena Arena)? _ring;      // kept until the fight is over, even if the career would change it
    Backdrop? _backdrop;
    (bool IsFlat, string? Place) _behind;   // whether a menu is shown, and the arena behind it, if it is known
    (Renderer By, View View)? _complete;    // the last frame, if nothing was missing in it
    (Renderer By, Frame Frame)? _title;     // the last frame of the title
    bool _hasPlace = true;

    /// <param name="cache">A folder for cached data: the baked ambient occlusion of robots.</param>
    /// <param name="last">The view that this one replaces. Its backdrop is shown until this one is ready.</param>
    public SceneView(App app, Quality quality, string cache, SceneView? last = null)
    {
        _app = app;
        Quality = quality;
        ContentFolder content = Content.Folder;
        _gpu = new Gpu(content, takesMeshes: true);
        _places = new Places(content, _gpu.Forget);
        _robots = new(RobotsKept, name => Read(name, Renderer.DetailOf(quality)), robot => _gpu.Forget(robot.Meshes));
        _scene = new LiveScene(app, content, _robots, extras: new(ExtrasKept, name => Read(name), robot => _gpu.Forget(robot.Meshes)));
        DrawingLimits limits = DrawingLimits.Of(app.Host.Gpu);
        _window = new WindowRenderer(_gpu, quality, limits);
        _showroom = new Showroom(limits);
        _preparation = new RendererWarmUp(content, _gpu, quality, _places, _robots, _scene.Effects);
        _inParts = new PlaceByParts(_scene);
        if (last?._backdrop is { } backdrop)
            _backdrop = NewBackdrop(backdrop);

        Robot Read(string name, params IEnumerable<Detail> details)
        {
            _ = Moves.Of(content, name);        // loaded here on a worker, as the first frame needs them
            return RobotReader.Load(content, name, Path.Combine(cache, "robots"), [Detail.Bare, .. details]);
        }
    }

    public Quality Quality { get; }

    /// <summary>Whether the arena and all robots of the scene were drawn, or some are still being loaded.</summary>
    public bool IsComplete => _scene.HasAllRobots && _hasPlace;

    /// <summary>Whether the last frame showed an arena with all its robots.</summary>
    public bool IsShown { get; private set; }

    /// <summary>For how many seconds the last frame can stay.</summary>
    public double Rest
    {
        get
        {
            if (_behind.IsFlat)
                return _backdrop?.IsFading == true || !_hasPlace ? 0 : RestOfFlat;
            if (!IsComplete)
                return 0;
            if (Clock.Game.Scale == 0 && _scene.Now == Clock.Game.Now)
                return RestOfPause;
            return _scene.IsCameraStill ? _showroom.Rest : 0;
        }
    }

    /// <summary>The lower left and upper right corners of the robots in the last frame, in the interface's units.</summary>
    public List<(Vector2 Low, Vector2 High)> Bodies { get; } = [];

    /// <summary>Draws a frame of this size in pixels; false if the scene has nothing to show, or not yet.</summary>
    public bool Draw(int width, int height)
    {
        float seconds = Follow();
        (_behind, _hasPlace, IsShown) = (default, true, false);
        Bodies.Clear();
        string place = _scene.Place ?? "";
        if (place == "" && _scene.HasRobots)
            place = Showroom.Place;
        if (_scene.IsTitle && !IsLoaded(place))
        {
            _behind = (true, place);        // the title appears without its robots, which are loaded meanwhile
            return false;
        }
        if (_scene.Camera is { } camera && place != "")
            return DrawScene(camera, place, seconds, width, height);
        return DrawFlat(seconds, width, height);
    }

    bool IsLoaded(string place) => _preparation.IsReady && _scene.HasAllRobots && _places.Take(place) != null;

    /// <summary>Prepares a part of what comes next, while a menu or the loading screen is shown. Takes some hundredths of a second.</summary>
    public void Prepare(int width, int height)
    {
        if (!_behind.IsFlat || !_hasPlace)
            return;

        bool isFightNext = _app.Scene == nameof(Loading) && FightPictures.Place(Content.Folder) != null;
        if (isFightNext)
            _robots.KeepOnly(FightPictures.Robots(Content.Folder));         // frees memory for the fight
        _preparation.Step(() => _window.FitBlurred(width, height), _behind.Place);
    }

    /// <summary>Updates robots and effects to the game's time; returns how much time has passed in the game.</summary>
    internal float Follow() => _scene.Follow();

    public void Dispose()
    {
        _backdrop?.Dispose();
        _window.Dispose();
        _gpu.Dispose();
    }

    bool DrawScene(Camera camera, string place, float seconds, int width, int height)
    {
        if (_ring?.Name != place)
        {
            _ring = _places.Take(place) is { } read ? (place, read) : null;
            _window.BeginScene();
        }
        if (_ring is not { Arena: var arena })
            return _hasPlace = false;

        _title = null;                  // its renderer is disposed if the window's size has changed
        Renderer renderer = _window.Fit(width, height);
        LightKey light = arena.Lit = LightOf(arena);
        _scene.Move(arena, seconds);
        View view = _scene.See(camera, arena, renderer.Aspect);
        Frame frame = new(view, arena, light, _scene.Seen, _scene.Effects) { Surroundings = _scene.Surroundings, Grading = Grading.Of(camera) };
        if (!IsReady(renderer, frame))
        {
            _backdrop?.Draw(seconds);
            return _hasPlace = false;
        }
        Bodies.AddRange(frame.Fighters.Select(fighter => BoxOf(fighter, view, renderer.Aspect)));
        _window.Draw(renderer, isMoving: seconds > 0, _scene.IsShow, () => Draw(renderer, frame, seconds));
        _complete = IsComplete ? (renderer, view) : null;
        _title = _scene.IsTitle ? (renderer, frame) : null;
        IsShown = IsComplete;
        return true;
    }

    void Draw(Renderer renderer, in Frame frame, float seconds)
    {
        bool isStill = seconds == 0 && Clock.Game.Scale == 0 && _complete == (renderer, frame.View);
        if (isStill && renderer.Repeat(frame))
            return;

        Area? part = null;
        if (_scene.IsShow && IsComplete)
            part = _showroom.Follow(renderer, frame, seconds);
        else
            _showroom.End();
        renderer.Draw(frame, part);
    }

    /// <summary>Draws the flat backdrop behind menus, or nothing at all.</summary>
    bool DrawFlat(float seconds, int width, int height)
    {
        _ring = null;
        _showroom.End();
        if (_title is { } last)
            (_backdrop ??= NewBackdrop()).Keep(last.By, last.Frame, width, height);
        _title = null;
        string? place = _scene.Place == "" ? Arenas.Now : _scene.Place;
        _behind = (true, place);
        if (place == null)
            return false;
        if (!_preparation.IsReady || _places.Take(place) is not { } arena)
        {
            _backdrop?.Draw(seconds);
            return false;
        }

        float aspect = width / (float)height;
        if (_backdrop?.Shows(arena, aspect) != true || HasNewTeam(_backdrop))
        {
            Renderer renderer = _window.FitBlurred(width, height);
            LightKey light = arena.Light(Clock.Wall.GetLocalNow().Hour);
            Frame frame = new(Viewpoint.Fight.View(aspect), arena, light, [], new FightEffects(EffectBook.Of(Content.Folder)));
            _hasPlace = IsReady(renderer, frame);
            if (_hasPlace)
            {
                _backdrop ??= NewBackdrop();
                _backdrop.Take(renderer, frame, width, height);
                _inParts.Forget();        // a showroom in the same arena has another view
            }
        }
        _backdrop?.Draw(seconds);
        return _backdrop != null;
    }

    Backdrop NewBackdrop(Backdrop? last = null) => new(_gpu, last);

    /// <summary>Whether the player has changed the team since it stood in the title.</summary>
    static bool HasNewTeam(Backdrop last) => last.Team is { } shown && !PlayerGameData.Instance.m_PlayerRobotTeam.SequenceEqual(shown);

    bool IsReady(Renderer renderer, in Frame frame)
    {
        if (_app.Scene == nameof(eArena.GameMenu) || _scene.IsTitle)
            return _inParts.IsReady(renderer, frame);

        _inParts.Forget();
        return true;
    }

    /// <summary>A running fight keeps the light in which it began; a cutscene has its own.</summary>
    LightKey LightOf(Arena arena)
    {
        if (Material.Global.Values.TryGetValue(Film.Hour, out Vector4 filmed))
            return arena.Light(filmed.X);
        return _scene.Light ?? arena.Light(Clock.Wall.GetLocalNow().Hour);
    }

    internal static (Vector2 Low, Vector2 High) BoxOf(Fighter fighter, View view, float aspect)
    {
        const float Thick = 16;             // around its joints, in the interface's units
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), size = new(Screen.Height * aspect, Screen.Height);
        for (int bone = 0; bone < Rig.Count; bone++)
        {
            Vector2 at = (view.OnScreen(fighter.Joint(bone)) - new Vector2(0.5f)) * size;
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return (low - new Vector2(Thick), high + new Vector2(Thick));
    }
}
