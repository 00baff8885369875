namespace Clankdown.Game;

/// <summary>All achievements and their rewards: those to collect first, finished ones last.</summary>
public sealed class AchievementScreen : BaseScreen
{
    Grid _grid = null!;
    ScrollView _scrollView = null!;
    Label _achievementsCompleted = null!, _coinsDisplay = null!;

    public static string Heading => Texts.Say("achievement_all_achievement_completed"
        + $"|[FBC441]{AchievementsController.Medals}/{AchievementsController.achievements.Count * Achievement.Levels}[-]");

    public override Around Around => Around.Bar | Around.WayBack | Around.Notices;

    public override void GetAllHandler()
    {
        _scrollView = m_Center.Find<ScrollView>("ScrollView");
        _grid = _scrollView.Node.Find<Grid>("Grid");
        _achievementsCompleted = m_Topleft.Find<Label>("achievement_title");
        _coinsDisplay = m_TopRight.Find<Label>("coins");
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        StatsData.Instance.ReportStandings();
        _grid.Node.Clear();
        foreach (Achievement achievement in AchievementsController.achievements)
        {
            Node row = Content.MakePart("Prefabs/Achievement/achievement_item", _grid.Node);
            string rank = achievement.IsCompleted ? "2" : achievement.pendingReward >= 0 ? "0" : "1";
            row.Name = rank + row.Name;             // the grid sorts by name
            row.Add<AchievementPanel>().SetAchievementReference(achievement);
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
        UpdateTotalAchievementsText();
        ShowCoins();
    }

    public override void HideScreen()
    {
        _grid.Node.Clear();
        base.HideScreen();
    }

    protected override void OnEnable()
    {
        Hear(() => ref AchievementPanel.CbAchievementCompleted, UpdateTotalAchievementsText);
        Hear(() => ref Wallet.Earned, (_, _, _) => ShowCoins());
    }

    void ShowCoins() => _coinsDisplay.Text = Currency.PlainGold(PlayerGameData.Instance.m_Wallet.GoldPoint);

    void UpdateTotalAchievementsText() => _achievementsCompleted.Text = Heading;
}
