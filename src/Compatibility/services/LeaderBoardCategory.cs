namespace Clankdown.Compatibility;

/// <summary>The players on a leaderboard.</summary>
public enum LeaderBoardCategory
{
    GLOBAL,
    FRIENDS,
    COUNTRY,
}
