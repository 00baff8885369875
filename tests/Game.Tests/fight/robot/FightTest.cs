using System.Numerics;
using System.Text;
using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>Two teams in a ring, driven by input codes and watched step by step.</summary>
public abstract class FightTest : EngineTest
{
    /// <summary>Of all robots, whatever the tables say.</summary>
    protected const float Armor = 590, Power = 30;

    const float Edge = 5.5f;

    readonly StringBuilder _film = new();
    string _shown = "";

    protected FightTest(int seed = 0) : base(seed)
    {
        ArtContent.Register();
        Course.Now.Lesson = Lesson.Over;
        Fights.Chosen = new PlainFight();
    }

    protected TagTeamController Teams { get; private set; } = null!;
    protected AnimationController Player => Teams.Players.Fighter;
    protected AnimationController Rival => Teams.Opponents.Fighter;

    /// <summary>What the player does with mouse and keys, as long as it stands here.</summary>
    protected Hands Hands { get; set; }

    protected float Distance => Vector3.Distance(Player.Node.World, Rival.Node.World);

    /// <summary>The robots have their own skills, and the rivals a mind. Tests of single blows want neither.</summary>
    protected bool IsWhole { get; init; }

    /// <summary>Somebody shows the fight.</summary>
    protected bool IsWatched { get; init; } = true;

    /// <summary>Rivals tag out when they are hurt.</summary>
    protected bool RivalsTag { get; set; }

    /// <summary>What happened, a line for each step in which a state or somebody's health changed.</summary>
    protected override string Film => _film.ToString();

    protected void Fight(string players = "bubbles", string opponents = "bubbles")
    {
        List<RobotCardInfo> borrowed = [.. players.Split(' ').Select(robot => new RobotCardInfo(Enum.Parse<eRobotCardName>(robot)) { BaseAPS = new(Armor, Power) })];
        List<RivalRobotCardInfo> rivals = [.. opponents.Split(' ').Select(robot => new RivalRobotCardInfo(Enum.Parse<eRobotCardName>(robot)) { BaseAPS = new(Armor, Power) })];
        Fights.Chosen = SampleFights.Between(borrowed, rivals, Fights.Chosen!);
        InGameController.InScene?.Node.Destroy();       // the last fight's
        if (IsWatched)
            Engine.Content.MakePart("screens/parts/ingame_menu_960x640");
        _ = new Node("Player") { Position = new Vector3(-0.81f, 0, 0), Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2) };
        _ = new Node("Opponent") { Position = new Vector3(0.81f, 0, 0), Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI / 2) };
        Node ring = new("Ring") { Layer = "Ring" };
        ring.Add<Fence>().Reach = Edge;

        Teams = new TagTeamController(Fights.Chosen!);
        foreach (AnimationController robot in Teams.Robots)
            AddQuickTimeEvents(robot);
        Teams.InitTeam(0, 0, IsWatched ? fight => new RingView(fight) : null);
        Teams.Opponents.LockSeconds = RivalsTag ? 0 : float.PositiveInfinity;
        Teams.m_autoAlignManager.m_alignTimer = float.PositiveInfinity;      // nobody walks unless a test wants it
        if (!IsWhole)
        {
            Teams.Skills.All.Clear();
            Teams.Opponents.Robots.ForEach(robot => robot.m_objAIComponent = null);
        }
        Teams.Input.Open();
        Teams.Resume();
        Run(3);
    }

    /// <summary>A special rule of the next fight.</summary>
    protected static void Rule(SpecialRule rule, float value) => Fights.Chosen!.Rules[rule] = value;

    protected static float LostBy(AnimationController robot) => robot.m_objHealthSystem.MaxHealth - robot.m_objHealthSystem.CurrentHealth;

    protected void Tap() => Teams.Input.AddInputToBuffer(SwipeDirection.Tap);
    protected void Swipe() => Teams.Input.AddInputToBuffer(SwipeDirection.Right);

    /// <summary>For whoever looks at each step.</summary>
    protected virtual void Watch() { }

    protected override void Step()
    {
        App.Step(Hands);
        Watch();
        (string player, string rival) = (Show(Player), Show(Rival));
        if (player + rival != _shown)
            _film.AppendLine($"{(int)Math.Round(Clock.Real.Now * 60),5} {player} <-{Distance,5:0.00} -> {rival}");
        _shown = player + rival;
    }

    static string Show(AnimationController robot) =>
        $"{robot.state,-18}{(robot.bIsReadyToAct ? '*' : ' ')}{robot.m_objHealthSystem.CurrentHealth,6:0.0}{robot.specialMeter.SpecialPowerPoints,5:0}";

    /// <summary>Those of the light combo and the first two specials, unless the clips have them already.</summary>
    static void AddQuickTimeEvents(AnimationController robot)
    {
        int hit = (int)MathF.Round(robot.animInfoList[(int)eCharacterState.LP3]!.hitFrameTime * 30);
        foreach ((string move, int frame, string handler, string text) in (ReadOnlySpan<(string, int, string, string)>)
            [("lp3", hit + 1, "StartQTE", "QTESwipeRand"), ("sp1", 30, "StartSpecialQTE", "QTESpecialTap"), ("sp2", 45, "StartSpecialQTE", "QTESpecialRand")])
            if (robot.Node.Own<ClipPlayer>()[$"{robot.Card.m_strRobotName}_{move}"] is { Events.Count: 0 } clip)
                clip.Events.Add(new ClipEvent(handler, frame / 30f, text));
    }
}
