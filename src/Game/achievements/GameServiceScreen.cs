namespace Clankdown.Game;

/// <summary>The player's profile: a cabinet with a place for every medal, and the best scores.</summary>
public sealed class GameServiceScreen : BaseScreen
{
    /// <summary>The pages of the profile.</summary>
    public enum Page
    {
        Achievements,
        Scoreboards,
    }

    const string Secret = "?";

    static readonly string[] Metals = ["bronze", "silver", "gold"];

    Grid _cabinet = null!, _boards = null!;

    /// <summary>Opens it with up-to-date scores.</summary>
    public static void Open(Page page)
    {
        StatsData.Instance.ReportStandings();
        MainMenuContoller.Instance?.PushScreen(MenuScreenNames.GAME_SERVICE_SCREEN, page);
    }

    public override Around Around => Around.Bar | Around.WayBack | Around.Notices;

    public override void GetAllHandler()
    {
        _cabinet = Node.Search<Grid>("cabinet");
        _boards = Node.Search<Grid>("boards");
    }

    /// <param name="obj">The <see cref="Page"/> to open.</param>
    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        HideRows();
        FillCabinet();
        foreach (string board in GameProfile.Boards)
            AddBoard(board);
        _boards.Reposition();
        Node.Search<Toggle>(obj is Page.Scoreboards ? "scores_tab" : "medals_tab").IsOn = true;
    }

    public override void HideScreen()
    {
        HideRows();
        base.HideScreen();
    }

    void HideRows()
    {
        _cabinet.Node.Clear();
        _boards.Node.Clear();
    }

    void FillCabinet()
    {
        foreach (Achievement achievement in AchievementsController.achievements)
            for (int level = 0; level < Achievement.Levels; level++)
            {
                Node medal = Content.MakePart("Prefabs/Achievement/medal", _cabinet.Node);
                medal.Find<Sprite>("medal").Name = level <= achievement.curlevel ? "medal-" + Metals[level] : "medal-none";
                medal.Find<Label>("title").Text = level <= achievement.curlevel + 1 ? achievement.TitleOf(level) : Secret;
            }
        _cabinet.Reposition();
        Node.Search<Label>("earned").Text = AchievementScreen.Heading;
    }

    void AddBoard(string board)
    {
        Node row = Content.MakePart("Prefabs/Achievement/scoreboard", _boards.Node);
        row.Find<Label>("name").Term = $"board_{board}";
        row.Find<Label>("best").Text = GameProfile.BestOf(board) switch
        {
            null => "-",
            { } seconds when board == GameProfile.FightTime => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss"),
            { } best => Texts.Number(best),
        };
    }
}
