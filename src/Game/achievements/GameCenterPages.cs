namespace Clankdown.Game;

/// <summary>The pages of the game service: as it has none of its own, the menu shows them.</summary>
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
