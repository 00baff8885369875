namespace Clankdown.Game;

/// <summary>
/// The menu as a whole. Prepares all that it needs, opens the first screen, and passes Escape on to whatever is in front.
/// After that, <see cref="MainMenuContoller"/> on the same node leads from screen to screen.
/// </summary>
public sealed class GameMenu : Component
{
    public const string Music = "MENU_MUSIC";

    const float SecondsToWelcome = 1.4f, SecondsBetweenSaves = 3;

    bool _hasToldOfFullDisk;

    MainMenuContoller Pages => Node.Own<MainMenuContoller>();

    protected override void OnEnable() => Hear(Achievement.Accomplished, MedalNotices.TellOfMedal);

    protected override void OnStart()
    {
        App.Current.Input.MovesFocus = true;
        GameInitializer.Initialize();
        if (QuestSystem.OnGoingSet == null)
            QuestSystem.Instance.TurnTo(Career.Playing.Works);          // tasks make progress from the first screen on
        PopUpController.Init();
        After(0, InitScreen);
        Sounds.Music.Play(Music);
        After(SecondsToWelcome, WelcomeBack.Tell);
    }

    protected override void OnStep()
    {
        Saved.Game.ChargeBatteries();
        if (DailyExhibitionSystem.instance.currentExhibition is { IsOver: true })
            DailyExhibitionSystem.instance.SetupNext();
        if (App.Current.Input.Released(Key.Escape) && !ReelScreen.IsPlaying)
            PressBackKey();
    }

    protected override void OnDestroy() => App.Current.Input.MovesFocus = false;

    void PressBackKey()
    {
        if (NewRobotPresentation.Now is { } presentation)
            presentation.End();
        else if (PopUpController.IsOpen)
            PopUpController.Instance.DeviceBackKeyPressed();
        else if (MoreGameScreen.Now is { } others)
            others.Close();
        else if (Pages.Quests.IsMoving)
            return;
        else if (Pages.Quests.AnyPanelOpened())
            Pages.Quests.ClosePanelOnBackKey();
        else
            Pages.Page?.DeviceBackKeyPressed();
    }

    /// <summary>Tells the player once what could not be read, and where the damaged file is.</summary>
    static void TellOfDamagedRecords()
    {
        if (DamagedRecords.TakeMessage() is { } message)
            PopUpController.Tell("ui_save_title", message);
    }

    /// <summary>Tells the player once if the game cannot be saved, for example because the disk is full, and keeps trying.</summary>
    void WatchSaves()
    {
        After(SecondsBetweenSaves, WatchSaves);
        if (Prefs.CatchUp())
        {
            _hasToldOfFullDisk = false;
        }
        else if (!_hasToldOfFullDisk && !PopUpController.IsOpen)
        {
            _hasToldOfFullDisk = true;
            PopUpController.Tell("ui_save_title", Texts.Of("ui_save_refused"));
        }
    }

    void InitScreen()
    {
        Clock.Game.Scale = 1;
        if (!MenuRules.MayGoAnywhere)
            Parcels.SendWelcome();
        MenuLesson.CatchUp();
        if (MenuRules.MayGoAnywhere)
            PromotionalDeals.Instance.RefreshDeals();
        Pages.ShowNext();
        DailyExhibitionSystem.instance.CheckForInTransistExpiry();
        MedalNotices.TellOfMedals();
        TellOfDamagedRecords();
        WatchSaves();
    }
}
