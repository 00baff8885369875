namespace Clankdown.Rules;

public enum RobotHitReachType
{
    Short,
    Medium,
    Long,
}
