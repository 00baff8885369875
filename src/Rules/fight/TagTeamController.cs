namespace Clankdown.Rules;

/// <summary>Runs one fight: two teams, which of their robots are in the ring, and when they may tag.</summary>
public sealed partial class TagTeamController
{
    readonly TagTeam _players = new(), _opponents = new();
    readonly FightReporter _reporter;

    public AutoAlignManager m_autoAlignManager = null!;         // from when the first two meet
    public Node m_transPlayerSpawnObject = null!, m_transOpponentSpawnObject = null!;

    /// <summary>Builds both teams. Nobody is visible before <see cref="InitTeam"/>.</summary>
    public TagTeamController(List<TagRobotInfo> players, List<TagRobotInfo> opponents, FightView? view = null)
    {
        (_players.Rivals, _opponents.Rivals) = (_opponents, _players);
        _reporter = new(_players, _opponents);
        ForgetLastFight();
        Instance_TagteamController = this;
        View = view ?? new();
        View.Take();
        Recovery = new(_players, _opponents, View);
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
        maker.Build(_players, players, left);
        maker.Build(_opponents, opponents, right);
        _players.Robots.ForEach(robot => maker.Introduce(robot, _opponents.Robots, player));
        _opponents.Robots.ForEach(robot => maker.Introduce(robot, _players.Robots, opponent));
        foreach (RobotData robot in _players.Robots.Concat(_opponents.Robots))
            robot.m_goParent.On = false;

        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        input.ShouldLockBuffer = input.ShouldBlockInput = true;
        HasBuffs = ThisFight.HasBuffs && BuffSystem.Instance.m_ActiveBuffList != null;
    }

    public FightView View { get; }

    internal Recovery Recovery { get; }

    /// <summary>Whether both teams are ready.</summary>
    public static ref bool b_LoadingCompleted => ref App.State<Data>().LoadingCompleted;

    /// <summary>The running fight.</summary>
    public static ref TagTeamController? Instance_TagteamController => ref App.State<Data>().Instance;

    /// <summary>Ends the fight, whether it was over or not.</summary>
    public void Clear()
    {
        if (Instance_TagteamController != this)
            return;

        PassiveSkills.Instance.Clear();
        View.Clear();
        _reporter.Leave();
        Buff.OnBuffStateChangedEvent -= HearBuff;
        Instance_TagteamController = null;
    }

    internal TagTeam Team(RobotType side) => side == RobotType.PLAYER ? _players : _opponents;

    void ForgetLastFight()
    {
        Instance_TagteamController?.Clear();
        PassiveSkills.Init();
        PassiveSkills.Instance.Clear();
        _reporter.Begin();
        Buff.OnBuffStateChangedEvent += HearBuff;
        AITaggingController.Instance.Clear();
        b_LoadingCompleted = false;
        ClipOrders.Tag_eventAdddedAnimList = null;
        QTEventManager.Init();
    }

    sealed class Data
    {
        public bool LoadingCompleted;
        public TagTeamController? Instance;
    }
}
