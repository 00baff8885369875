namespace Clankdown.Rules;

/// <summary>Runs one fight between two teams. Whatever lives as long as the fight is made here, and robots reach it by <see cref="AnimationController.Fight"/>.</summary>
public sealed partial class TagTeamController
{
    public AutoAlignManager m_autoAlignManager = new Node("AutoAlignManager").Add<AutoAlignManager>();

    /// <summary>Builds both teams of the chosen fight. Nobody is visible before <see cref="InitTeam"/>.</summary>
    public TagTeamController(ChosenFight terms, FightView? view = null)
    {
        Instance_TagteamController = this;
        Report = FightAnalysisData.Begin(terms);
        View = view ?? new();
        Time = new(terms);
        (Players.Rivals, Opponents.Rivals) = (Opponents, Players);
        m_autoAlignManager.Fight = RivalsTags.Fight = QuickTime.Fight = Input.Fight = this;
        Buffs = new(this);
        Recovery = new(this);
        Reporter = new(Report, Players, Opponents);
        Reporter.Begin();
        if (Node.Named("Player") is not { } player || Node.Named("Opponent") is not { } opponent)
        {
            Log.Error("Current Scene does not has player/opponent game object.");
            return;
        }

        Node teams = new("TagTeam"), left = new("Players", teams), right = new("Opponents", teams);
        teams.Add<Pulse>().Fight = new Node("Gesture Input Handler").Add<BasicGesturesSample>().Fight = this;
        View.Begin(this);
        TeamMaker maker = new(this);
        maker.Build(Players, terms.Players, left);
        maker.Build(Opponents, terms.Rivals, right);
        Players.Robots.ForEach(robot => maker.Introduce(robot, player));
        Opponents.Robots.ForEach(robot => maker.Introduce(robot, opponent));
        foreach (RobotData robot in Players.Robots.Concat(Opponents.Robots))
            robot.m_goParent.On = false;

        FirstFight?.Prepare();
        Input.Close();
    }

    /// <summary>What happens, and how it ends.</summary>
    public FightAnalysisData Report { get; }

    /// <summary>What the player has chosen: who fights, and by which rules.</summary>
    public ChosenFight Terms => Report.Terms;

    /// <summary>The lessons, and all that they change; null in every fight but the first.</summary>
    public FirstFight? FirstFight => Terms.IsFirst ? field ??= new(this) : null;

    /// <summary>The player's team.</summary>
    public TagTeam Players { get; } = new();

    public TagTeam Opponents { get; } = new();

    /// <summary>The AI that tags for the opponents.</summary>
    public AITaggingController RivalsTags { get; } = new Node("AITaggingController").Add<AITaggingController>();

    /// <summary>What the player asks for.</summary>
    public SwipeInputBuffer Input { get; } = new Node("Swipe Input Buffer").Add<SwipeInputBuffer>();

    /// <summary>The quick-time event, if one is running.</summary>
    public QTEventManager QuickTime { get; } = new Node("QTEManager").Add<QTEventManager>();

    public BuffsInFight Buffs { get; }

    /// <summary>The skills and synergies of all robots.</summary>
    public SkillsInFight Skills { get; } = new();

    public FightView View { get; }

    internal FightReporter Reporter { get; }

    internal Recovery Recovery { get; }

    /// <summary>The running fight.</summary>
    public static ref TagTeamController? Instance_TagteamController => ref App.State<Data>().Instance;

    public TagTeam Team(RobotType side) => side == RobotType.PLAYER ? Players : Opponents;

    /// <summary>A step of the fight.</summary>
    public void Update()
    {
        CountTime();
        Players.CountLock();
        Opponents.CountLock();
        Buffs.Step();
        if (!IsRunning)
            return;

        FirstFight?.Step();
        Skills.Tell(new(FightMoment.Step));
        Recovery.Step();
        StepTags();
    }

    /// <summary>Ends the fight, whether it was over or not.</summary>
    public void Clear()
    {
        if (Instance_TagteamController != this)
            return;

        Leave();
        View.Clear();
        Reporter.Leave();
        Instance_TagteamController = null;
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
