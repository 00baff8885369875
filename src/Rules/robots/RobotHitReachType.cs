namespace Clankdown.Game;

public enum RobotHitReachType
{
    Short,
    Medium,
    Long,
}
