namespace Clankdown.Bot;

/// <content>Follows the lessons of the first fight, which ignores all other moves.</content>
public sealed partial class FightBot
{
    /// <summary>The input that the lesson asks for; null if the bot may fight freely.</summary>
    Hands? Learn(RingLesson? lesson) => lesson switch
    {
        { Allows: PlayerMoves.LightBlow } => Press(FightKeys.Light, skill.Gap.Most),
        { Allows: PlayerMoves.HeavyBlow } => Press(FightKeys.Heavy, skill.Gap.Most),
        { Allows: PlayerMoves.Guard } => Guard(),
        { Allows: PlayerMoves.Tag } => Press(FightKeys.Bench[0], Pause),
        { Goal: { } special } => Press(FightKeys.Specials[special.SpecialIndex()], Pause),
        _ => null,
    };
}
