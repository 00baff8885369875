namespace Clankdown.Rules;

/// <summary>How one of several robots is chosen for a gift.</summary>
public enum eRobotCardStats
{
    None = -1,
    Min,
    Max,
    Any,
}
