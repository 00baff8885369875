namespace Clankdown.Game;

/// <summary>Whose card it is.</summary>
public enum RobotType
{
    NONE = -1,
    PLAYER,
    OPPONENT,
}
