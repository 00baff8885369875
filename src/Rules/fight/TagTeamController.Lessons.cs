using static Clankdown.Rules.Lesson;

namespace Clankdown.Rules;

/// <content>The lessons of the first fight, and how they change its rules.</content>
public sealed partial class TagTeamController
{
    /// <summary>The current lesson; null after the last one, and in all other fights: everything is allowed then.</summary>
    public RingLesson? Lesson => Terms.TeachesMoves ? RingLesson.Of(Course.Now.Lesson) : null;

    /// <summary>The share of its health that the rival keeps until the last lesson, whose special beats it.</summary>
    internal float? RivalFloor => Lesson is { Id: not ThirdSpecial } ? 0.4f : null;

    /// <summary>The rival has to strike now, because the player is to guard a blow.</summary>
    internal bool NeedsBlow => Lesson is { Id: GuardBlow } && Course.Now.IsReadyToAct;

    /// <summary>The rival neither strikes nor guards, because the player is practising a combo, whose last blow has yet to land.</summary>
    internal bool NeedsPeace =>
        Lesson is { IsCombo: true } || Terms.TeachesMoves && Players.InRing.m_acRobot.state is eCharacterState.LP4 or eCharacterState.HP3;

    /// <summary>Whether the lesson asks for full sections of the special meter, and they are full.</summary>
    bool HasFilledMeter => Lesson is { Sections: > 0 } lesson && Players.InRing.m_acRobot.specialMeter.FullSections >= lesson.Sections;

    /// <summary>How many times as long as usual a combo's quick-time event waits, after so many that were missed.</summary>
    internal float ComboPatience(int missed) => Lesson is { IsCombo: true } ? 3 * (1 + missed) : 1;

    /// <summary>Whether a special, counted from 0, may be used now.</summary>
    public bool AllowsSpecial(int special) =>
        Lesson is not { } lesson || lesson.Goal?.SpecialNumber() == special + 1 && (Course.Now.IsReadyToAct || lesson.Id == ThirdSpecial);

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public void BeginLesson()
    {
        if (HasFilledMeter)
            Lesson?.GoOn();         // the rival's blows and the bench fill the meter, too
        Course.Now.Show();
    }
}
