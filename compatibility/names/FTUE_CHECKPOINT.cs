namespace Clankdown.Compatibility;

/// <summary>Chapters of the tutorial; completed ones are never repeated.</summary>
public enum FTUE_CHECKPOINT
{
    CHECKPOINT_0,       // the first fight, and its reward
    CHECKPOINT_1,       // a new robot is bought,
    CHECKPOINT_2,       // and put into the team
    CHECKPOINT_3,       // the second fight
    CHECKPOINT_4,       // the last two are only in the saved games of older versions
    CHECKPOINT_5,
    CHECKPOINT_END,
}
