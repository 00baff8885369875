namespace Clankdown.Game;

/// <summary>Manages the fight's screens, one at a time, and leads from its end to the result.</summary>
public sealed class InGameController : Component
{
    /// <summary>The bus of the fight's sound effects.</summary>
    public const string EffectsBus = "InGameSFX";

    const float TimeOverSeconds = 1;

    /// <summary>The current screen; null until the first bell.</summary>
    public Node? m_objCurrentScreen;

    bool _wantsPause;

    /// <summary>The controller of the running fight; null outside a fight.</summary>
    public static InGameController? InScene => Node.Named("ingame_menu")?.Get<InGameController>();

    /// <summary>The fight that the screens show. They are made before it.</summary>
    public TagTeamController Fight { get; private set; } = null!;

    public HUDScreen m_objHUDScreen => Node.Find<HUDScreen>(InGameScreenNames.HUDSCREEN);

    /// <summary>The quick-time events, which are shown over all screens.</summary>
    public QTEManager Arrows => field ??= Node.All<QTEManager>().First();

    internal void Begin(TagTeamController fight)
    {
        Fight = fight;
        Arrows.Begin(fight);
        ShowLessons(isShown: true);
    }

    /// <summary>Replaces the current screen by another one.</summary>
    public void ShowScreen(string name)
    {
        bool isFight = name == InGameScreenNames.HUDSCREEN;
        HideCurrentScreen();
        ShowLessons(isFight);
        if (!isFight)
            floatingText.ClearAll();
        m_objCurrentScreen = Node[name];
        m_objCurrentScreen.Own<BaseScreen>().ShowScreen();
    }

    /// <summary>Shows the result of the fight.</summary>
    public void ShowWinScreen()
    {
        Arrows.HideQTE();
        ShowScreen(Fight.Chosen.IsFirstLesson ? InGameScreenNames.WINSCREENFTUE : InGameScreenNames.WINSCREEN);
        FightMusic.PlayResult(Fight.Report.IsWon);
    }

    public void HideCurrentScreen() => m_objCurrentScreen?.Own<BaseScreen>().HideScreen();

    public void HideALLInGameScreen()
    {
        foreach (BaseScreen screen in Node.All<BaseScreen>())
            screen.HideScreen();
    }

    public bool IsValidForPause() => Fight.IsRunning || Fight.IsTagging;

    /// <summary>The time is up: the ring freezes for a moment, then comes the result.</summary>
    public void MatchTimeUp()
    {
        if (PostProcessing.OfFight is { Enabled: true } picture)
            picture.m_bIsPaused = true;
        Run(ShowTimeOver());
    }

    protected override void OnStart()
    {
        After(0, HideALLInGameScreen);
        _wantsPause = App.Current.IsPaused;
    }

    protected override void OnStep()
    {
        if (!App.Current.Input.Released(Key.Escape))
            return;

        if (IsValidForPause())
        {
            MenuSounds.PlayTap();
            OpenPauseMenu();
        }
        else
            m_objCurrentScreen?.Get<BaseScreen>()?.DeviceBackKeyPressed();
    }

    /// <summary>A pause begins at the end of a step, so that everything in this step still reaches the display.</summary>
    protected override void OnLateStep()
    {
        if (!_wantsPause || Fight.State == GameState.Init)
            return;

        _wantsPause = false;
        if (!IsValidForPause())
            return;

        Sounds.Music.Paused = Sounds.Bus(EffectsBus).Paused = true;
        ShowScreen(InGameScreenNames.PAUSESCREEN);
        Log.Debug("PAUSE SCREEN CALLED");
    }

    /// <summary>Opens the pause menu when the player leaves the window. A fight that is about to begin waits for it.</summary>
    protected override void OnPause(bool paused) => _wantsPause = paused && (IsValidForPause() || Fight.State == GameState.Init);

    protected override void OnDestroy() => Sounds.Abandon(EffectsBus);

    internal void OpenPauseMenu() => _wantsPause = true;

    IEnumerable<Wait> ShowTimeOver()
    {
        yield return Wait.RealSeconds(TimeOverSeconds);
        ShowWinScreen();
    }

    void ShowLessons(bool isShown) => Node.Search(nameof(FtueIngame))?.On = isShown && Fight.Chosen.IsFirstLesson;
}
