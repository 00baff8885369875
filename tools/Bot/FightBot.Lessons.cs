namespace Clankdown.Bot;

/// <content>Follows the lessons of the first fight, which ignores all other moves.</content>
public sealed partial class FightBot
{
    /// <summary>The input that the lesson asks for; null if the bot may fight freely.</summary>
    Hands? Learn()
    {
        if (!ThisFight.TeachesMoves)
            return null;

        return FtueController.Instance.m_FtueCheckPointStates switch
        {
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2 or FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A => Press(FightKeys.Light, skill.Gap.Most),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3 or FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3A => Press(FightKeys.Heavy, skill.Gap.Most),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_4A => Press(FightKeys.Bench[0], Pause),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_5 => Guard(),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_7 => Press(FightKeys.Specials[0], Pause),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_9 => Press(FightKeys.Specials[1], Pause),
            FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_11 => Press(FightKeys.Specials[2], Pause),
            _ => null,
        };
    }
}
