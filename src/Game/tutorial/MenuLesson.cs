using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>A lesson of the tutorial in the menu: Wren says a line, and then the control that it is about is shown. Both are nodes in content/screens/FtueMenu.xml.</summary>
/// <param name="Fight">The fight of the first ladder that comes next.</param>
/// <param name="Page">The page that opens for it.</param>
/// <param name="WaitsForPage">Whether Wren only speaks when the page has stopped moving.</param>
/// <param name="Dimmed">How long the page is dark, and cannot be used.</param>
/// <param name="Pointer">Seconds from her line's end until something points at a control of the page.</param>
/// <param name="Back">The lesson to which Escape leads back.</param>
/// <param name="OnPage">What it does with the page.</param>
/// <param name="OnPageAfter">Seconds until then, if the page's cards have to stop moving first.</param>
/// <param name="AfterLine">What it does with the page when her line is complete.</param>
public sealed record MenuLesson(Lesson Id, int? Fight = null, string Page = "", bool WaitsForPage = false,
    Dimmed Dimmed = Dimmed.Never, float Pointer = 1, Lesson? Back = null,
    Action<MainMenuContoller, FtueMenu>? OnPage = null, float OnPageAfter = 0, Action<MainMenuContoller>? AfterLine = null)
{
    static readonly MenuLesson[] All =
    [
        new(Lesson.FirstFight, Fight: 0, Page: TIER_SELECTION_SCREEN, WaitsForPage: true, Dimmed: Dimmed.Always, OnPage: BeginEvening),
        new(Lesson.FirstReward) { Line = "CHECKPOINT_ANIM_STATES_0_1_3" },

        new(Lesson.OpenQuests, Fight: 1, Page: PREFIGHT_SCREEN, WaitsForPage: true, Dimmed: Dimmed.DuringLine),
        new(Lesson.GoToShop, Page: PREFIGHT_SCREEN, Dimmed: Dimmed.DuringLine,
            OnPage: (menu, _) => menu.obj_UserDataScreen.FreeCorner()),
        new(Lesson.ChooseRobot, Page: SHOP_SCREEN, Back: Lesson.GoToShop,
            OnPage: (menu, hints) => hints.TapAt([.. menu.Screen<ShopScreen>().RecommendedPlaces()]), OnPageAfter: 1),
        new(Lesson.BuyRobot),
        new(Lesson.ConfirmPurchase),

        new(Lesson.OpenTeam, Fight: 1, Page: PREFIGHT_SCREEN),
        new(Lesson.PutRobotIntoTeam, Page: EDIT_TEAM_SCREEN, Back: Lesson.OpenTeam, OnPage: ShowDrag, OnPageAfter: 0.5f),
        new(Lesson.LeaveTeam, Pointer: 0.1f,
            OnPage: (menu, _) => menu.Screen<EditTeamScreen>().DeactiveColliders(), OnPageAfter: 0.5f),
        new(Lesson.ReturnToFight, Page: PREFIGHT_SCREEN),

        new(Lesson.SecondFight, Fight: 1, Page: PREFIGHT_SCREEN),

        new(Lesson.ChooseForPromotion, Fight: 2, Page: PREFIGHT_SCREEN, WaitsForPage: true, Dimmed: Dimmed.Always,
            AfterLine: menu => menu.Screen<PreFightScreen>().AnimateCardFtueRankUp()),
        new(Lesson.Promote, Dimmed: Dimmed.Always, Back: Lesson.ChooseForPromotion,
            AfterLine: menu => menu.Screen<UpgradeCardScreen>().AnimateFtueUpgradeBtn()),
        new(Lesson.LeaveWorkbench, Dimmed: Dimmed.Always),

        new(Lesson.ThirdFight, Fight: 2, Page: PREFIGHT_SCREEN, Dimmed: Dimmed.Always),
    ];

    /// <summary>The current lesson; null in the ring and after the tutorial.</summary>
    public static MenuLesson? Now => Array.Find(All, lesson => Course.IsAt(lesson.Id));

    /// <summary>Whether Wren has said her line, and the player is to use the control.</summary>
    public bool IsExplained => FtueController.Instance.Shown == Control;

    /// <summary>The node of Wren's line.</summary>
    public string Line { get; private init; } = NodeOf(Id, 1);

    /// <summary>The node that is shown after it.</summary>
    public string Control { get; } = NodeOf(Id, 2);

    /// <summary>Called when the page has stopped moving, so that Wren can speak.</summary>
    public void PageReady()
    {
        if (WaitsForPage)
            FtueController.Instance.m_FtueMenu?.Begin(this);
    }

    /// <summary>Such as CHECKPOINT_ANIM_STATES_1_3_2, for part 2 of CHECKPOINT_STATES_3 in chapter 1.</summary>
    static string NodeOf(Lesson lesson, int part) => $"{lesson.State}_{part}".Replace("STATES", $"ANIM_STATES_{(int)lesson.Chapter}");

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
