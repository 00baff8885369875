namespace Clankdown.Game;

/// <summary>
/// Controls the scene Trailer: the terms, then the opening. Meanwhile it starts the parts of the game,
/// which may go on during the loading screen.
/// </summary>
public sealed partial class VideoPlayer : Component
{
    const string FirstLaunchKey = "isFirstLaunch";
    const string VersionKey = "PrefsGameVersion";           // the version of the game that has saved last
    const float SecondsToParts = 5, ShortWait = 0.2f;

    bool _hasBegun;

    /// <summary>Whether parts of the game that the menu needs have not been started yet.</summary>
    public static bool IsStartingParts
    {
        get => App.State<Data>().IsStarting;
        private set => App.State<Data>().IsStarting = value;
    }

    protected override void OnStart()
    {
        BindPopUps();
        HandleFTUEData();
        if (HasAgreed)
            After(ShortWait, BeginOpening);
        else
            ShowLegalPopup();
        BaseScreen.SelectDefaultLangauge();
    }

    /// <summary>Escape closes a document, or asks whether to quit without agreeing to the terms.</summary>
    protected override void OnStep()
    {
        if (!_legal.On || !App.Current.Input.Released(Key.Escape))
            return;

        if (_legal["Center/sub_section"].On)
            ShowLegalPopup();
        else
            ShowSubSection("exit_title", "exit_message", asksToQuit: true);
    }

    void BeginOpening()
    {
        IsStartingParts = true;
        After(SecondsToParts, StartParts);
        PlayVideo();
    }

    /// <summary>Starts the game's parts after a while, or as soon as the player has left the title.</summary>
    void StartParts()
    {
        if (_hasBegun)
            return;

        _hasBegun = true;
        Run(StartEach());
    }

    IEnumerable<Wait> StartEach()
    {
        Prefs.Set(VersionKey, Installation.Version);
        yield return Wait.For(Run(GameInitializer.InitializeSmoothly()));
        IsStartingParts = false;
    }

    /// <summary>Plays the opening. It can be skipped, except at the first launch.</summary>
    internal void PlayVideo()
    {
        bool isFirstLaunch = Prefs.GetText(FirstLaunchKey, "0") == "0";
        if (isFirstLaunch)
            Prefs.Set(FirstLaunchKey, "1");
        TitleVideo.Play(canBeSkipped: !isFirstLaunch, () =>
        {
            StartParts();
            OpenMenu();
        });
    }

    internal static void OpenMenu() => SceneChange.To(eArena.GameMenu);

    static void HandleFTUEData()
    {
        Explained.IsFirstLaunch = !Prefs.Has(VersionKey);
        OldTutorials.Forget(Prefs.GetText(VersionKey, PlayerPrefData.GetSavedGameVersion()));
    }

    sealed class Data
    {
        public bool IsStarting;
    }
}
