using System.Diagnostics;
using System.Globalization;
using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Desktop;
using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>
/// A fight by the game's own rules, as the player sees it: pictures side by side, by the seconds since the bell.
/// With given moves nothing else happens (one that begins with "!" is the rival's); without any, a bot fights for the player.
/// </summary>
sealed class Sparring : IDisposable
{
    const float LongestSeconds = 240;

    const string Weak = "weak";         // in place of a move: the next blow ends it

    static readonly eCharacterState[] Specials = [eCharacterState.SP1, eCharacterState.SP2, eCharacterState.SP3];

    readonly int _width, _height;
    readonly PictureWindow _window;
    readonly HeadlessHost _host;
    readonly App _app;
    readonly SceneView _scene;
    readonly InterfaceView? _interface;
    readonly FightBot? _bot;
    readonly List<(float At, string Move)> _moves;
    float _time;        // since the bell, or since the scene began
    List<double>? _spent;           // milliseconds for each picture, if they are to be measured

    Sparring(TrialFight fight, Quality quality, bool hasHud, bool hasCountdown, IEnumerable<(float, string)> moves, int width, int height)
    {
        (_width, _height) = (width, height);
        _window = new PictureWindow(width, height);
        _host = new HeadlessHost { Window = new(width, height) };
        _moves = [.. moves];
        _bot = _moves.Count == 0 ? new FightBot(Skill.Practised) : null;
        _app = new App(_host, seed: 1);
        ArtContent.Register();
        QualityLevel.Choose((EQualityLevel)quality);
        fight.Start();
        _scene = new SceneView(_app, quality, Folders.OfThisSystem().Cache);
        _interface = hasHud ? new InterfaceView(_app) : null;
        while (hasCountdown ? TagTeamController.Instance_TagteamController?.m_objGameCamera?.Robot2 == null : GameStateMachine.State != GameState.Fight_With_AI)
            _app.Step();
        if (_bot == null)
            foreach (RobotData robot in Teams.m_objOpponentRobots)
                robot.m_acRobot.m_objAIComponent!.Enabled = false;
    }

    static TagTeamController Teams => TagTeamController.Instance_TagteamController!;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "arena robots tier quality at from every count columns width hud countdown pace size");
        string file = args.Word(0, "the picture's file");
        string[] robots = args.List("robots") ?? ["jackhammer+bubbles+hazmat", "kawaii+ronin+oni"];
        var moves = (args.Word(1) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(move => (Arguments.ToNumber(move.Split('@')[1]), move.Split('@')[0]));
        Quality quality = Enum.TryParse(args.Text("quality"), true, out Quality wanted) ? wanted : Quality.High;
        Moment[] moments = args.List("at")?.Select(Moment.Read).ToArray()
            ?? [.. Enumerable.Range(0, (int)args.Number("count", 12)).Select(i => new Moment("", args.Number("from", 1) + i * args.Number("every", 0.1f)))];
        int[] size = [.. (args.Text("size") ?? $"{PictureWindow.Width}x{PictureWindow.Height}").Split('x').Select(int.Parse)];
        int width = (int)args.Number("width", moments.Length == 1 ? size[0] + 2 : 480);
        TrialFight fight = new() { Arena = args.Text("arena") ?? Stage.Arenas[0], Players = robots[0].Split('+'), Opponents = robots[1].Split('+'), Tier = (int)args.Number("tier", 1) };

        using Sparring shown = new(fight, quality, args.Has("hud"), args.Has("countdown"), moves, size[0], size[1]);
        if (args.Has("pace"))
            shown._spent = [];
        Sheet sheet = new((int)args.Number("columns", 4), moments.Length, width, width * size[1] / size[0]);
        foreach (Moment moment in moments)
            sheet.Add(shown.Capture(moment), moments.Length == 1 ? "" : $"{shown._time:0.00} {Teams.GetCurrentPlayer().m_acRobot.state} {Teams.GetCurrentOpponent().m_acRobot.state}");
        sheet.Save(file);
        if (shown._spent is { } spent)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{spent.Count} pictures: {spent.Order().ElementAt(spent.Count / 2):0.0} ms at the median, {spent.Order().ElementAt(spent.Count * 95 / 100):0.0} ms for the slowest twentieth, {spent.Max():0} ms at worst; {Environment.WorkingSet >> 20} MB"));
        return shown._host.Errors.Distinct();
    }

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
        do
        {
            PictureWindow.Show(Draw);
            Thread.Sleep(_scene.IsComplete ? 0 : 20);
        }
        while (!_scene.IsComplete);
        if (moment.Move != "")
            WaitFor(moment.Move);
        for (float until = moment.Move == "" ? moment.Seconds : _time + moment.Seconds; _time < until;)
            Step();
        while (_interface is { IsComplete: false })
            PictureWindow.Show(Draw);
        return PictureWindow.Capture(Draw);
    }

    /// <summary>Until the robot begins this move. A special that is wanted comes as soon as it can.</summary>
    void WaitFor(string move)
    {
        eCharacterState wanted = Enum.Parse<eCharacterState>(move.TrimStart('!'), ignoreCase: true);
        do
        {
            if (Specials.Contains(wanted) && GameStateMachine.State == GameState.Fight_With_AI && RobotOf(move).bIsReadyToAct && !QTEventManager.Instance.IsActive)
                Begin(move);
            if (RobotOf(move).state != wanted)      // it may be refused, too
                Step();
            if (_time > LongestSeconds || GameStateMachine.State is GameState.GameWon or GameState.GameLose)
                throw new InvalidOperationException($"Nobody has begun {move}.");
        }
        while (RobotOf(move).state != wanted);
    }

    void Step()
    {
        foreach (var (when, move) in _moves)
            if (when >= _time && when < _time + 1 / 60f)
                Begin(move);
        _host.Step(_app, _bot?.Play() ?? default);
        _time += 1 / 60f;
        if (_spent == null)
        {
            _scene.Follow();
            return;
        }
        long start = Stopwatch.GetTimestamp();
        PictureWindow.Show(Draw);
        _spent.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    void Draw()
    {
        Raylib.ClearBackground(Color.Black);
        _scene.Draw(_width, _height);
        _interface?.Draw(_width, _height);
    }

    static AnimationController RobotOf(string move) => (move[0] == '!' ? Teams.GetCurrentOpponent() : Teams.GetCurrentPlayer()).m_acRobot;

    static void Begin(string move)
    {
        AnimationController robot = RobotOf(move);
        if (move.TrimStart('!') == Weak)
        {
            robot.m_objHealthSystem!.CurrentHealth = 1;
            return;
        }
        eCharacterState state = Enum.Parse<eCharacterState>(move.TrimStart('!'), ignoreCase: true);
        if (Array.IndexOf(Specials, state) is >= 0 and var special)
        {
            robot.specialMeter!.FillToMax();
            robot.PerformSpecialMove(Specials[special]);
        }
        else
            robot.SetState(state, 0.05f);
    }

    /// <summary>So many seconds after the bell, or after a robot has begun a move: "HP2+0.3", "!SP1".</summary>
    readonly record struct Moment(string Move, float Seconds)
    {
        public static Moment Read(string text) => text.Split('+') switch
        {
            [var move, var later] => new(move, Arguments.ToNumber(later)),
            _ when char.IsAsciiDigit(text[0]) => new("", Arguments.ToNumber(text)),
            _ => new(text, 0),
        };
    }
}
