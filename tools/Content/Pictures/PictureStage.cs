using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Draws an arena with two robots.</summary>
sealed class PictureStage : IDisposable
{
    /// <summary>The arenas, in the order of the career.</summary>
    public static readonly string[] Arenas =
        [.. ContentFolder.Shipped.Table("tables/ladders.csv").Rows.GroupBy(ladder => ladder["tier"]).Select(works => works.Last()["arena"])];

    /// <summary>The options of all commands that use this class.</summary>
    public const string Options = "arena robots hour ladders won empty damage rank quality scale view size";

    readonly PictureWindow _window;
    readonly int _width, _height;
    readonly Gpu _gpu;
    readonly float _hour, _damage, _rank;
    readonly bool _empty;           // without robots
    readonly bool _won;             // with the light that comes on once the foreman is beaten
    Renderer _renderer;
    Quality _quality;
    string _place;
    PlaceScene _scene;
    Arena _arena;
    Demonstration _fight;
    Framing _framing = new();
    string[] _pair;

    /// <param name="scale">The default for the option --scale (supersampling).</param>
    public PictureStage(Arguments args, float scale = 1)
    {
        (_width, _height) = args.Size("size");
        _window = new PictureWindow(_width, _height);
        _gpu = new Gpu(Cast.Folder);
        _hour = args.Has("ladders") ? LightHour.OfHeight(args.Number("ladders", 0) / 100) : args.Number("hour", 12);
        (_damage, _rank) = (args.Number("damage", 0), args.Number("rank", 0) / 5);
        (_empty, _won) = (args.Has("empty"), args.Has("won"));
        View = args.View("view") ?? Viewpoint.Fight;
        _pair = args.List("robots") ?? ["jackhammer", "kawaii"];
        if (_pair.Length != 2)
            throw new FormatException("--robots needs LEFT,RIGHT");

        (_quality, _place) = (args.Choice("quality", Quality.High), args.Text("arena") ?? Arenas[0]);
        _renderer = NewRenderer(_quality, args.Number("scale", scale));
        _arena = ArenaReader.Load(Cast.Folder, _place, _won);
        _scene = new PlaceScene(_place, _quality, _hour);
        _fight = NewFight();
    }

    public Viewpoint View { get; set; }

    public float Aspect => _width / (float)_height;

    public Gpu Gpu => _gpu;

    /// <summary>The left robot's clip.</summary>
    public Movement Movement => _fight.Fighters[0].Movement;

    public void Choose(Quality quality, float scale = 1)
    {
        _renderer.Dispose();
        _renderer = NewRenderer(_quality = quality, scale);
        OpenScene();
    }

    public void Enter(string arena, string[]? pair = null)
    {
        Arena left = _arena;
        _arena = ArenaReader.Load(Cast.Folder, _place = arena, _won);
        _gpu.Forget(left.Meshes);
        OpenScene();
        _pair = pair ?? _pair;
        _fight = NewFight();
    }

    public void Step(float dt)
    {
        _fight.Step(dt);
        _scene.Step();
        if (Movement.Flight != null)
            _framing.Follow(_fight.Filmed(View), Aspect, Shown, isFights: false, hasDisplay: true, dt);
    }

    public void Show() => PictureWindow.Show(Draw);

    /// <summary>Runs the fight to a moment and takes a picture. The caller unloads it.</summary>
    public Image Capture(float at)
    {
        while (_fight.Time < at)
            Step(1 / 60f);
        return PictureWindow.Capture(Draw);
    }

    /// <summary>Starts again with a special of the left robot.</summary>
    public void Perform(string special)
    {
        (_fight, _framing) = (NewFight(), new Framing());
        _fight.Perform(special);
    }

    /// <summary>Runs the fight until the left robot's clip is at a frame.</summary>
    public Image CaptureFrame(float frame)
    {
        for (Movement clip = Movement; Movement == clip && _fight.Fighters[0].Frame < frame - 0.25f;)
            Step(1 / 60f);
        return PictureWindow.Capture(Draw);
    }

    /// <summary>Takes a picture of an effect, so many seconds after its start.</summary>
    /// <param name="robot">The robot that shows it; null: the present one on the left.</param>
    public Image CaptureEffect(EffectBook.Entry effect, float at, string? robot)
    {
        const float Before = 0.3f;
        _pair[0] = robot ?? _pair[0];
        _fight = NewFight();
        while (_fight.Time < Before)
            Step(1 / 60f);
        _fight.Play(effect);
        return Capture(_fight.Time + at);
    }

    public void Dispose()
    {
        _renderer.Dispose();
        _scene.Dispose();
        _gpu.Dispose();
        _window.Dispose();
    }

    void OpenScene()
    {
        _scene.Dispose();
        _scene = new PlaceScene(_place, _quality, _hour);
    }

    Renderer NewRenderer(Quality quality, float scale) =>
        new(_gpu, quality, _width, _height, new(quality == Quality.Low ? scale * ResolutionManager.Reduced : scale)) { Grain = 0 };

    /// <summary>The robots in the picture. After a victory it is only the winner, as the loser lies elsewhere.</summary>
    List<Fighter> Shown
    {
        get
        {
            if (_empty)
                return [];
            return Movement.Name == "win" ? [_fight.Fighters[0]] : [.. _fight.Fighters];
        }
    }

    Demonstration NewFight()
    {
        Demonstration fight = new(_pair[0], _pair[1]);
        foreach (Fighter fighter in fight.Fighters)
            fighter.Looks = fighter.Looks with { Damage = _damage, Rank = _rank };
        return fight;
    }

    void Draw()
    {
        Surroundings surroundings = _scene.Surroundings;
        _arena.Cell = surroundings.Cell;
        _arena.Jolt = _fight.Effects.Shake * _fight.Effects.Shake;
        _arena.Lit = _arena.Light(_hour);
        _arena.Move(_fight.Time);
        Viewpoint camera = _fight.Filmed(View);
        View view = (Movement.Flight != null ? _framing.Move(camera) : camera).Shaken(Aspect, _fight.Effects.Shake, _fight.Time);
        _renderer.Draw(new(view, _arena, _arena.Lit, Shown, _fight.Effects) { Surroundings = surroundings });
    }
}
