namespace Clankdown.Rules;

/// <summary>Runs one fight between two teams.</summary>
public sealed partial class TagTeamController
{
    readonly FightReporter _reporter;

    public AutoAlignManager m_autoAlignManager = null!;         // from when the first two meet
    public Node m_transPlayerSpawnObject = null!, m_transOpponentSpawnObject = null!;

    /// <summary>Builds both teams. Nobody is visible before <see cref="InitTeam"/>.</summary>
    public TagTeamController(List<TagRobotInfo> players, List<TagRobotInfo> opponents, FightView? view = null)
    {
        (Players.Rivals, Opponents.Rivals) = (Opponents, Players);
        _reporter = new(Players, Opponents);
        ForgetLastFight();
        Instance_TagteamController = this;
        View = view ?? new();
        View.Take();
        Recovery = new(Players, Opponents, View);
        if (Node.Named("Player") is not { } player || Node.Named("Opponent") is not { } opponent)
        {
            Log.Error("Current Scene does not has player/opponent game object.");
            return;
        }

        Node teams = new("TagTeam"), left = new("Players", teams), right = new("Opponents", teams);
        (m_transPlayerSpawnObject, m_transOpponentSpawnObject) = (player, opponent);
        teams.Add<Pulse>().Fight = this;
        View.Begin(player);
        TeamMaker maker = new(this, View);
        maker.Build(Players, players, left);
        maker.Build(Opponents, opponents, right);
        Players.Robots.ForEach(robot => maker.Introduce(robot, player));
        Opponents.Robots.ForEach(robot => maker.Introduce(robot, opponent));
        foreach (RobotData robot in Players.Robots.Concat(Opponents.Robots))
            robot.m_goParent.On = false;

        SwipeInputBuffer.Instance.Close();
    }

    /// <summary>The player's team.</summary>
    public TagTeam Players { get; } = new();

    public TagTeam Opponents { get; } = new();

    public FightView View { get; }

    internal Recovery Recovery { get; }

    /// <summary>The running fight.</summary>
    public static ref TagTeamController? Instance_TagteamController => ref App.State<Data>().Instance;

    public TagTeam Team(RobotType side) => side == RobotType.PLAYER ? Players : Opponents;

    /// <summary>A step of the fight.</summary>
    public void Update()
    {
        CountTime();
        BuffSystem.Instance.GetActiveBuff()?.UpdateBuffWhileSwapping();
        if (!GameStateMachine.IsRunning)
            return;

        PassiveSkills.Instance.Step();
        Recovery.Step();
        StepTags();
    }

    /// <summary>Ends the fight, whether it was over or not.</summary>
    public void Clear()
    {
        if (Instance_TagteamController != this)
            return;

        PassiveSkills.Instance.Clear();
        View.Clear();
        _reporter.Leave();
        Buff.OnBuffStateChangedEvent -= BuffsInFight.Hear;
        Instance_TagteamController = null;
    }

    void ForgetLastFight()
    {
        Instance_TagteamController?.Clear();
        PassiveSkills.Init();
        PassiveSkills.Instance.Clear();
        _reporter.Begin();
        Buff.OnBuffStateChangedEvent += BuffsInFight.Hear;
        AITaggingController.Init();
        ClipOrders.Tag_eventAdddedAnimList = null;
        QTEventManager.Init();
    }

    /// <summary>Updates the fight before its robots.</summary>
    sealed class Pulse : Component
    {
        public TagTeamController Fight = null!;

        protected override int Order => -1;

        protected override void OnStep() => Fight.Update();
    }

    sealed class Data
    {
        public TagTeamController? Instance;
    }
}
