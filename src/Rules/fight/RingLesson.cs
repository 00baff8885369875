using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Rules;

/// <summary>A lesson of the first fight: what the player should do in the ring, and how the display explains it.</summary>
/// <param name="State">The node of this name in content/screens/FtueIngame.xml shows where and how to press.</param>
/// <param name="Text">The key of its text.</param>
/// <param name="Event">Its name in the statistics.</param>
/// <param name="Input">The only moves that work meanwhile, apart from specials and tags.</param>
/// <param name="Goal">The move that completes it.</param>
/// <param name="Sections">It is complete when this many sections of the special meter are full.</param>
/// <param name="Keys">The keys for it, as the player reads them.</param>
/// <param name="Steps">How many steps are ticked off.</param>
/// <param name="Pointer">Seconds until something points at the button to press.</param>
/// <param name="Missed">Its text when it is repeated, because the player has missed the event of the special after it.</param>
public sealed record RingLesson(FTUE_CHECKPOINT_STATES State, string Text, string Event = "", SwipeDirection Input = SwipeDirection.None, eCharacterState? Goal = null,
    int Sections = 0, string Keys = "", int Steps = 1, bool MaySkip = false, float Pointer = 1, string Missed = "")
{
    public const eCharacterState AnyBlow = eCharacterState.None;
    const SwipeDirection AllBlows = SwipeDirection.Tap | SwipeDirection.Horizontal;

    static readonly string Light = $"@ui_mouse_left@ / {FightKeys.Light}", Heavy = $"@ui_mouse_drag@ / {FightKeys.Heavy}", Guard = $"@ui_mouse_right@ / {FightKeys.Guard}",
        Bench = string.Join(" / ", FightKeys.Bench);

    public static readonly RingLesson
        LightBlow = new(CHECKPOINT_STATES_2, "CHECKPOINT_0_2", "Tap_Light", SwipeDirection.Tap, AnyBlow, Keys: Light, Pointer: 2),
        HeavyBlow = new(CHECKPOINT_STATES_3, "CHECKPOINT_0_3", "Swipe_Heavy", SwipeDirection.Horizontal, AnyBlow, Keys: Heavy),
        LightCombo = new(CHECKPOINT_STATES_2A, "CHECKPOINT_0_2A", "Tap3", SwipeDirection.Tap, LP4, Keys: Light, Steps: 4, MaySkip: true),
        HeavyCombo = new(CHECKPOINT_STATES_3A, "CHECKPOINT_0_3A", "Swipe3", SwipeDirection.Horizontal, HP3, Keys: Heavy, Steps: 3, MaySkip: true),

        MeetBench = new(CHECKPOINT_STATES_4, "CHECKPOINT_0_4", Steps: 0),
        TagIn = new(CHECKPOINT_STATES_4A, "CHECKPOINT_0_4A", "Tap_Robot_Icon", Keys: Bench),
        GuardBlow = new(CHECKPOINT_STATES_5, "CHECKPOINT_0_5", "Block", SwipeDirection.LongTap, UpperBlockReaction, Keys: Guard, MaySkip: true),

        MeetMeter = new(CHECKPOINT_STATES_6, "CHECKPOINT_0_6", Steps: 0),
        FillFirst = new(CHECKPOINT_STATES_6A, "CHECKPOINT_0_6A", "Fight_To_SP1", AllBlows, Sections: 1, Missed: "ui_lesson_missed_clicks"),
        FirstSpecial = new(CHECKPOINT_STATES_7, "CHECKPOINT_0_7", "Tap_SP1", Goal: SP1, Keys: Special(0), Pointer: 0.1f),
        FillSecond = new(CHECKPOINT_STATES_8, "CHECKPOINT_0_8", "Fight_To_SP2", AllBlows, Sections: 2, Missed: "ui_lesson_missed_arrow"),
        SecondSpecial = new(CHECKPOINT_STATES_9, "CHECKPOINT_0_9", "Tap_SP2", Goal: SP2, Keys: Special(1), Pointer: 0.1f),
        FillThird = new(CHECKPOINT_STATES_10, "CHECKPOINT_0_10", "Fight_To_SP3", AllBlows, Sections: 3),
        ThirdSpecial = new(CHECKPOINT_STATES_11, "CHECKPOINT_0_11", "Tap_SP3", Goal: SP3, Keys: Special(2), Pointer: 0.1f);

    /// <summary>The order in which they are taught.</summary>
    static readonly RingLesson[] InOrder =
    [
        LightBlow, HeavyBlow, LightCombo, HeavyCombo, MeetBench, TagIn, GuardBlow,
        MeetMeter, FillFirst, FirstSpecial, FillSecond, SecondSpecial, FillThird, ThirdSpecial,
    ];

    /// <summary>The current lesson; null after the last one, and in all other fights: everything is allowed then.</summary>
    public static RingLesson? Now => ThisFight.TeachesMoves && Course.Now.Chapter == FTUE_CHECKPOINT.CHECKPOINT_0
        ? Array.Find(InOrder, lesson => lesson.State == Course.Now.State)
        : null;

    public bool IsCombo => Steps > 1;

    /// <summary>Whether it asks for full sections of the special meter, and they are full.</summary>
    public bool HasFullMeter => Sections > 0 && TagTeamController.Instance_TagteamController?.Players.InRing.m_acRobot.specialMeter.FullSections >= Sections;

    public RingLesson? Before => InOrder.ElementAtOrDefault(Array.IndexOf(InOrder, this) - 1);

    /// <summary>Whether a special, counted from 0, may be used now.</summary>
    public static bool AllowsSpecial(int special) =>
        Now is not { } lesson || lesson.Goal?.SpecialNumber() == special + 1 && (Course.Now.IsReadyToAct || lesson == ThirdSpecial);

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public static void Begin()
    {
        if (Now is { HasFullMeter: true } done)
            done.GoOn();            // the rival's blows and the bench fill the meter, too
        Course.Now.Show();
    }

    /// <summary>The next lesson becomes the current one.</summary>
    public void GoOn() => Course.Now.State = InOrder.ElementAtOrDefault(Array.IndexOf(InOrder, this) + 1)?.State ?? CHECKPOINT_MAX;

    /// <summary>The player has done it: the display ticks it off, and then shows the next one.</summary>
    public void Pass()
    {
        Analytics.Send("FTUE", Event);
        Course.Now.IsReadyToAct = false;
        GoOn();
        Course.Now.LessonDone?.Invoke();
    }

    static string Special(int number) => $"@ui_mouse_left@ / {FightKeys.SignOf(FightKeys.Specials[number])}";
}
