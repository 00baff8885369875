namespace Clankdown.Rules;

/// <summary>
/// The lessons of the tutorial. RingLesson.cs says what those in the ring are about, MenuLesson.cs all others.
/// The hundreds are the chapter, the rest is the lesson's number there (<see cref="LessonPlace"/>).
/// </summary>
public enum Lesson
{
    FirstFight,

    LightBlow,
    LightCombo,
    HeavyBlow,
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

    OpenQuests = 100,
    GoToShop = 101,
    ChooseRobot = 103,
    BuyRobot = 105,

    OpenTeam = 200,
    PutRobotIntoTeam = 201,
    LeaveTeam = 203,

    SecondFight = 300,

    Over = 600,
}
