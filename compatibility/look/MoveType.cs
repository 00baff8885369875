namespace Clankdown.Compatibility;

/// <summary>What kind of move shows or hides a weapon.</summary>
public enum MoveType
{
    LP_HP_MOVE,
    SPECIAL_MOVE,
}
