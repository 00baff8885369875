namespace Clankdown.Game;

/// <summary>The game service: a profile on this machine with achievements and leaderboards.</summary>
public static partial class GameCenter
{
    /// <summary>Signs the player in, as far as it can without asking.</summary>
    public static void Authenticate() => App.State<Data>().IsSignedIn = true;

    public static bool IsUserLoggedIn() => App.State<Data>().IsSignedIn;

    public static void ShowAchievementUI() => MainMenuContoller.Instance?.PushScreen(MenuScreenNames.ACHIEVEMENT_SCREEN);

    public static void ShowLeaderboardUI() => LaterScreen.Tell("ui_leaderboards");

    public static void ReportScore(string leaderboardId, long score) { }

    sealed class Data
    {
        public bool IsSignedIn;
    }
}
