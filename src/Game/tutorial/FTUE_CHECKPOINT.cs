namespace Clankdown.Game;

/// <summary>Chapters of the tutorial; what lies behind one is never repeated.</summary>
public enum FTUE_CHECKPOINT
{
    CHECKPOINT_0,
    CHECKPOINT_1,
    CHECKPOINT_2,
    CHECKPOINT_3,
    CHECKPOINT_4,
    CHECKPOINT_5,
    CHECKPOINT_END,
}
