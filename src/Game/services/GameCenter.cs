namespace Clankdown.Game;

/// <summary>Leaderboards.</summary>
public static partial class GameCenter
{
    /// <summary>Signs the player in, as far as it can without asking.</summary>
    public static void Authenticate() { }

    public static bool IsUserLoggedIn() => false;

    public static void ReportScore(string leaderboardId, long score) { }
}
