namespace Clankdown.Compatibility;

/// <summary>The time that a leaderboard covers.</summary>
public enum LeaderBoardType
{
    DAILY,
    WEEKLY,
    LIFETIME,
}
