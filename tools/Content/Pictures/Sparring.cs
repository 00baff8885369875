using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Desktop;
using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>
/// Pictures of a real fight as the player sees it, at given seconds after the bell.
/// The robots either only make the given moves ("!" begins one of the rival's), or a bot fights for the player.
/// With --fight NUMBER it is a fight of check-fights, and the seconds are those of its reports.
/// </summary>
sealed class Sparring : IDisposable
{
    const float LongestSeconds = 240, SecondsToBell = 60;

    readonly int _width, _height;
    readonly PictureWindow _window;
    readonly HeadlessHost _host;
    readonly App _app;
    readonly SceneView _scene;
    readonly InterfaceView? _interface;
    readonly FightBot? _bot;
    readonly (float At, Order Order)[] _moves;
    float _time;        // seconds since the bell

    Sparring(TrialFight fight, Quality quality, bool hasHud, (float, Order)[] moves, int width, int height, int? number = null)
    {
        (_width, _height) = (width, height);
        _window = new PictureWindow(width, height);
        _host = number == null ? new HeadlessHost { Window = new(width, height) } : new HeadlessHost();
        _moves = moves;
        _bot = moves.Length == 0 ? new FightBot(Skill.Practised) : null;
        if (number is { } drawn)
            (fight, _bot) = FightCheck.Draw(drawn);
        _app = new App(_host, seed: number ?? 1);
        ArtContent.Register();
        QualityLevel.Choose(quality);
        fight.Start();
        _scene = new SceneView(_app, quality, Folders.OfThisSystem().Cache);
        _interface = hasHud ? new InterfaceView(_app) : null;
        if (number != null)
            return;

        if (!_host.Run(_app, SecondsToBell, () => Fights.Running is { IsRunning: true }))
            throw new InvalidOperationException($"The fight does not begin. {string.Join('\n', _host.Errors)}");
        if (_bot == null)
            Order.StandStill();
    }

    static TagTeamController Teams => Fights.Running!;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "arena robots fight tier quality at from every count hud size");
        string file = args.Word(0, "the picture's file");
        if ((args.List("robots") ?? ["jackhammer+bubbles+hazmat", "kawaii+ronin+oni"]) is not [var left, var right])
            throw new FormatException("--robots needs L+L+L,R+R+R");

        (float, Order)[] moves = [.. (args.Word(1) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(ReadMove)];
        Quality quality = args.Choice("quality", Quality.High);
        float from = args.Number("from", 1), every = args.Number("every", 0.1f);
        var series = Enumerable.Range(0, (int)args.Number("count", 12)).Select(i => new Moment(null, from + i * every));
        Moment[] moments = [.. args.List("at")?.Select(Moment.Read) ?? series];
        (int width, int height) = args.Size("size");
        int field = moments.Length == 1 ? width + 2 : 480;
        TrialFight fight = new()
        {
            Arena = Arguments.OneOf(PictureStage.Arenas, args.Text("arena") ?? PictureStage.Arenas[0]),
            Players = Team(left),
            Opponents = Team(right),
            Tier = (int)args.Number("tier", 1),
        };

        using Sparring shown = new(fight, quality, args.Has("hud"), moves, width, height,
            args.Has("fight") ? (int)args.Number("fight", 1) : null);
        Sheet sheet = new(4, moments.Length, field, field * height / width);
        foreach (Moment moment in moments)
            sheet.Add(shown.Capture(moment),
                moments.Length == 1 ? "" : $"{shown._time:0.00} {Teams.Players.Fighter.state} {Teams.Opponents.Fighter.state}");
        sheet.Save(file);
        return shown._host.Errors.Distinct();
    }

    static string[] Team(string names) => [.. names.Split('+').Select(name => Arguments.OneOf(Cast.All, name))];

    static (float At, Order Order) ReadMove(string text) =>
        text.Split('@') is [var order, var at] ? (Numeral.Read(at), Order.Read(order)) : throw new FormatException($"'{text}' should be MOVE@SECONDS");

    public void Dispose()
    {
        _interface?.Dispose();
        _scene.Dispose();
        _app.Dispose();
        _host.Dispose();
        _window.Dispose();
    }

    Image Capture(Moment moment)
    {
        WaitForScene();
        if (moment.Move is { } move)
            WaitFor(move);
        float until = moment.Move == null ? moment.Seconds : _time + moment.Seconds;
        while (_time < until)
            Step();
        WaitForScene();
        while (_interface is { IsComplete: false })
            PictureWindow.Show(Draw);
        return PictureWindow.Capture(Draw);
    }

    void WaitForScene()
    {
        do
        {
            PictureWindow.Show(Draw);
            Thread.Sleep(_scene.IsComplete ? 0 : 20);
        }
        while (!_scene.IsComplete);
    }

    /// <summary>Runs the fight until a robot begins this move. A given special begins as soon as possible.</summary>
    void WaitFor(Order move)
    {
        do
        {
            if (move.IsSpecial && move.IsAllowed)
                move.Give();
            if (!move.IsFollowed)       // the robot may not be ready
                Step();
            if (_time > LongestSeconds || Teams.IsOver)
                throw new InvalidOperationException($"No robot has begun {move.Move}.");
        }
        while (!move.IsFollowed);
    }

    void Step()
    {
        foreach (var (when, order) in _moves)
            if (when >= _time && when < _time + 1 / 60f)
                order.Give();
        _host.Step(_app, _bot?.Play() ?? default);
        _time += 1 / 60f;
        _scene.Follow();
    }

    void Draw()
    {
        Raylib.ClearBackground(Color.Black);
        _scene.Draw(_width, _height);
        _interface?.Draw(_width, _height);
    }

    /// <summary>Runs the fight to a moment: seconds after the bell, or after a robot has begun a move ("HP2+0.3", "!SP1").</summary>
    readonly record struct Moment(Order? Move, float Seconds)
    {
        public static Moment Read(string text) => text.Split('+') switch
        {
            [var move, var later] => new(Order.Read(move), Numeral.Read(later)),
            _ when char.IsAsciiDigit(text[0]) => new(null, Numeral.Read(text)),
            _ => new(Order.Read(text), 0),
        };
    }
}
