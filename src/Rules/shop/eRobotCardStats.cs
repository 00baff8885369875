namespace Clankdown.Rules;

/// <summary>How a robot is chosen for a gift.</summary>
public enum eRobotCardStats
{
    None = -1,
    Min,
    Max,
    Any,
}
