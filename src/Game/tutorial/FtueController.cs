namespace Clankdown.Game;

/// <summary>
/// The onboarding: leads a new player through the menu between the first fights. <see cref="Course"/> stores the progress, this class shows the lessons;
/// those in the ring are shown by <see cref="FtueIngame"/>. Screens begin the next lesson through <see cref="MenuLesson"/>, without knowing this class.
/// </summary>
public sealed class FtueController : Component
{
    internal const string RecordKey = "FtueData", Separator = "|||";
    const float ShopHandsDelay = 1, TeamHandDelay = 0.5f, BlockDelay = 0.5f;          // until the cards have stopped moving

    public ref FTUE_CHECKPOINT_STATES m_FtueCheckPointStates => ref Course.Now.State;
    public ref bool IsReadyToAct => ref Course.Now.IsReadyToAct;

    public static FtueController Instance => One<FtueController>("FtueController", survives: true);

    public FTUE_CHECKPOINT m_FtueCheckPoint { get => Course.Now.Chapter; set => Course.Now.Chapter = value; }

    /// <summary>The loaded menu, and the hints over it; null during a fight.</summary>
    public MainMenuContoller? m_MainMenuController { get => field is { Alive: true } ? field : null; private set; }
    public FtueMenu? m_FtueMenu { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>Goes on to another lesson of the chapter.</summary>
    public void GoOn(FTUE_CHECKPOINT_STATES lesson)
    {
        m_FtueCheckPointStates = lesson;
        Course.Now.Show();
    }

    /// <summary>Reads the saved lesson, if there is one.</summary>
    public bool LoadFromPrefs()
    {
        string record = Prefs.GetText(RecordKey);
        if (record.Split(Separator) is not [var chapter, var lesson, ..])
            return false;

        if (!TryRead(chapter, out FTUE_CHECKPOINT checkpoint) || !TryRead(lesson, out FTUE_CHECKPOINT_STATES state))
        {
            Log.Error($"{RecordKey} is \"{record}\", which is no place in the tutorial.");
            return false;
        }
        m_FtueCheckPoint = checkpoint;
        m_FtueCheckPointStates = state;
        return true;
    }

    public override string ToString() => $"{(int)m_FtueCheckPoint}{Separator}{(int)m_FtueCheckPointStates}";

    /// <summary>Called when the menu has opened.</summary>
    public void SetMenuController(MainMenuContoller menu)
    {
        m_MainMenuController = menu;
        m_FtueMenu = Node.Named(nameof(FtueMenu))?.Get<FtueMenu>();
        m_FtueMenu?.Node.Get<FtueAnchorReset>()?.ResetAnchors();
        if (!Course.IsActive)
            m_FtueMenu?.Node.On = false;
        if (QuestMenuController.Instance is { } quests)
            quests.Covered = HideBehind;
    }

    /// <summary>Called when the menu closes. Drops the references to it, so that it does not stay in memory.</summary>
    public void LeaveMenu()
    {
        m_MainMenuController = null;
        m_FtueMenu = null;
    }

    /// <summary>Called when Escape is pressed. Leads back to the previous lesson, and from the first one to the works, where a press leads to the lesson again.</summary>
    public void GoBack()
    {
        if (MenuLesson.Now?.Back is { } before)
            before.Begin();
        else if (MenuLesson.LeaveTeam.IsNow || MenuLesson.LeaveWorkbench.IsNow)
            m_FtueMenu?.LeaveAsAsked();
        else if (m_MainMenuController is { Page: { } page } menu)
        {
            if (menu.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN)
                StopTalking();
            page.DeviceBackKeyPressed();
        }
    }

    /// <summary>Shows a part of the lesson beside those that are visible.</summary>
    internal void Add(FTUE_CHECKPOINT_ANIM_STATES part) => m_FtueMenu?.NewMakeStateActive(m_FtueCheckPoint, part, clear: false);

    protected override void OnEnable()
    {
        Hear(() => ref PlayTypeEffect.TextFinished, TypingFinished);
        Hear(() => ref Course.Now.Showing, ShowLesson);
        Hear(() => ref Course.Now.PageReady, BeginLine);
        Hear(() => ref Course.Now.ChapterDone, HideMenu);
        Hear(() => ref Debut.Covered, HideBehind);
    }

    /// <summary>Takes over the place that an older version has saved, once.</summary>
    protected override void OnStart()
    {
        LoadFromPrefs();
        Prefs.Delete(RecordKey);
    }

    void ShowLesson()
    {
        Cancel(ProcessMenuCTAEvent);
        if (m_MainMenuController is { } menu && MenuLesson.Now is { } lesson)
            Begin(lesson, menu);
    }

    void Begin(MenuLesson lesson, MainMenuContoller menu)
    {
        if (lesson == MenuLesson.OpenQuests && PlayerGameData.Instance.OwnedRobotCardNameList.Count > Garage.TeamSize)
        {
            MenuLesson.OpenTeam.Begin();            // already bought, but the game was closed right after it
            return;
        }
        if (lesson.Fight is { } fight)
            Prepare(fight);
        if (lesson.Page != "")
            Open(lesson.Page);
        if (lesson.Line == null)
            m_FtueMenu?.MakeStateActive(lesson.Chapter, lesson.State);
        else if (!lesson.WaitsForPage)
            m_FtueMenu?.NewMakeStateActive(lesson.Chapter, lesson.Line.Value, clear: true);
        if (lesson.Beside is { } part)
            Add(part);
        PreparePage(lesson, menu);
        if (lesson.Dimmed == Dimmed.Never)
            m_FtueMenu?.HideBG();
    }

    /// <summary>What some lessons need from the page below.</summary>
    void PreparePage(MenuLesson lesson, MainMenuContoller menu)
    {
        if (lesson == MenuLesson.FirstFight)
        {
            menu.Screen<TierSelectScreen>().PlayUnlockAnimation();
            m_FtueMenu?.BeginEvening();
        }
        else if (lesson == MenuLesson.GoToShop)
        {
            menu.obj_UserDataScreen.FreeCorner();
        }
        else if (lesson == MenuLesson.ChooseRobot)
        {
            After(ShopHandsDelay, PointAtRobots);
        }
        else if (lesson == MenuLesson.PutRobotIntoTeam)
        {
            After(TeamHandDelay, PointIntoTeam);
        }
        else if (lesson == MenuLesson.LeaveTeam)
        {
            After(BlockDelay, () => m_MainMenuController?.Screen<EditTeamScreen>().DeactiveColliders());
        }
    }

    /// <summary>Shows hands that tap at the robots which are worth buying.</summary>
    void PointAtRobots()
    {
        if (MenuLesson.ChooseRobot.IsNow && m_MainMenuController is { } menu)
            m_FtueMenu?.TapAt([.. menu.Screen<ShopScreen>().RecommendedPlaces()]);
    }

    /// <summary>Shows how to drag the first card of the list to the second slot of the team.</summary>
    void PointIntoTeam()
    {
        if (m_MainMenuController?.Screen<EditTeamScreen>().WayIntoTeam is var (card, place))
            m_FtueMenu?.SetHandCard(card, place);
    }

    /// <summary>Called when the page of a lesson has stopped moving.</summary>
    void BeginLine()
    {
        if (MenuLesson.Now is { WaitsForPage: true, Line: { } line })
            Add(line);
    }

    void HideMenu() => m_FtueMenu?.HideMenuFtue();

    void StopTalking()
    {
        Cancel(ProcessMenuCTAEvent);
        HideMenu();
    }

    /// <summary>Hides the tutorial while the list of quests or a new robot covers the screen.</summary>
    void HideBehind(bool isCovered)
    {
        if (Course.IsActive)
            m_FtueMenu?.Node.On = !isCovered;
    }

    /// <summary>Called when a line is complete. Shows what the player can do now.</summary>
    void TypingFinished()
    {
        if (m_FtueMenu == null || m_MainMenuController is not { } menu || MenuLesson.Now is not { } lesson)
            return;

        if (lesson.Control is { } control)
            Add(control);
        if (lesson.Pointer is { } delay)
            After(delay, ProcessMenuCTAEvent);
        if (lesson.Dimmed != Dimmed.Always)
            m_FtueMenu.HideBG();
        if (lesson == MenuLesson.ChooseForPromotion)
            menu.Screen<PreFightScreen>().AnimateCardFtueRankUp();
        else if (lesson == MenuLesson.Promote)
            menu.Screen<UpgradeCardScreen>().AnimateFtueUpgradeBtn();
    }

    void ProcessMenuCTAEvent() => m_FtueMenu?.MakeStateCTAActive(m_FtueCheckPoint, m_FtueCheckPointStates);

    /// <summary>Sets the next fight, which is one of the first ladder.</summary>
    static void Prepare(int fight) => Career.ChooseFight(new(0, 0, fight));

    /// <summary>Opens a screen for a lesson, without a way back.</summary>
    void Open(string screen)
    {
        if (m_MainMenuController is { } menu && menu.CurrentScreenName != screen)
            menu.PushScreen(screen, updateList: false);
    }

    static bool TryRead<T>(string number, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(number, out int read);
        value = (T)Enum.ToObject(typeof(T), read);
        return isNumber && Enum.IsDefined(value);
    }
}
