namespace Clankdown.Game;

/// <summary>How far a robot reaches.</summary>
public enum RobotHitReachType
{
    Short,
    Medium,
    Long,
}
