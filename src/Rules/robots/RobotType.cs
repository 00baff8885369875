namespace Clankdown.Rules;

/// <summary>A side of the fight, as teams and cards name it.</summary>
public enum RobotType
{
    NONE = -1,
    PLAYER,
    OPPONENT,
}
