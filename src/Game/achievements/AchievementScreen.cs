namespace Clankdown.Game;

/// <summary>All achievements and their rewards: those to collect first, finished ones last.</summary>
public sealed class AchievementScreen : BaseScreen
{
    Grid m_Grid = null!;
    ScrollView m_ScrollView = null!;
    Label m_AchievemenCompleted = null!, m_CoinsDisplay = null!;

    public static string Heading => Texts.Say("achievement_all_achievement_completed"
        + $"|[FBC441]{AchievementsController.Medals}/{AchievementsController.achievements.Count * Achievement.Levels}[-]");

    public override Around Around => Around.Bar | Around.WayBack | Around.Notices;

    public override void GetAllHandler()
    {
        m_ScrollView = m_Center.Find<ScrollView>("ScrollView");
        m_Grid = m_ScrollView.Node.Find<Grid>("Grid");
        m_AchievemenCompleted = m_Topleft.Find<Label>("achievement_title");
        m_CoinsDisplay = m_TopRight.Find<Label>("coins");
    }

    public override void ShowScreen(object? obj)
    {
        base.ShowScreen(obj);
        StatsData.Instance.ReportStandings();
        m_Grid.Node.Clear();
        foreach (Achievement achievement in AchievementsController.achievements)
        {
            Node row = Content.MakePart("Prefabs/Achievement/achievement_item", m_Grid.Node);
            string rank = achievement.IsCompleted ? "2" : achievement.pendingReward >= 0 ? "0" : "1";
            row.Name = rank + row.Name;             // the grid sorts by name
            row.Add<AchievementPanel>().SetAchievementReference(achievement);
        }
        m_Grid.Reposition();
        m_ScrollView.ResetPosition();
        UpdateTotalAchievementsText();
        ShowCoins();
    }

    public override void HideScreen()
    {
        m_Grid.Node.Clear();
        base.HideScreen();
    }

    protected override void OnEnable()
    {
        Hear(() => ref AchievementPanel.CbAchievementCompleted, UpdateTotalAchievementsText);
        Hear(() => ref Wallet.Earned, (_, _, _) => ShowCoins());
    }

    void ShowCoins() => m_CoinsDisplay.Text = Currency.PlainGold(PlayerGameData.Instance.m_Wallet.GoldPoint);

    void UpdateTotalAchievementsText() => m_AchievemenCompleted.Text = Heading;
}
