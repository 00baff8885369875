using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.FTUE_CHECKPOINT;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <summary>A lesson of the tutorial in the menu: Wren says a line, and then the control that it is about is shown.</summary>
/// <param name="Chapter">Saved. With <paramref name="State"/>, it names the lesson's nodes in content/screens/FtueMenu.xml.</param>
/// <param name="Fight">The fight of the first ladder that comes next.</param>
/// <param name="Page">The page that opens for it.</param>
/// <param name="WaitsForPage">Whether Wren only speaks when the page has stopped moving.</param>
/// <param name="Dimmed">How long the page is dark, and cannot be used.</param>
/// <param name="Pointer">Seconds from her line's end until something points at a control of the page.</param>
/// <param name="Back">The lesson to which Escape leads back.</param>
/// <param name="OnPage">What it does with the page.</param>
/// <param name="OnPageAfter">Seconds until then, if the page's cards have to stop moving first.</param>
/// <param name="AfterLine">What it does with the page when her line is complete.</param>
public sealed record MenuLesson(FTUE_CHECKPOINT Chapter, FTUE_CHECKPOINT_STATES State, int? Fight = null, string Page = "", bool WaitsForPage = false,
    Dimmed Dimmed = Dimmed.Never, float Pointer = 1, MenuLesson? Back = null,
    Action<MainMenuContoller, FtueMenu>? OnPage = null, float OnPageAfter = 0, Action<MainMenuContoller>? AfterLine = null)
{
    public static readonly MenuLesson
        FirstFight = new(CHECKPOINT_0, CHECKPOINT_STATES_1, Fight: 0, Page: TIER_SELECTION_SCREEN, WaitsForPage: true, Dimmed: Dimmed.Always, OnPage: BeginEvening),
        FirstReward = new(CHECKPOINT_0, CHECKPOINT_MAX) { Line = "CHECKPOINT_ANIM_STATES_0_1_3" },

        OpenQuests = new(CHECKPOINT_1, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN, WaitsForPage: true, Dimmed: Dimmed.DuringLine),
        GoToShop = new(CHECKPOINT_1, CHECKPOINT_STATES_2, Page: PREFIGHT_SCREEN, Dimmed: Dimmed.DuringLine,
            OnPage: (menu, _) => menu.obj_UserDataScreen.FreeCorner()),
        ChooseRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_3, Page: SHOP_SCREEN, Back: GoToShop,
            OnPage: (menu, hints) => hints.TapAt([.. menu.Screen<ShopScreen>().RecommendedPlaces()]), OnPageAfter: 1),
        BuyRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_4),
        ConfirmPurchase = new(CHECKPOINT_1, CHECKPOINT_STATES_4A),

        OpenTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN),
        PutRobotIntoTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_2, Page: EDIT_TEAM_SCREEN, Back: OpenTeam, OnPage: ShowDrag, OnPageAfter: 0.5f),
        LeaveTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_3, Pointer: 0.1f,
            OnPage: (menu, _) => menu.Screen<EditTeamScreen>().DeactiveColliders(), OnPageAfter: 0.5f),
        ReturnToFight = new(CHECKPOINT_2, CHECKPOINT_STATES_4A, Page: PREFIGHT_SCREEN),

        SecondFight = new(CHECKPOINT_3, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN),

        ChooseForPromotion = new(CHECKPOINT_4, CHECKPOINT_STATES_1, Fight: 2, Page: PREFIGHT_SCREEN, WaitsForPage: true, Dimmed: Dimmed.Always,
            AfterLine: menu => menu.Screen<PreFightScreen>().AnimateCardFtueRankUp()),
        Promote = new(CHECKPOINT_4, CHECKPOINT_STATES_2, Dimmed: Dimmed.Always, Back: ChooseForPromotion,
            AfterLine: menu => menu.Screen<UpgradeCardScreen>().AnimateFtueUpgradeBtn()),
        LeaveWorkbench = new(CHECKPOINT_4, CHECKPOINT_STATES_3, Dimmed: Dimmed.Always),

        ThirdFight = new(CHECKPOINT_5, CHECKPOINT_STATES_1, Fight: 2, Page: PREFIGHT_SCREEN, Dimmed: Dimmed.Always);

    static readonly MenuLesson[] All =
    [
        FirstFight, FirstReward, OpenQuests, GoToShop, ChooseRobot, BuyRobot, ConfirmPurchase, OpenTeam, PutRobotIntoTeam, LeaveTeam, ReturnToFight,
        SecondFight, ChooseForPromotion, Promote, LeaveWorkbench, ThirdFight,
    ];

    /// <summary>The current lesson; null in the ring and after the tutorial.</summary>
    public static MenuLesson? Now => Course.IsActive ? Array.Find(All, lesson => (lesson.Chapter, lesson.State) == (Course.Now.Chapter, Course.Now.State)) : null;

    public bool IsNow => Now == this;

    /// <summary>Whether Wren has said her line, and the player is to use the control.</summary>
    public bool IsExplained => IsNow && FtueController.Instance.Shown == Control;

    /// <summary>The node of Wren's line.</summary>
    public string Line { get; private init; } = NodeOf(Chapter, State, 1);

    /// <summary>The node that is shown after it.</summary>
    public string Control { get; } = NodeOf(Chapter, State, 2);

    /// <summary>The player has reached this lesson: the display shows what to do.</summary>
    public void Begin()
    {
        (Course.Now.Chapter, Course.Now.State) = (Chapter, State);
        Course.Now.Show();
    }

    /// <summary>Called when the page has stopped moving, so that Wren can speak.</summary>
    public void PageReady()
    {
        if (WaitsForPage)
            FtueController.Instance.m_FtueMenu?.Begin(this);
    }

    /// <summary>Such as CHECKPOINT_ANIM_STATES_1_3_2, for part 2 of CHECKPOINT_STATES_3 in chapter 1.</summary>
    static string NodeOf(FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES state, int part) => $"{state}_{part}".Replace("STATES", $"ANIM_STATES_{(int)chapter}");

    static void BeginEvening(MainMenuContoller menu, FtueMenu hints)
    {
        menu.Screen<TierSelectScreen>().PlayUnlockAnimation();
        hints.BeginEvening();
    }

    /// <summary>Shows how to drag the first card of the list to the second slot of the team.</summary>
    static void ShowDrag(MainMenuContoller menu, FtueMenu hints)
    {
        if (menu.Screen<EditTeamScreen>().WayIntoTeam is var (card, place))
            hints.SetHandCard(card, place);
    }
}

/// <summary>How long a lesson keeps the page below dark.</summary>
public enum Dimmed
{
    Never,
    DuringLine,
    Always,
}
