/*
 * Opens the profile and achievement pages and reads from their nodes what the player would see.
 * Progress and scores are set beforehand through AchievementsController, GameProfile or the saved
 * totals, and the page is then opened to show them. Medals turns the three medals of one
 * achievement into a line of text for comparison.
 */
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

/// <summary>The player's profile: medals and best scores.</summary>
public sealed class GameServiceTests : MenuTest
{
    [Fact]
    public void The_cabinet_keeps_medals_and_hides_what_comes_later()
    {
        AchievementsController.SetAchievementProgress(Punctual, AchievementsController.GetAchievementInfo(Punctual)!.levelTargets[0]);
        Press("gamecenterbtn");
        Press("medals_tab");
        Run(30);
        // Of the medals still to come, the next one shows its title and the one after it just a
        // question mark.
        Assert.Equal(Texts.Say("=medal-bronze @title_punctual_0@, medal-none @title_punctual_1@, medal-none ?"), Medals(Punctual));

        // Far above the last target, so silver and gold come with one report.
        AchievementsController.SetAchievementProgress(Punctual, 99);
        Menu.PopScreen();
        MainMenuContoller.Open<GameServiceScreen>();
        Press("medals_tab");
        Assert.Equal(Texts.Say("=medal-bronze @title_punctual_0@, medal-silver @title_punctual_1@, medal-gold @title_punctual_2@"), Medals(Punctual));
        Run(600);                                              // after the notices that came first
        Assert.Contains(Texts.Of("title_punctual_2"), Shown("achievement_notification").Find<Label>("Top/panel/label").Text);
    }

    [Fact]
    public void Only_the_best_scores_stay_and_what_was_never_reported_counts()
    {
        foreach (int score in (int[])[70, 40, 90])
        {
            GameProfile.Score("fight_time", score);
            GameProfile.Score("fights_won", score);
        }
        MainMenuContoller.Open<GameServiceScreen>();
        // For fight_time the lowest score is the best, 40 seconds or 0:40; for fights_won it is
        // the highest, 90. The 3 was never reported: it is the number of robots owned. Boards
        // without a figure show a dash.
        Assert.Equal(["90", "0:40", "-", "3", "-"], Shown("boards").Children.Select(row => row.Find<Label>("best").Text));
    }

    [Fact]
    public void Achievements_show_what_has_come_since_the_last_fight()
    {
        (Saved.Stats[Total.FightsWon], Saved.Stats[Total.DigiPointsEarned]) = (2, 3505);
        // No report is made here, so opening the page must itself fetch the totals.
        MainMenuContoller.Open<AchievementScreen>();
        Assert.Equal((2, 3505), (AchievementsController.GetAchievementInfo(Fighter)!.curPrgress, AchievementsController.GetAchievementInfo(Money_Minded)!.curPrgress));
    }

    /// <summary>
    /// Relies on the cabinet holding three medals per achievement, in the order of the enum.
    /// </summary>
    static string Medals(ACHIEVEMENTS achievement) => string.Join(", ", Shown("cabinet").Children.Skip((int)achievement * 3).Take(3)
        .Select(medal => $"{medal.Find<Sprite>("medal").Name} {medal.Find<Label>("title").Text}"));
}
