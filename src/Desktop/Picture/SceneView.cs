using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>The three-dimensional picture of whatever scene is running: place, robots, effects, through its camera. Reads the game, never changes it.</summary>
public sealed class SceneView : IDisposable
{
    const int RobotsKept = 14;
    const string Showroom = "garage_arena";
    const float LongestStep = 0.1f;     // seconds: after a longer pause things go on from where they were

    readonly App _app;
    readonly Quality _quality;
    readonly Gpu _gpu;
    readonly Places _places;
    readonly SceneParts _scene = new();
    readonly FightEffects _effects;
    readonly Troupe _troupe;
    readonly NodeEffects _nodeEffects;
    readonly Framing _framing = new();
    readonly Opening _opening = new();
    readonly Preparation _preparation;
    readonly Fineness _fineness = new();
    readonly CardClock? _clock;             // none where the processor draws: there the quality is the lowest anyway
    Renderer? _renderer;
    Camera? _filming;                       // in the last picture
    (string Name, Arena Arena)? _ring;      // stays as it was when the fight began
    Backdrop? _backdrop;
    (bool IsFlat, string? Place) _behind;   // what a menu shows behind it, if it is known
    (int Width, int Height, Vector2 Scale) _size;
    (Arena Place, Renderer By, IEnumerator<object?> Parts)? _showroom;
    View _awaited;                          // what the showroom's camera sees by now
    (Renderer By, View View)? _complete;    // the last picture, if nothing was missing in it
    bool _hasPlace = true;
    double _drawn;

    /// <param name="cache">A folder for what can be made again: the baked shadows of robots.</param>
    public SceneView(App app, Quality quality, string cache)
    {
        (_app, _quality) = (app, quality);
        ContentFolder content = Content.Folder;
        _gpu = new Gpu(content);
        _places = new Places(content, _gpu);
        Shelf<Robot> robots = new(RobotsKept, Read, robot => _gpu.Forget(robot.Meshes));
        _effects = new FightEffects(EffectBook.Of(content));
        _troupe = new Troupe(content, robots, _effects);
        _nodeEffects = new NodeEffects(content, _effects, _troupe);
        _clock = QualityLevel.IsSoftware(app.Host.Gpu) ? null : new CardClock();
        _preparation = new Preparation(content, _gpu, quality, _places, robots, _effects);

        Robot Read(string name)
        {
            _ = Moves.Of(content, name);        // who shows it needs them at once
            return RobotReader.Load(content, name, Path.Combine(cache, "robots"));
        }
    }

    /// <summary>Whether the place and all robots of the scene could be shown: workers read them.</summary>
    public bool IsComplete => _troupe.IsComplete && _hasPlace;

    /// <summary>
    /// Seconds for which the last picture can stay. What lies behind the menus drifts so slowly that nobody sees it in steps, and while a fight pauses nothing moves.
    /// </summary>
    public double Rest =>
        _behind.IsFlat ? _backdrop?.IsFading == true || !_hasPlace ? 0 : 1 / 6.0
        : GameStateMachine.State == GameState.GamePaused && _drawn == Clock.Game.Now && IsComplete ? 0.5 : 0;

    /// <summary>Where the robots of the last picture are, in the interface's measure: lower left and upper right corner.</summary>
    public List<(Vector2 Low, Vector2 High)> Bodies { get; } = [];

    /// <summary>Draws into the picture that is open, of this size in pixels; false where the scene has nothing to show yet, or no depth at all.</summary>
    public bool Draw(int width, int height)
    {
        float seconds = Follow();
        string place = SceneParts.ArenaOf(_scene.Place) ?? "";
        (_behind, _hasPlace) = (default, true);
        Bodies.Clear();
        if (place == "" && _scene.Robots.Count > 0)
            place = Showroom;
        if (_scene.Camera?.Node.Get<TitleTeam>() != null && !(_preparation.IsReady && _troupe.IsComplete && _places.Take(place) != null))
        {
            _behind = (true, place);        // nobody waits for it
            return false;
        }
        if (_scene.Camera is not { } camera || place == "")
            return DrawFlat(SceneParts.ArenaOf(_scene.Place), seconds, width, height);
        if (_ring?.Name != place)
            _ring = _places.Take(place) is { } read ? (place, read) : null;
        if (_ring is not { Arena: var arena })
            return _hasPlace = false;

        Renderer renderer = Fit(width, height);
        Move(arena, seconds);
        float aspect = width / (float)height;
        View view = _opening.Film(_framing.Move(ViewpointOf(camera)), _troupe.Fighters).Shaken(aspect, _effects.Shake, arena.Time);
        Bodies.AddRange(_troupe.Fighters.Select(fighter => BoxOf(fighter, view, aspect)));
        (renderer.Grading, renderer.HasMirror) = (Grading.Of(camera), _scene.HasMirror);
        LightKey light = LightOf(arena);
        if (!IsReady(renderer, view, arena, light))
        {
            _backdrop?.Draw(seconds);
            return _hasPlace = false;
        }
        if (_clock?.Begin() is { } taken && seconds > 0)        // in a pause the card rests, too
            _fineness.Follow(taken, Raylib_cs.Raylib.GetFrameTime() * 1000, height);
        renderer.Share = _fineness.Share;
        bool isStill = seconds == 0 && GameStateMachine.State == GameState.GamePaused && _complete == (renderer, view);
        if (!isStill || !renderer.Repeat(view, arena, light, _troupe.Fighters, _effects))
            renderer.Draw(view, arena, light, _troupe.Fighters, _effects);
        _complete = IsComplete ? (renderer, view) : null;
        _clock?.End();
        return true;
    }

    /// <summary>Makes a step towards what comes next, behind menus and between scenes. It takes some hundredths of a second.</summary>
    public void Prepare(int width, int height)
    {
        if (_behind.IsFlat && _hasPlace)
            _preparation.Step(() => FitBlurred(width, height), _behind.Place);
    }

    /// <summary>Lets robots and effects move on to where the game is; answers how long that took in the game.</summary>
    internal float Follow()
    {
        float seconds = Math.Clamp((float)(Clock.Game.Now - _drawn), 0, LongestStep);
        _drawn = Clock.Game.Now;
        _scene.Read(_app.Top);
        _troupe.Follow(_scene, seconds);
        if (_scene.Camera is { } camera)
        {
            if (camera != _filming && camera.Node.Get<GameCamera>() != null && GameStateMachine.State == GameState.Init)
                _opening.Begin();
            _filming = camera;
            _opening.Follow(isWaiting: GameStateMachine.State == GameState.Init, seconds);
            bool isFights = camera.Node.Get<GameCamera>() != null, hasDisplay = camera.Node.Get<LastFall>() == null;
            if (_troupe.IsCut)
                _framing.Cut();
            _framing.Follow(ViewpointOf(camera), _app.Host.Window.X / _app.Host.Window.Y, _troupe.Fighters, isFights, hasDisplay, seconds);
        }
        _nodeEffects.Follow(_scene);
        _effects.Step(seconds);
        return seconds;
    }

    public void Dispose()
    {
        _backdrop?.Dispose();
        _renderer?.Dispose();
        _gpu.Dispose();
    }

    /// <summary>Draws the flat backdrop behind menus, or nothing at all.</summary>
    bool DrawFlat(string? place, float seconds, int width, int height)
    {
        _ring = null;
        if (place == "")
            place = CareerPlace.Now;
        _behind = (true, place);
        if (place == null || !_preparation.IsReady || _places.Take(place) is not { } arena)
            return false;
        float aspect = width / (float)height;
        if (_backdrop?.Shows(arena, aspect) != true)
        {
            Renderer renderer = FitBlurred(width, height);
            LightKey light = arena.Light(Clock.Wall.GetLocalNow().Hour);
            _hasPlace = IsReady(renderer, Viewpoint.Fight.View(aspect), arena, light);
            if (_hasPlace)
            {
                _backdrop ??= new Backdrop(_gpu, new FightEffects(EffectBook.Of(Content.Folder)));
                _backdrop.Take(renderer, arena, width, height, light);
                _showroom = null;       // a showroom in the same place has another view
            }
        }
        _backdrop?.Draw(seconds);
        return _backdrop != null;
    }

    /// <summary>A place in the menu is drawn in parts, one a picture: all at once would be a pause between two pages. What lies behind the menus stays meanwhile.</summary>
    bool IsReady(Renderer renderer, View view, Arena arena, LightKey light)
    {
        if (_app.Scene != nameof(eArena.GameMenu))
        {
            _showroom = null;
            return true;
        }
        if (_showroom is not { } known || known.Place != arena || known.By != renderer)
            _showroom = known = (arena, renderer, Parts().GetEnumerator());
        _awaited = view;
        return !known.Parts.MoveNext();

        IEnumerable<object?> Parts()
        {
            foreach (object? part in renderer.Rehearse(view, arena, light, [], _effects))
                yield return part;
            while (!_troupe.IsComplete)     // nobody comes to see an empty place
                yield return null;
            if (_troupe.Fighters.Count > 0)
                foreach (object? part in renderer.Rehearse(_awaited, arena, light, _troupe.Fighters, _effects))
                    yield return part;
            if (_awaited == view)
                yield break;
            renderer.PreparePlace(_awaited, arena, light, _effects);    // the camera has flown on meanwhile
            yield return null;
        }
    }

    /// <summary>The renderer for this size, as fine as the game wants it.</summary>
    Renderer Fit(int width, int height)
    {
        var size = (width, height, ResolutionManager.Scale);
        if (_size == size)
            return _renderer ?? throw new InvalidOperationException($"the graphics card has refused {width} x {height} before");
        _renderer?.Dispose();
        _fineness.ScreenRate = Raylib_cs.Raylib.GetMonitorRefreshRate(Raylib_cs.Raylib.GetCurrentMonitor());
        (_renderer, _size) = (null, size);      // the card may refuse the new one: asked in each picture, it would soon be full
        return _renderer = new Renderer(_gpu, _quality, width, height, ResolutionManager.Scale);
    }

    /// <summary>The same for what will be blurred, or never seen: half as fine is enough.</summary>
    Renderer FitBlurred(int width, int height)
    {
        Renderer renderer = Fit(width, height);
        renderer.Share = Backdrop.Fineness;
        return renderer;
    }

    /// <summary>A running fight keeps the light that it began in.</summary>
    static LightKey LightOf(Arena arena)
    {
        Dictionary<string, Vector4> told = Material.Global.Values;
        return told.TryGetValue(LightSettingLoader.Hour, out Vector4 hour) ? arena.Light(hour.X).Told(told) : arena.Light(Clock.Wall.GetLocalNow().Hour);
    }

    /// <summary>Moves what moves in the place. The crowd answers a robot that falls, the greatest specials and the winner.</summary>
    void Move(Arena arena, float seconds)
    {
        const float Rises = 4, Calms = -0.4f;
        bool isGreat = _troupe.Fighters.Exists(fighter => fighter.Movement.Name is "sp3" or "win"
            || fighter.Movement.Name.StartsWith("fall", StringComparison.Ordinal));
        arena.Cheer = Math.Clamp(arena.Cheer + (isGreat ? Rises : Calms) * seconds, 0, 1);
        arena.Jolt = _effects.Shake * _effects.Shake;
        arena.Move((float)(Clock.Game.Now % 3600));
    }

    static (Vector2 Low, Vector2 High) BoxOf(Fighter fighter, View view, float aspect)
    {
        const float Thick = 6;              // of the interface's measure, round its joints
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), size = new(Screen.Height * aspect, Screen.Height);
        for (int bone = 0; bone < Rig.Count; bone++)
        {
            Vector2 at = (view.OnScreen(fighter.Joint(bone)) - new Vector2(0.5f)) * size;
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return (low - new Vector2(Thick), high + new Vector2(Thick));
    }

    static Viewpoint ViewpointOf(Camera camera) => new(camera.Node.World, camera.Node.World + camera.Node.Forward, camera.Angle);
}
