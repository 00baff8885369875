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

    const int Width = PictureWindow.Width, Height = PictureWindow.Height;
    const float Shape = Width / (float)Height;

    readonly PictureWindow _window = new();
    readonly Gpu _gpu;
    readonly float _hour;
    readonly bool _won;             // with the light that comes on once the foreman is beaten
    Renderer _renderer;
    Quality _quality = Quality.High;
    string _place = Arenas[0];
    PlaceScene _scene;
    Arena _arena;
    Demonstration _fight;
    Framing _framing = new();
    (string Left, string Right) _pair = ("jackhammer", "kawaii");

    /// <param name="scale">How many times larger it is drawn first (supersampling).</param>
    public PictureStage(float scale = 1, float hour = 12, bool isWon = false)
    {
        (_hour, _won) = (hour, isWon);
        _gpu = new Gpu(Cast.Folder);
        _renderer = NewRenderer(_quality, scale);
        _arena = ArenaReader.Load(Cast.Folder, _place, _won);
        _scene = new PlaceScene(_place, _quality, _hour);
        _fight = new(_pair.Left, _pair.Right);
    }

    public bool IsWithoutRobots { get; init; }

    public Viewpoint View { get; set; } = Viewpoint.Fight;

    public Gpu Gpu => _gpu;

    /// <summary>The left robot's clip.</summary>
    public Movement Movement => _fight.Fighters[0].Movement;

    public void Choose(Quality quality, float scale = 1)
    {
        _renderer.Dispose();
        _renderer = NewRenderer(_quality = quality, scale);
        OpenScene();
    }

    public void Enter(string arena, (string Left, string Right)? pair = null)
    {
        Arena left = _arena;
        _arena = ArenaReader.Load(Cast.Folder, _place = arena, _won);
        _gpu.Forget(left.Meshes);
        OpenScene();
        _pair = pair ?? _pair;
        _fight = new(_pair.Left, _pair.Right);
    }

    public void Step(float dt)
    {
        _fight.Step(dt);
        _scene.Step();
        if (Movement.Flight != null)
            _framing.Follow(_fight.Filmed(View), Shape, Shown, isFights: false, hasDisplay: true, dt);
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
        (_fight, _framing) = (new(_pair.Left, _pair.Right), new());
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
        _pair.Left = robot ?? _pair.Left;
        _fight = new(_pair.Left, _pair.Right);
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
        new(_gpu, quality, Width, Height, new(quality == Quality.Low ? scale * ResolutionManager.Reduced : scale)) { Grain = 0 };

    /// <summary>The robots in the picture. After a victory it is only the winner, as the loser lies elsewhere.</summary>
    List<Fighter> Shown
    {
        get
        {
            if (IsWithoutRobots)
                return [];
            return Movement.Name == "win" ? [_fight.Fighters[0]] : [.. _fight.Fighters];
        }
    }

    void Draw()
    {
        Surroundings surroundings = _scene.Surroundings;
        _arena.Cell = surroundings.Cell;
        _arena.Jolt = _fight.Effects.Shake * _fight.Effects.Shake;
        _arena.Lit = _arena.Light(_hour);
        _arena.Move(_fight.Time);
        Viewpoint camera = _fight.Filmed(View);
        View view = (Movement.Flight != null ? _framing.Move(camera) : camera).Shaken(Shape, _fight.Effects.Shake, _fight.Time);
        _renderer.Draw(new(view, _arena, _arena.Lit, Shown, _fight.Effects) { Surroundings = surroundings });
    }
}
