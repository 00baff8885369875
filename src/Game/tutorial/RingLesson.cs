using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>A lesson of the first fight: what the player should do in the ring, and how the display explains it. Its nodes in content/screens/FtueIngame.xml show where and how to press.</summary>
/// <param name="Text">The key of its text.</param>
/// <param name="Allows">The only moves that work meanwhile.</param>
/// <param name="Goal">The move that completes it: when it begins, but a guarded blow and the first two specials when they are over.</param>
/// <param name="Sections">It is complete when this many sections of the special meter are full.</param>
/// <param name="Keys">The keys for it, as the player reads them.</param>
/// <param name="Steps">How many steps are ticked off.</param>
/// <param name="StepNames">The key of the words beside them.</param>
/// <param name="Pointer">Seconds until something points at the button to press.</param>
/// <param name="Missed">Its text when it is repeated, because the player has missed the event of the special after it.</param>
/// <param name="Introduces">It only shows a part of the display that was hidden until now, and the next lesson follows by itself.</param>
public sealed record RingLesson(Lesson Id, string Text, PlayerMoves Allows = PlayerMoves.None, eCharacterState? Goal = null,
    int Sections = 0, string Keys = "", int Steps = 1, string StepNames = "", bool MaySkip = false, float Pointer = 1, string Missed = "",
    Action<HUDScreen>? Introduces = null)
{
    public const eCharacterState AnyBlow = eCharacterState.None;

    static readonly string Light = $"@ui_mouse_left@ / {FightKeys.Light}";
    static readonly string Heavy = $"@ui_mouse_drag@ / {FightKeys.Heavy}";
    static readonly string Guard = $"@ui_mouse_right@ / {FightKeys.Guard}";
    static readonly string Bench = string.Join(" / ", FightKeys.Bench);

    static readonly RingLesson[] All =
    [
        new(Lesson.LightBlow, "CHECKPOINT_0_2", PlayerMoves.LightBlow, AnyBlow, Keys: Light, Pointer: 2),
        new(Lesson.HeavyBlow, "CHECKPOINT_0_3", PlayerMoves.HeavyBlow, AnyBlow, Keys: Heavy),
        new(Lesson.LightCombo, "CHECKPOINT_0_2A", PlayerMoves.LightBlow, LP4, Keys: Light, Steps: 4, StepNames: "tap_swipe_text", MaySkip: true),
        new(Lesson.HeavyCombo, "CHECKPOINT_0_3A", PlayerMoves.HeavyBlow, HP3, Keys: Heavy, Steps: 3, StepNames: "swipe_text", MaySkip: true),

        new(Lesson.MeetBench, "CHECKPOINT_0_4", Steps: 0, Introduces: display => display.Own.Team.Introduce()),
        new(Lesson.TagIn, "CHECKPOINT_0_4A", PlayerMoves.Tag, GetOut, Keys: Bench),
        new(Lesson.GuardBlow, "CHECKPOINT_0_5", PlayerMoves.Guard, UpperBlockReaction, Keys: Guard, MaySkip: true),

        new(Lesson.MeetMeter, "CHECKPOINT_0_6", Steps: 0, Introduces: display => display.IntroduceSpBar()),
        new(Lesson.FillFirst, "CHECKPOINT_0_6A", PlayerMoves.Blows, Sections: 1, Missed: "ui_lesson_missed_clicks"),
        new(Lesson.FirstSpecial, "CHECKPOINT_0_7", PlayerMoves.FirstSpecial, SP1, Keys: Special(0), Pointer: 0.1f),
        new(Lesson.FillSecond, "CHECKPOINT_0_8", PlayerMoves.Blows, Sections: 2, Missed: "ui_lesson_missed_arrow"),
        new(Lesson.SecondSpecial, "CHECKPOINT_0_9", PlayerMoves.SecondSpecial, SP2, Keys: Special(1), Pointer: 0.1f),
        new(Lesson.FillThird, "CHECKPOINT_0_10", PlayerMoves.Blows, Sections: 3),
        new(Lesson.ThirdSpecial, "CHECKPOINT_0_11", PlayerMoves.ThirdSpecial, SP3, Keys: Special(2), Pointer: 0.1f),
    ];

    public bool IsCombo => Steps > 1;

    /// <summary>The current lesson; null after the last one.</summary>
    public static RingLesson? Now => Array.Find(All, lesson => lesson.Id == Course.Now.Lesson);

    /// <summary>Whether the player's robot has done it, now that it goes from one state to another.</summary>
    public bool IsDone(eCharacterState ended, eCharacterState begun)
    {
        if (Goal is UpperBlockReaction or SP1 or SP2)
            return Goal == ended;
        return Goal == begun || Goal == AnyBlow && begun.IsBlow();
    }

    static string Special(int number) => $"@ui_mouse_left@ / {FightKeys.SignOf(FightKeys.Specials[number])}";
}
