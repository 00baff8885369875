namespace Clankdown.Rules;

/// <summary>Runs one fight between two teams. Whatever lives as long as the fight is made here, and robots reach it by <see cref="AnimationController.Fight"/>.</summary>
public sealed partial class TagTeamController
{
    public AutoAlignManager m_autoAlignManager;

    readonly BasicGesturesSample _gestures;
    readonly Pulse _pulse;

    /// <summary>Builds both teams. Nobody is visible before <see cref="InitTeam"/>.</summary>
    public TagTeamController(ChosenFight chosen)
    {
        Fights.Running = this;
        Report = new(chosen);
        Time = new(chosen);
        Players = new(this, RobotType.PLAYER);
        Opponents = new(this, RobotType.OPPONENT);
        Buffs = new(this);
        Recovery = new(this);

        Input = new(this);
        _gestures = new Node("Gesture Input Handler").Add(new BasicGesturesSample(this));
        QuickTime = new(this);
        RivalsTags = new(this);
        m_autoAlignManager = new(this);

        Node teams = new("TagTeam");
        _pulse = teams.Add(new Pulse(this));
        Build(Players, chosen.Players, new Node("Players", teams), home: "Player");
        Build(Opponents, chosen.Rivals, new Node("Opponents", teams), home: "Opponent");
        Robots = [.. Players.Robots, .. Opponents.Robots];
        Input.Close();
    }

    /// <summary>What happens, and how it ends.</summary>
    public FightAnalysisData Report { get; }

    /// <summary>What the player has chosen: who fights, where, and by which rules.</summary>
    public ChosenFight Chosen => Report.Chosen;

    /// <summary>All that is different in it, each rule with its number.</summary>
    public OrderedDictionary<SpecialRule, float> Rules => Chosen.Rules;

    /// <summary>The player's team.</summary>
    public TagTeam Players { get; }

    public TagTeam Opponents { get; }

    /// <summary>Those of both teams.</summary>
    public AnimationController[] Robots { get; }

    /// <summary>The AI that tags for the opponents.</summary>
    public AITaggingController RivalsTags { get; }

    /// <summary>What the player asks for.</summary>
    public SwipeInputBuffer Input { get; }

    /// <summary>The quick-time event, if one is running.</summary>
    public QTEventManager QuickTime { get; }

    /// <summary>What all rivals know of the player.</summary>
    public PlayerModel PlayerModel { get; } = new();

    public BuffsInFight Buffs { get; }

    /// <summary>The skills and synergies of all robots.</summary>
    public SkillsInFight Skills { get; } = new();

    public MatchClock Time { get; }

    public FightView View { get; private set; } = new();

    internal Recovery Recovery { get; }

    public GameState State { get; private set; }

    /// <summary>Whether both robots in the ring may act: not before the start, and not during a tag or a pause.</summary>
    public bool IsRunning => State == GameState.Fight_With_AI;

    public bool IsTagging => State == GameState.GetIn_GetOut;
    public bool IsPaused => State == GameState.GamePaused;

    /// <summary>Whether one side has lost.</summary>
    public bool IsDecided => State == GameState.Win_Animation || IsOver;

    public bool IsOver => State == GameState.GameOver;

    /// <summary>The result of a decided fight of the career or of a challenge.</summary>
    public FightResult? Result { get; private set; }

    public TagTeam Team(RobotType side) => side == RobotType.PLAYER ? Players : Opponents;

    /// <param name="home">The node of the arena where its robots stand at first.</param>
    void Build(TagTeam team, IEnumerable<RobotCardInfo> cards, Node bench, string home)
    {
        Node place = Node.Named(home) ?? throw new InvalidOperationException("Current Scene does not has player/opponent game object.");
        foreach (RobotCardInfo card in cards)
            team.Add(card, bench, place);
        if (!Rules.ContainsKey(SpecialRule.NoSkills))
            Skills.Add(team);
    }

    /// <summary>A step of the fight: who acts, in which order. The screens have passed on their keys and buttons before it, clips and <see cref="Walk"/> come after it.</summary>
    public void Update()
    {
        Input.Step();
        CountTime();
        Players.CountLock();
        Opponents.CountLock();
        Buffs.Step();
        if (IsRunning)
        {
            Skills.Hear(Players.Fighter.News(RingMoment.Step));
            Recovery.Step();
            StepTags();
        }
        RivalsTags.Step();
        QuickTime.Step();
        foreach (AnimationController robot in Robots)
        {
            if (!robot.IsShown)
                continue;

            robot.Step();
            robot.specialMeter.Step();
        }
        if (App.Current.Input.PressedAny)
            SkipEnd();
        if (State == GameState.Win_Animation)
            Cheer();
        PlayerModel.Watch(Players.Fighter);
        Opponents.Fighter.m_objAIComponent?.Step();
        m_autoAlignManager.Step();
        _gestures.Step();       // last, so that a guard which is released in the very step of a hit still counts
    }

    /// <summary>Moves the robots as far as their clips have carried them in this step.</summary>
    void Walk()
    {
        foreach (AnimationController robot in Robots)
            if (robot.IsShown)
                robot.Footwork.Step();
    }

    public void Pause() => SetState(GameState.GamePaused);

    /// <summary>The robots may act: after the first bell, a tag or a pause.</summary>
    public void Resume() => SetState(GameState.Fight_With_AI);

    /// <summary>The player leaves the ring, during the fight or after its result.</summary>
    public void Leave() => SetState(GameState.Init);

    /// <summary>Ends the fight, whether it was over or not.</summary>
    public void Clear()
    {
        if (Fights.Running != this)
            return;

        Leave();
        Fights.Running = null;
    }

    /// <summary>Also sets the time scale.</summary>
    public void SetState(GameState state)
    {
        if (state == State)
            return;

        switch (state)
        {
            case GameState.Init or GameState.Fight_With_AI or GameState.Win_Animation:
                Clock.Game.Scale = 1;
                break;
            case GameState.GamePaused:
                Clock.Game.Scale = 0;
                break;
        }
        State = state;
    }

    /// <summary>Something has happened in the ring. Whatever depends on that follows here, and everybody hears the same.</summary>
    internal void Tell(RingEvent news)
    {
        Players.Fighter.specialMeter.Hear(news);
        Opponents.Fighter.specialMeter.Hear(news);
        if (IsRunning || news.At == RingMoment.Start)
            Skills.Hear(news);
        Report.Events.Add(news);
        Report.Wounds.Hear(news);
        QuestTarget.HappenedInRing.Send(Report, news);
        View.Hear(news);
        PlayerModel.Hear(news);
        Opponents.Fighter.m_objAIComponent?.Hear(news);
    }

    /// <summary>Counts the time of the fight, and that of the player's robot in the ring. The seconds that the last robot of a side takes to fall are not counted.</summary>
    void CountTime()
    {
        Time.Step(isRunning: (IsRunning || IsTagging) && !Players.IsBeaten && !Opponents.IsBeaten);
        if (!Time.IsRunning)
            return;

        Players.Fighter.Record.Seconds += Clock.Game.Step;
        Report.Wounds.Watch(Players.Fighter.state);
        if (Time.IsOver)
            LoseByTime();
    }

    /// <summary>Steps the fight with the scene.</summary>
    sealed class Pulse(TagTeamController fight) : Component
    {
        public void Call(Action later, float seconds) => After(seconds, later);

        protected override void OnStep() => fight.Update();
        protected override void OnLateStep() => fight.Walk();
    }
}
