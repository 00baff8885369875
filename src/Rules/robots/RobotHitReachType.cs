namespace Clankdown.Rules;

/// <summary>How far a robot strikes: <c>FrameData.Gain</c> says it in metres.</summary>
public enum RobotHitReachType
{
    Short,
    Medium,
    Long,
}
