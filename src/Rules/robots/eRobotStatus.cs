namespace Clankdown.Rules;

/// <summary>Whether the player has a robot.</summary>
public enum eRobotStatus
{
    None = -1,
    owned,
    unowned,
    promoted,
    any,
}
