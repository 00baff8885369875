using static Clankdown.Game.MenuScreenNames;
using static Clankdown.Rules.FTUE_CHECKPOINT;
using static Clankdown.Rules.FTUE_CHECKPOINT_ANIM_STATES;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <summary>A lesson of the tutorial in the menu: Wren says a line, and then the control that it is about is shown.</summary>
/// <param name="Chapter">Saved. With <paramref name="State"/>, it names the nodes in content/screens/FtueMenu.xml that point at a control of the page below.</param>
/// <param name="Fight">The fight of the first ladder that comes next.</param>
/// <param name="Page">The page that opens for it.</param>
/// <param name="Line">The node of Wren's line.</param>
/// <param name="Beside">A node that is shown together with her line.</param>
/// <param name="WaitsForPage">Whether she only speaks when the page has stopped moving.</param>
/// <param name="Control">The node that is shown after her line.</param>
/// <param name="Pointer">Seconds from then until something points at a control of the page.</param>
/// <param name="Dimmed">How long the page is dark, and cannot be used.</param>
/// <param name="Back">The lesson to which Escape leads back.</param>
public sealed record MenuLesson(FTUE_CHECKPOINT Chapter, FTUE_CHECKPOINT_STATES State, int? Fight = null, string Page = "",
    FTUE_CHECKPOINT_ANIM_STATES? Line = null, FTUE_CHECKPOINT_ANIM_STATES? Beside = null, bool WaitsForPage = false,
    FTUE_CHECKPOINT_ANIM_STATES? Control = null, float? Pointer = null, Dimmed Dimmed = Dimmed.Never, MenuLesson? Back = null)
{
    public static readonly MenuLesson
        FirstFight = new(CHECKPOINT_0, CHECKPOINT_STATES_1, Fight: 0, Page: TIER_SELECTION_SCREEN, Line: CHECKPOINT_ANIM_STATES_0_1_1, WaitsForPage: true,
            Control: CHECKPOINT_ANIM_STATES_0_1_2, Dimmed: Dimmed.Always),
        FirstReward = new(CHECKPOINT_0, CHECKPOINT_MAX, Line: CHECKPOINT_ANIM_STATES_0_1_3, Beside: CHECKPOINT_ANIM_STATES_0_1_4),

        OpenQuests = new(CHECKPOINT_1, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_1_1_1, WaitsForPage: true,
            Pointer: 1, Dimmed: Dimmed.DuringLine),
        GoToShop = new(CHECKPOINT_1, CHECKPOINT_STATES_2, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_1_2_1, Control: CHECKPOINT_ANIM_STATES_1_2_2,
            Pointer: 1, Dimmed: Dimmed.DuringLine),
        ChooseRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_3, Page: SHOP_SCREEN, Line: CHECKPOINT_ANIM_STATES_1_3_1, Back: GoToShop),
        BuyRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_4),
        ConfirmPurchase = new(CHECKPOINT_1, CHECKPOINT_STATES_4A),

        OpenTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_2_1_1, Control: CHECKPOINT_ANIM_STATES_2_1_2, Pointer: 1),
        PutRobotIntoTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_2, Page: EDIT_TEAM_SCREEN, Line: CHECKPOINT_ANIM_STATES_2_2_1, Control: CHECKPOINT_ANIM_STATES_2_2_2,
            Back: OpenTeam),
        LeaveTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_3, Line: CHECKPOINT_ANIM_STATES_2_3_1, Control: CHECKPOINT_ANIM_STATES_2_3_2, Pointer: 0.1f),
        ReturnToFight = new(CHECKPOINT_2, CHECKPOINT_STATES_4A, Page: PREFIGHT_SCREEN),

        SecondFight = new(CHECKPOINT_3, CHECKPOINT_STATES_1, Fight: 1, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_3_1_1, Control: CHECKPOINT_ANIM_STATES_3_1_2),

        ChooseForPromotion = new(CHECKPOINT_4, CHECKPOINT_STATES_1, Fight: 2, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_4_1_1, WaitsForPage: true,
            Control: CHECKPOINT_ANIM_STATES_4_1_2, Dimmed: Dimmed.Always),
        Promote = new(CHECKPOINT_4, CHECKPOINT_STATES_2, Line: CHECKPOINT_ANIM_STATES_4_2_1, Beside: CHECKPOINT_ANIM_STATES_4_2_2,
            Dimmed: Dimmed.Always, Back: ChooseForPromotion),
        LeaveWorkbench = new(CHECKPOINT_4, CHECKPOINT_STATES_3, Dimmed: Dimmed.Always),

        ThirdFight = new(CHECKPOINT_5, CHECKPOINT_STATES_1, Fight: 2, Page: PREFIGHT_SCREEN, Line: CHECKPOINT_ANIM_STATES_5_1_1, Control: CHECKPOINT_ANIM_STATES_5_1_2,
            Dimmed: Dimmed.Always);

    static readonly MenuLesson[] All =
    [
        FirstFight, FirstReward, OpenQuests, GoToShop, ChooseRobot, BuyRobot, ConfirmPurchase, OpenTeam, PutRobotIntoTeam, LeaveTeam, ReturnToFight,
        SecondFight, ChooseForPromotion, Promote, LeaveWorkbench, ThirdFight,
    ];

    /// <summary>The current lesson; null in the ring and after the tutorial.</summary>
    public static MenuLesson? Now => Course.IsActive ? Array.Find(All, lesson => (lesson.Chapter, lesson.State) == (Course.Now.Chapter, Course.Now.State)) : null;

    public bool IsNow => Now == this;

    /// <summary>The player has reached this lesson: the display shows what to do.</summary>
    public void Begin()
    {
        (Course.Now.Chapter, Course.Now.State) = (Chapter, State);
        Course.Now.Show();
    }
}

/// <summary>How long a lesson keeps the page below dark.</summary>
public enum Dimmed
{
    Never,
    DuringLine,
    Always,
}
