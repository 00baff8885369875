namespace Clankdown.Game;

/// <summary>Leaderboards.</summary>
public static partial class GameCenter
{
    public static void ReportScore(string leaderboardId, long score) { }
}
