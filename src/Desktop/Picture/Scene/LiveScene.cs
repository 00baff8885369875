using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>The running scene as it is drawn: animated robots, effects and the camera. Reads the game, and only tells it where robots are seen.</summary>
sealed class LiveScene
{
    const float LongestStep = 0.1f;     // seconds: a longer pause is skipped

    readonly App _app;
    readonly SceneParts _parts = new();
    readonly Troupe _troupe;
    readonly NodeEffects _nodeEffects;
    readonly Framing _framing = new();
    readonly Opening _opening = new();
    readonly Tour _tour = new();
    Camera? _filming;                   // in the last frame

    public LiveScene(App app, ContentFolder content, LruCache<Robot> robots, LruCache<Robot> extras)
    {
        _app = app;
        Effects = new FightEffects(EffectBook.Of(content));
        _troupe = new Troupe(content, robots, Effects, extras);
        _nodeEffects = new NodeEffects(content, Effects, _troupe);
    }

    public FightEffects Effects { get; }

    public List<Fighter> Fighters => _troupe.Fighters;

    /// <summary>The robots that are drawn.</summary>
    public IReadOnlyList<Fighter> Seen => _opening.Seen(Fighters);

    /// <summary>Whether all robots are shown, or some are still being loaded.</summary>
    public bool HasAllRobots => _troupe.IsComplete;

    /// <summary>The 3D camera; null if the scene is flat.</summary>
    public Camera? Camera => _parts.Camera;

    /// <summary>The arena's name; empty if it depends on the player's career, null if there is none.</summary>
    public string? Place => SceneParts.ArenaOf(_parts.Place);

    /// <summary>The arena's light in a fight; null elsewhere.</summary>
    public LightKey? Light => _parts.Light;

    public bool HasRobots => _parts.Robots.Count > 0;

    public Surroundings Surroundings => Surroundings.Of(_parts);

    /// <summary>Whether it is the title, with the player's robots behind it.</summary>
    public bool IsTitle => Camera?.Node.Get<TitleTeam>() != null;

    /// <summary>The game's time in the last frame.</summary>
    public double Now { get; private set; }

    /// <summary>Updates robots, effects and the camera to the game's time; returns how many seconds have passed in the game.</summary>
    public float Follow()
    {
        float seconds = Math.Clamp((float)(Clock.Game.Now - Now), 0, LongestStep);
        Now = Clock.Game.Now;
        _parts.Read(_app.Top);
        _troupe.Follow(_parts, seconds);
        if (Camera is { } camera)
            Film(camera, seconds);
        _nodeEffects.Follow(_parts);
        Effects.Step(seconds);
        return seconds;
    }

    /// <summary>The camera's view of an arena.</summary>
    public View See(Camera camera, Arena arena, float aspect)
    {
        Viewpoint corrected = _tour.Film(_framing.Move(ViewpointOf(camera)));
        View view = _opening.Film(corrected, Fighters).Shaken(aspect, Effects.Shake, arena.Time);
        _troupe.TellHips(view, aspect);
        return view;
    }

    /// <summary>Animates the arena. Its crowd cheers when a robot falls, at third specials and for the winner.</summary>
    public void Move(Arena arena, float seconds)
    {
        const float Rises = 4, Calms = -0.4f;
        bool isGreat = Fighters.Exists(fighter => IsGreat(fighter.Movement.Name));
        arena.Cheer = Math.Clamp(arena.Cheer + (isGreat ? Rises : Calms) * seconds, 0, 1);
        arena.Cell = Surroundings.Cell;
        arena.Jolt = Effects.Shake * Effects.Shake;
        arena.Move((float)(Clock.Game.Now % 3600));

        static bool IsGreat(string movement) => movement is "sp3" or "win" || movement.StartsWith("fall", StringComparison.Ordinal);
    }

    void Film(Camera camera, float seconds)
    {
        bool isFights = camera.Node.Get<GameCamera>() != null, hasDisplay = camera.Node.Get<LastFall>() == null;
        bool isWaiting = Fights.Running?.State is null or GameState.Init;
        if (camera != _filming && isFights && isWaiting)
            _opening.Begin();
        _filming = camera;
        _opening.Follow(isWaiting, seconds);
        if (camera.Node.Parent?.Get<ShowcaseSpecialCamera>() != null && Fighters is [var shown])
            _tour.Follow(ViewpointOf(camera), shown, seconds);
        else
            _tour.End();
        if (_troupe.IsCut)
            _framing.Cut();
        _framing.Follow(ViewpointOf(camera), _app.Host.Window.X / _app.Host.Window.Y, Fighters, isFights, hasDisplay, seconds);
    }

    static Viewpoint ViewpointOf(Camera camera) => new(camera.Node.World, camera.Node.World + camera.Node.Forward, camera.Angle, camera.Tilt);
}
