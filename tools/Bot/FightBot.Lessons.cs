namespace Clankdown.Bot;

/// <content>The first fight teaches, and refuses what it has not asked for: the bot follows it.</content>
public sealed partial class FightBot
{
    static bool IsTaught => Globals.m_IsFirstFight && FtueController.Instance.m_FtueCheckPoint == FTUE_CHECKPOINT.CHECKPOINT_0;

    /// <summary>What the running lesson wants; null where it may fight as it likes.</summary>
    Hands? Learn()
    {
        if (!IsTaught)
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
