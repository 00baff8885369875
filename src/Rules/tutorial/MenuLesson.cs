using static Clankdown.Rules.FTUE_CHECKPOINT;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Rules;

/// <summary>A step of the tutorial in the menu: what the player should do there.</summary>
public readonly record struct MenuLesson(FTUE_CHECKPOINT Chapter, FTUE_CHECKPOINT_STATES State)
{
    public static readonly MenuLesson
        FirstFight = new(CHECKPOINT_0, CHECKPOINT_STATES_1),
        FirstReward = new(CHECKPOINT_0, CHECKPOINT_MAX),

        OpenQuests = new(CHECKPOINT_1, CHECKPOINT_STATES_1),
        GoToShop = new(CHECKPOINT_1, CHECKPOINT_STATES_2),
        ChooseRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_3),
        BuyRobot = new(CHECKPOINT_1, CHECKPOINT_STATES_4),
        ConfirmPurchase = new(CHECKPOINT_1, CHECKPOINT_STATES_4A),

        OpenTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_1),
        PutRobotIntoTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_2),
        LeaveTeam = new(CHECKPOINT_2, CHECKPOINT_STATES_3),
        ReturnToFight = new(CHECKPOINT_2, CHECKPOINT_STATES_4A),

        SecondFight = new(CHECKPOINT_3, CHECKPOINT_STATES_1),

        ChooseForPromotion = new(CHECKPOINT_4, CHECKPOINT_STATES_1),
        Promote = new(CHECKPOINT_4, CHECKPOINT_STATES_2),
        LeaveWorkbench = new(CHECKPOINT_4, CHECKPOINT_STATES_3),

        ThirdFight = new(CHECKPOINT_5, CHECKPOINT_STATES_1);

    /// <summary>Whether the tutorial is running and has reached this step.</summary>
    public bool IsNow => Course.IsActive && Course.Now.Lesson == this;

    /// <summary>The player has reached this step: the display shows what to do.</summary>
    public void Begin()
    {
        Course.Now.Lesson = this;
        Course.Now.Show();
    }
}
