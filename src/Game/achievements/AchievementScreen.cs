namespace Clankdown.Game;

/// <summary>All achievements and their rewards: those to collect first, finished ones last.</summary>
public sealed class AchievementScreen : BaseScreen
{
    Grid Rows => field ??= Scroll.Node.Find<Grid>("Grid");
    ScrollView Scroll => field ??= m_Center.Find<ScrollView>("ScrollView");
    Label AchievementsCompleted => field ??= m_Topleft.Find<Label>("achievement_title");
    Label CoinsDisplay => field ??= m_TopRight.Find<Label>("coins");

    public static string Heading => Texts.Say("achievement_all_achievement_completed"
        + $"|[FBC441]{AchievementsController.Medals}/{AchievementsController.achievements.Count * Achievement.Levels}[-]");

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override void ShowScreen()
    {
        base.ShowScreen();
        AchievementReports.TellProgress();
        Rows.Node.Clear();
        foreach (Achievement achievement in AchievementsController.achievements)
        {
            Node row = Content.MakePart("screens/parts/Achievement/achievement_item", Rows.Node);
            row.Name = Rank(achievement) + row.Name;             // the grid sorts by name
            row.Add<AchievementPanel>().SetAchievementReference(achievement);
        }
        Rows.Reposition();
        Scroll.ResetPosition();
        UpdateTotalAchievementsText();
        ShowCoins();
    }

    public override void HideScreen()
    {
        Rows.Node.Clear();
        base.HideScreen();
    }

    protected override void OnEnable()
    {
        Hear(AchievementPanel.Completed, UpdateTotalAchievementsText);
        Hear(Wallet.Earned, (_, _, _) => ShowCoins());
    }

    static string Rank(Achievement achievement)
    {
        if (achievement.IsCompleted)
            return "2";

        return achievement.pendingReward >= 0 ? "0" : "1";
    }

    void ShowCoins() => CoinsDisplay.Text = Currency.PlainGold(Wallet.Instance.GoldPoint);

    void UpdateTotalAchievementsText() => AchievementsCompleted.Text = Heading;
}
