namespace Clankdown.Game;

/// <summary>The player's profile: a cabinet with a place for every medal, and the best scores.</summary>
public sealed class GameServiceScreen : BaseScreen
{
    const string Secret = "?";

    static readonly string[] Metals = ["bronze", "silver", "gold"];

    Grid Cabinet => Node.Find<Grid>("cabinet");
    Grid Boards => Node.Find<Grid>("boards");

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override void ShowScreen()
    {
        base.ShowScreen();
        AchievementReports.TellProgress();
        FillCabinet();
        Boards.Node.Clear();
        foreach (string board in GameProfile.Boards)
            AddBoard(board);
        Boards.Reposition();
        Node.Find<Toggle>("scores_tab").IsOn = true;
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
