namespace Clankdown.Rules;

/// <summary>How often a robot was promoted.</summary>
public enum eRobotRanks
{
    Normal,
    Elite1,
    Elite2,
    Elite3,
    Elite4,
    Elite5,
    MaxRank,
}
