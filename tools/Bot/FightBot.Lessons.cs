namespace Clankdown.Bot;

/// <content>Follows the lessons of the first fight, which ignores all other moves.</content>
public sealed partial class FightBot
{
    /// <summary>The input that the lesson asks for; null if the bot may fight freely.</summary>
    Hands? Learn(RingLesson? lesson) => lesson switch
    {
        { Input: SwipeDirection.Tap } => Press(FightKeys.Light, skill.Gap.Most),
        { Input: SwipeDirection.Horizontal } => Press(FightKeys.Heavy, skill.Gap.Most),
        { Input: SwipeDirection.LongTap } => Guard(),
        { Id: Lesson.TagIn } => Press(FightKeys.Bench[0], Pause),
        { Goal: { } special } => Press(FightKeys.Specials[special.SpecialIndex()], Pause),
        _ => null,
    };
}
