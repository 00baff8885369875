namespace Clankdown.Game;

/// <summary>The root of an arena: creates both teams and starts the countdown.</summary>
public sealed partial class InitGame : Component
{
    const float IntroDelay = 0.5f;
    const float CountDownDelay = 0.3f;

    /// <summary>The countdown before the fight, while it counts.</summary>
    public Countdown? m_objCountdown;

    public TagTeamController? m_objTagTeamController;

    Node? _names;
    IDisposable? _saving;

    protected override void OnCreate()
    {
        _saving = Prefs.Behind();
        StatsData.Instance.ResetGameStatsOnStart();
        if (NextFight.Now.Mode == eGameModes.CHALLENGES)
            ChallengesQNA.SendQNA(ChallengesQNA.CH_FIGHT_START);
        AchievementsController.EarnedInFight.Clear();
        GameStateMachine.SetState(GameState.Init);
        Tag_InstantiateGame();
        Decorate();
    }

    protected override void OnStart()
    {
        NameBoth();
        After(IntroDelay, BeginGame);
    }

    /// <summary>Shows the names together with the robots: without a loading screen before it, a fight is dark at first.</summary>
    protected override void OnStep()
    {
        if (_names is { Alive: true, On: false } && App.Current.Host.ShowsScene)
            _names.On = true;
    }

    protected override void OnDestroy()
    {
        m_objTagTeamController?.Clear();
        m_objTagTeamController = null;
        _saving?.Dispose();
    }

    /// <summary>While both robots greet, their names are shown beside them; a hidden team has none yet.</summary>
    void NameBoth()
    {
        _names = Content.Make("countdown/names");
        if (_names == null || m_objTagTeamController is not { } teams)
            return;

        _names.On = false;
        _names.Search<Label>("own").Term = $"{teams.Players.InRing.m_objRobotInfo.m_eRobotName}_name";
        _names.Search<Label>("rival").Term = GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_HIDDEN) == null ? $"{teams.Opponents.InRing.m_objRobotInfo.m_eRobotName}_name" : "";
    }

    void BeginGame()
    {
        After(CountDownDelay, StartCountDown);
        InGameController.PlayArenaThemeMusic();
    }

    void StartCountDown()
    {
        Node count = Content.Make("countdown/countdown") ?? new Node("countdown");
        m_objCountdown = count.GetOrAdd<Countdown>();
        m_objCountdown.delegateActionAfterFadeOut = CountDownFinish;
        m_objCountdown.play();
    }

    void CountDownFinish()
    {
        m_objCountdown?.Node.Destroy();
        m_objCountdown = null;
        _names?.Destroy();
        m_objTagTeamController?.Input.Open();
        InGameController.InScene?.ShowScreen(InGameScreenNames.HUDSCREEN);
        GameStateMachine.SetState(GameState.Fight_With_AI);
        if (ThisFight.TeachesMoves)
            FtueController.Instance.ProcessCheckPoint();
    }

    static void Decorate()
    {
        string feast = GameVariables.Get("ACTIVATE_CHRISTMAS") == "1" ? "_christmas"
            : GameVariables.Get("ACTIVATE_HALLOWEEN") == "1" ? "_halloween" : "";
        string path = $"arena_decoration/{App.Current.Scene}{feast}";
        if (feast.Length > 0 && Content.Has<Action<Node>>(path))
            Content.Make(path);
    }
}
