namespace Clankdown.Game;

/// <summary>The player's profile: a cabinet with a place for every medal, and the best scores.</summary>
public sealed class GameServiceScreen : BaseScreen<GameServiceScreen.Page>
{
    /// <summary>The pages of the profile.</summary>
    public enum Page
    {
        Achievements,
        Scoreboards,
    }

    const string Secret = "?";

    static readonly string[] Metals = ["bronze", "silver", "gold"];

    Grid Cabinet => Node.Find<Grid>("cabinet");
    Grid Boards => Node.Find<Grid>("boards");

    /// <summary>Opens it with up-to-date scores.</summary>
    public static void Open(Page page)
    {
        AchievementReports.TellProgress();
        MainMenuContoller.Open<GameServiceScreen, Page>(page);
    }

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    protected override Page Usual => Page.Achievements;

    public override void ShowScreen(Page page)
    {
        base.ShowScreen(page);
        FillCabinet();
        Boards.Node.Clear();
        foreach (string board in GameProfile.Boards)
            AddBoard(board);
        Boards.Reposition();
        Node.Find<Toggle>(page == Page.Scoreboards ? "scores_tab" : "medals_tab").IsOn = true;
    }

    void FillCabinet()
    {
        Cabinet.Node.Clear();
        foreach (Achievement achievement in AchievementsController.achievements)
            for (int level = 0; level < Achievement.Levels; level++)
            {
                Node medal = Content.MakePart("screens/parts/Achievement/medal", Cabinet.Node);
                medal.Find<Sprite>("medal").Name = level <= achievement.curlevel ? "medal-" + Metals[level] : "medal-none";
                medal.Find<Label>("title").Text = level <= achievement.curlevel + 1 ? achievement.TitleOf(level) : Secret;
            }
        Cabinet.Reposition();
        Node.Find<Label>("earned").Text = AchievementScreen.Heading;
    }

    void AddBoard(string board)
    {
        Node row = Content.MakePart("screens/parts/Achievement/scoreboard", Boards.Node);
        row.Find<Label>("name").Term = $"board_{board}";
        row.Find<Label>("best").Text = GameProfile.BestOf(board) switch
        {
            null => "-",
            { } seconds when board == GameProfile.FightTime => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss"),
            { } best => Texts.Number(best),
        };
    }
}
