namespace Clankdown.Rules;

/// <summary>The lessons of the tutorial, in the order in which they are taught. RingLesson.cs says what those in the ring are about, MenuLesson.cs all others.</summary>
public enum Lesson
{
    FirstFight,

    LightBlow,
    HeavyBlow,
    LightCombo,
    HeavyCombo,
    MeetBench,
    TagIn,
    GuardBlow,
    MeetMeter,
    FillFirst,
    FirstSpecial,
    FillSecond,
    SecondSpecial,
    FillThird,
    ThirdSpecial,

    FirstReward,

    OpenQuests,
    GoToShop,
    ChooseRobot,
    BuyRobot,

    OpenTeam,
    PutRobotIntoTeam,
    LeaveTeam,

    SecondFight,

    Over,
}
