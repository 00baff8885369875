namespace Clankdown.Game;

/// <summary>All achievements and their rewards: those to collect first, finished ones last.</summary>
public sealed class AchievementScreen : BaseScreen
{
    Grid Rows => Node.Find<Grid>("Grid");
    Label AchievementsCompleted => Node.Find<Label>("achievement_title");

    public static string Heading => Texts.Say("achievement_all_achievement_completed"
        + $"|[FBC441]{AchievementsController.Medals}/{AchievementsController.achievements.Count * Achievement.Levels}[-]");

    public override MenuParts Around => MenuParts.Bar | MenuParts.WayBack | MenuParts.Notices;

    public override void ShowScreen()
    {
        base.ShowScreen();
        AchievementReports.TellProgress();
        Rows.Node.Clear();
        foreach (Achievement achievement in AchievementsController.achievements.OrderBy(Rank))
        {
            Node row = Content.MakePart("screens/parts/Achievement/achievement_item", Rows.Node);
            row.Add<AchievementPanel>().SetAchievementReference(achievement);
        }
        Rows.Reposition(toStart: true);
        UpdateTotalAchievementsText();
    }

    protected override void OnEnable() => Hear(AchievementPanel.Completed, UpdateTotalAchievementsText);

    static int Rank(Achievement achievement)
    {
        if (achievement.IsCompleted)
            return 2;

        return achievement.HasReward ? 0 : 1;
    }

    void UpdateTotalAchievementsText() => AchievementsCompleted.Text = Heading;
}
