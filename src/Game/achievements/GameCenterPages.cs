namespace Clankdown.Game;

/// <summary>Opens the pages of the game service, which are screens of the menu.</summary>
public static class GameCenterPages
{
    extension(GameCenter)
    {
        public static void ShowLeaderboardUI() => Open(GameServiceScreen.Page.Scoreboards);
    }

    internal static void Open(GameServiceScreen.Page page)
    {
        GameCenter.AutoSync();
        StatsData.Instance.ReportStandings();
        MainMenuContoller.Instance?.PushScreen(MenuScreenNames.GAME_SERVICE_SCREEN, page);
    }
}
