using static Clankdown.Rules.FTUE_CHECKPOINT_ANIM_STATES;

namespace Clankdown.Game;

/// <content>The lessons in the menu. In each step Wren says a line, and then the control that it is about is shown.</content>
public sealed partial class FtueController
{
    const float PointerDelay = 1, SoonDelay = 0.1f, BlockDelay = 0.5f;
    const float ShopHandsDelay = 1, TeamHandDelay = 0.5f;          // until the cards that the hands point at have stopped moving

    /// <summary>What follows a line: a part of the step and, after a delay, a pointer to a control of the screen below.</summary>
    readonly record struct AfterLine(FTUE_CHECKPOINT_ANIM_STATES? Shown = null, float? Pointer = null, bool StaysDark = false);

    static readonly Dictionary<MenuLesson, AfterLine> Follows = new()
    {
        [MenuLesson.FirstFight] = new(CHECKPOINT_ANIM_STATES_0_1_2, StaysDark: true),
        [MenuLesson.OpenQuests] = new(Pointer: PointerDelay),
        [MenuLesson.GoToShop] = new(CHECKPOINT_ANIM_STATES_1_2_2, PointerDelay),
        [MenuLesson.OpenTeam] = new(CHECKPOINT_ANIM_STATES_2_1_2, PointerDelay),
        [MenuLesson.PutRobotIntoTeam] = new(CHECKPOINT_ANIM_STATES_2_2_2),
        [MenuLesson.LeaveTeam] = new(CHECKPOINT_ANIM_STATES_2_3_2, SoonDelay),
        [MenuLesson.SecondFight] = new(CHECKPOINT_ANIM_STATES_3_1_2),
        [MenuLesson.ChooseForPromotion] = new(CHECKPOINT_ANIM_STATES_4_1_2, StaysDark: true),
        [MenuLesson.Promote] = new(StaysDark: true),
        [MenuLesson.ThirdFight] = new(CHECKPOINT_ANIM_STATES_5_1_2, StaysDark: true),
    };

    /// <summary>For each lesson on a screen of its own, the lesson to which Escape leads back.</summary>
    static readonly Dictionary<MenuLesson, MenuLesson> CameFrom = new()
    {
        [MenuLesson.ChooseRobot] = MenuLesson.GoToShop,
        [MenuLesson.PutRobotIntoTeam] = MenuLesson.OpenTeam,
        [MenuLesson.Promote] = MenuLesson.ChooseForPromotion,
    };

    /// <summary>The loaded menu, and the hints over it; null during a fight.</summary>
    public MainMenuContoller? m_MainMenuController { get => field is { Alive: true } ? field : null; private set; }
    public FtueMenu? m_FtueMenu { get => field is { Alive: true } ? field : null; private set; }

    Dictionary<MenuLesson, Action> Steps => field ??= new()
    {
        [MenuLesson.FirstFight] = () =>
        {
            Prepare(fight: 0);
            Open(MenuScreenNames.TIER_SELECTION_SCREEN);
            m_MainMenuController!.Screen<TierSelectScreen>().PlayUnlockAnimation();
            m_FtueMenu?.BeginEvening();
        },
        [MenuLesson.FirstReward] = () =>
        {
            Show(CHECKPOINT_ANIM_STATES_0_1_3);
            Show(CHECKPOINT_ANIM_STATES_0_1_4, clear: false);
            m_FtueMenu?.HideBG();
        },

        [MenuLesson.OpenQuests] = () =>
        {
            if (PlayerGameData.Instance.OwnedRobotCardNameList.Count > Garage.TeamSize)
            {
                MenuLesson.OpenTeam.Begin();            // already bought, but the game was closed right after it
                return;
            }
            Prepare(fight: 1);
            Open(MenuScreenNames.PREFIGHT_SCREEN);
        },
        [MenuLesson.GoToShop] = () =>
        {
            Open(MenuScreenNames.PREFIGHT_SCREEN);
            Show(CHECKPOINT_ANIM_STATES_1_2_1);
            m_MainMenuController!.obj_UserDataScreen.FreeCorner();
        },
        [MenuLesson.ChooseRobot] = () =>
        {
            Show(CHECKPOINT_ANIM_STATES_1_3_1);
            Open(MenuScreenNames.SHOP_SCREEN);
            m_FtueMenu?.HideBG();
            Cancel(PointAtRobots);
            After(ShopHandsDelay, PointAtRobots);
        },
        [MenuLesson.BuyRobot] = ShowPlain,
        [MenuLesson.ConfirmPurchase] = ShowPlain,

        [MenuLesson.OpenTeam] = () => Begin(fight: 1, CHECKPOINT_ANIM_STATES_2_1_1),
        [MenuLesson.PutRobotIntoTeam] = () =>
        {
            Open(MenuScreenNames.EDIT_TEAM_SCREEN);
            Show(CHECKPOINT_ANIM_STATES_2_2_1);
            m_FtueMenu?.HideBG();
            After(TeamHandDelay, PointIntoTeam);
        },
        [MenuLesson.LeaveTeam] = () =>
        {
            After(BlockDelay, BlockInputOnEditScreen);
            Show(CHECKPOINT_ANIM_STATES_2_3_1);
            m_FtueMenu?.HideBG();
        },
        [MenuLesson.ReturnToFight] = () =>
        {
            Open(MenuScreenNames.PREFIGHT_SCREEN);
            ShowPlain();
        },

        [MenuLesson.SecondFight] = () => Begin(fight: 1, CHECKPOINT_ANIM_STATES_3_1_1),

        [MenuLesson.ChooseForPromotion] = () =>
        {
            Prepare(fight: 2);
            Open(MenuScreenNames.PREFIGHT_SCREEN);
        },
        [MenuLesson.Promote] = () =>
        {
            Show(CHECKPOINT_ANIM_STATES_4_2_1);
            Show(CHECKPOINT_ANIM_STATES_4_2_2, clear: false);
        },
        [MenuLesson.LeaveWorkbench] = () => m_FtueMenu?.MakeStateActive(m_FtueCheckPoint, m_FtueCheckPointStates),

        [MenuLesson.ThirdFight] = () =>
        {
            Prepare(fight: 2);
            Show(CHECKPOINT_ANIM_STATES_5_1_1);
            Open(MenuScreenNames.PREFIGHT_SCREEN);
        },
    };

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
        if (CameFrom.TryGetValue(Lesson, out MenuLesson before))
            before.Begin();
        else if (Lesson == MenuLesson.LeaveTeam || Lesson == MenuLesson.LeaveWorkbench)
            m_FtueMenu?.LeaveAsAsked();
        else if (m_MainMenuController is { Page: { } page } menu)
        {
            if (menu.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN)
                StopTalking();
            page.DeviceBackKeyPressed();
        }
    }

    /// <summary>Called when the cards of the works have arrived.</summary>
    public void checkpoint_0_1a()
    {
        if (MenuLesson.FirstFight.IsNow)
            Show(CHECKPOINT_ANIM_STATES_0_1_1, clear: false);
    }

    /// <summary>Called when the animations of the prefight screen have ended: before the second fight, and before the first promotion.</summary>
    public void checkpoint_1_1() => Show(CHECKPOINT_ANIM_STATES_1_1_1);
    public void checkpoint_4_1() => Show(CHECKPOINT_ANIM_STATES_4_1_1, clear: false);

    void BeginLine()
    {
        if (MenuLesson.FirstFight.IsNow)
            checkpoint_0_1a();
        else if (MenuLesson.OpenQuests.IsNow)
            checkpoint_1_1();
        else if (MenuLesson.ChooseForPromotion.IsNow)
            checkpoint_4_1();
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

    /// <summary>Called when a line is complete. Shows what the player can do now.</summary>
    void TypingFinished()
    {
        if (!Course.IsActive || m_FtueMenu == null || m_MainMenuController is not { } menu || !Follows.TryGetValue(Lesson, out AfterLine next))
            return;

        if (next.Shown is { } shown)
            Show(shown, clear: false);
        if (next.Pointer is { } delay)
            After(delay, ProcessMenuCTAEvent);
        if (!next.StaysDark)
            m_FtueMenu.HideBG();
        if (Lesson == MenuLesson.ChooseForPromotion)
            menu.Screen<PreFightScreen>().AnimateCardFtueRankUp();
        else if (Lesson == MenuLesson.Promote)
            menu.Screen<UpgradeCardScreen>().AnimateFtueUpgradeBtn();
    }

    void ProcessMenuCTAEvent() => m_FtueMenu?.MakeStateCTAActive(m_FtueCheckPoint, m_FtueCheckPointStates);

    void BlockInputOnEditScreen() => m_MainMenuController?.Screen<EditTeamScreen>().DeactiveColliders();

    void Begin(int fight, FTUE_CHECKPOINT_ANIM_STATES line)
    {
        Prepare(fight);
        Open(MenuScreenNames.PREFIGHT_SCREEN);
        Show(line);
        m_FtueMenu?.HideBG();
    }

    /// <summary>Sets the next fight, which is one of the first ladder.</summary>
    static void Prepare(int fight)
    {
        PlayerGameData.Instance.m_PlayingTier = 0;
        GameProgressionController.Instance.LoadTierData(0);
        GameProgressionController.Instance.ChooseFight(ladder: 0, fight);
    }

    /// <summary>Opens a screen for a lesson, without a way back.</summary>
    void Open(string screen)
    {
        if (m_MainMenuController is { } menu && menu.CurrentScreenName != screen)
            menu.PushScreen(screen, updateList: false);
    }

    void Show(FTUE_CHECKPOINT_ANIM_STATES part, bool clear = true) => m_FtueMenu?.NewMakeStateActive(m_FtueCheckPoint, part, clear);

    /// <summary>Shows a lesson without dimming the screen.</summary>
    void ShowPlain()
    {
        m_FtueMenu?.MakeStateActive(m_FtueCheckPoint, m_FtueCheckPointStates);
        m_FtueMenu?.HideBG();
    }
}
