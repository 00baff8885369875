using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>
/// A fight by the game's own rules, drawn as the game draws it: the given moves at the given seconds, and pictures side by side.
/// A move that begins with "!" is the rival's.
/// </summary>
sealed class Sparring : IDisposable
{
    const float Corner = 0.85f, Edge = 5.5f;

    static readonly eCharacterState[] Specials = [eCharacterState.SP1, eCharacterState.SP2, eCharacterState.SP3];

    readonly PictureWindow _window = new();
    readonly HeadlessHost _host = new();
    readonly App _app;
    readonly SceneView _view;
    readonly TagTeamController _teams;
    readonly List<(float At, string Move)> _moves;

    Sparring(string arena, string left, string right, Quality quality, IEnumerable<(float, string)> moves)
    {
        _moves = [.. moves];
        _app = new App(_host, seed: 1);
        ArtContent.Register();
        Globals.IsFTUEActive = false;
        PlayerGameData.Init();
        GameProgressionController.Init();
        Build(arena);
        foreach (string robot in left.Split('+'))
            GameProgressionController.Instance.m_objCurrentPlayerRobotCardInfoList.Add(new PlayerRobotCardInfo(robot));
        _teams = new TagTeamController(Team(left, RobotType.PLAYER), Team(right, RobotType.OPPONENT));
        _teams.m_objOpponentRobots.ForEach(robot => robot.m_acRobot.m_objAIComponent!.Enabled = false);
        _teams.InitTeam(0, 0);
        TagTeamController.b_LoadingCompleted = true;
        GameStateMachine.SetState(GameState.Fight_With_AI);
        _view = new SceneView(_app, quality, Folders.OfThisSystem().Cache);
    }

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "arena robots quality at columns width");
        string file = args.Word(0, "the picture's file");
        string[] robots = args.List("robots") ?? ["jackhammer", "kawaii"];
        var moves = (args.Word(1) ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(move => (Arguments.ToNumber(move.Split('@')[1]), move.Split('@')[0]));
        Quality quality = Enum.TryParse(args.Text("quality"), true, out Quality wanted) ? wanted : Quality.High;
        float[] moments = args.Numbers("at") ?? [0.5f];
        int width = (int)args.Number("width", moments.Length == 1 ? PictureWindow.Width + 2 : 480);
        using Sparring fight = new(args.Text("arena") ?? Stage.Arenas[0], robots[0], robots[1], quality, moves);
        Sheet sheet = new((int)args.Number("columns", 4), moments.Length, width, width * 9 / 16);
        foreach (float moment in moments)
            sheet.Add(fight.Capture(moment), $"{moment:0.00} {fight._teams.GetCurrentPlayer().m_acRobot.state} {fight._teams.GetCurrentOpponent().m_acRobot.state}");
        sheet.Save(file);
        return fight._host.Errors.Distinct();
    }

    public void Dispose()
    {
        _view.Dispose();
        _app.Dispose();
        _window.Dispose();
    }

    static void Build(string arena)
    {
        new Node("place").Add<Engine.Model>().Path = "arenas/" + arena;
        _ = new Node("ingame_menu").Add<InGameController>();
        _ = new Node("Player") { Position = new Vector3(-Corner, 0, 0), Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2) };
        _ = new Node("Opponent") { Position = new Vector3(Corner, 0, 0), Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI / 2) };
        new Node("Ring") { Layer = "Ring" }.Add<Fence>().Corners = [new(-Edge, -Edge), new(Edge, -Edge), new(Edge, Edge), new(-Edge, Edge)];
        Node camera = new("Game Camera") { Position = Viewpoint.Fight.Eye };
        camera.Add<Engine.Camera>().FieldOfView = Viewpoint.Fight.Fov;
        camera.LookAt(Viewpoint.Fight.Target);
        GameCamera fight = camera.Add<GameCamera>();
        (fight.Phi_Deg, fight.yOffset, fight.dMin, fight.rMin, fight.rMax, fight.MaxCamSpeed, fight.MaxOffsetSpeed) = (-3.4f, 1.2f, 3.2f, 5.9f, 11.5f, 6, 6);
    }

    static List<TagRobotInfo> Team(string robots, RobotType side) =>
        [.. robots.Split('+').Select((robot, i) => new TagRobotInfo(i, side, new RobotCardInfo(robot, true)))];

    Image Capture(float at)
    {
        while (!PictureIsReady())
            Thread.Sleep(20);
        for (float now = (float)Clock.Real.Now; now < at; now = (float)Clock.Real.Now)
        {
            foreach (var (when, move) in _moves)
                if (when > now - 1 / 60f && when <= now)
                    Begin(move);
            _app.Step();
            if ((float)Clock.Real.Now < at)
                PictureWindow.Show(() => _view.Draw(PictureWindow.Width, PictureWindow.Height));
        }
        return PictureWindow.Capture(() => _view.Draw(PictureWindow.Width, PictureWindow.Height));
    }

    bool PictureIsReady()
    {
        bool ready = false;
        PictureWindow.Show(() => ready = _view.Draw(PictureWindow.Width, PictureWindow.Height) && _view.IsComplete);
        return ready;
    }


    void Begin(string move)
    {
        bool isRival = move[0] == '!';
        AnimationController robot = (isRival ? _teams.GetCurrentOpponent() : _teams.GetCurrentPlayer()).m_acRobot;
        eCharacterState state = Enum.Parse<eCharacterState>(move.TrimStart('!'), ignoreCase: true);
        int special = Array.IndexOf(Specials, state) + 1;
        if (special == 0)
        {
            robot.SetState(state, 0.05f);
            return;
        }
        robot.specialMeter!.FillToMax();
        robot.specialMeter.PerformSpecialMove(special - 1);
    }
}
