/*
 * Gives AchievementsController a table with a single achievement and checks what reports and
 * claims make of it. Read writes the table first and calls Init after it, since Init is what takes
 * the rows in. One test sends a chain of reports through SetAchievementProgress and compares the
 * final state; the other claims the rewards one by one with a restart before each claim, so level
 * and waiting reward have to come back from Prefs.
 */
using Clankdown.Compatibility;
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

public sealed class AchievementTests : GameTest
{
    /// <summary>
    /// Reports are written as older scripts tell them: "value", "value extra" or "value extra level", "-" for no extra. The outcome is level, progress, percent and the reward that waits.
    /// </summary>
    [Theory]
    [InlineData("Punctual,1,5,10", "10", "2 10 100 0")]
    [InlineData("Punctual,1,5,10", "1|3", "0 3 60 0")]
    [InlineData("In_a_Hurry,60,50,40", "61", "-1 0 0 -1")]
    [InlineData("In_a_Hurry,60,50,40", "60|45", "1 0 0 0")]
    [InlineData("In_a_Hurry,60,50,40", "45", "1 0 0 0")]
    [InlineData("Neural_Linking,1,1,1", "1 - 2|1 - 0|1 - 2", "0 0 0 0")]
    [InlineData("Neural_Linking,1,1,1", "1 - 0|1 - 1", "1 0 0 0")]
    [InlineData("Cutting_it_Close,1;0.1,2;0.1,0;0.1", "1 0.05$0.5$0|1 0$0$0|1 0.05$0$0", "0 0 0 0")]
    [InlineData("Cutting_it_Close,1;0.1,0;0.1,2;0.1", "1 0.05$0$0|1 0.9$0.05$0.7", "1 0 0 0")]
    [InlineData("Ultimate_Assault,1;1,2;0.6,3;0.3", "1 0.5 2|1 0.5 1|1 0.5 0|2 0.7 1|2 0.6 1", "1 0 0 0")]
    [InlineData("Skillfull,1;PassiveSkill_4,1;PassiveSkill_3,1;PassiveSkill_2", "1 PassiveSkill_41|1 PassiveSkill_4", "0 0 0 0")]
    [InlineData("Robots_of_a_Feather,1;hanzo$moreduhh,1;ronin,1;khan", "1 khan$ronin$hanzo|1 duhh$khan$hanzo", "0 0 0 0")]
    [InlineData("Rejuvenate,2;PassiveSkill_3,5;PassiveSkill_4,9;PassiveSkill_5", "1 PassiveSkill_3|1 PassiveSkill_4|1 PassiveSkill_3|1 PassiveSkill_4", "0 1 20 0")]
    [InlineData("An_Ancient_Conflict,1;hanzo$razor,1;osiris$anubis,1;khan$ronin", "1 razor$hanzo|1 hanzo|1 hanzo$razor", "0 0 0 0")]
    [InlineData("Completionist_A,1,2,3", "1|1|2", "1 2 66.666664 0")]
    [InlineData("Being_Social,1,2,3", "1|2", "1 2 66.666664 0")]
    public void Reports_raise_an_achievement_by_its_own_rule(string row, string reports, string outcome)
    {
        // Each row brings three targets; rewards and currency are added here. A target may carry a
        // condition behind a semicolon, as in 2;0.6.
        Achievement achievement = Read(row + ",5,10,15,GoldPoint");
        // Reports act in turn on the same achievement. With targets 1, 5 and 10, "1|3" reaches
        // level 0 by the 1, and the 3 is then 60 percent of the 5. In_a_Hurry has falling targets:
        // 61 misses 60, while a single 45 passes 60 and 50 together and gives level 1.
        foreach (string report in reports.Split('|'))
        {
            string[] part = report.Split(' ');
            string? extras = part.ElementAtOrDefault(1) is { } text and not "-" ? text : null;
            // Without a third part the level is -1, which names no level. Neural_Linking uses it:
            // a report for level 2 is ignored while level 0 is still to come.
            int level = part.Length > 2 ? int.Parse(part[2]) : -1;
            AchievementsController.SetAchievementProgress(achievement.Mission, int.Parse(part[0]), extras, level);
        }
        // The reward that waits is the lowest unpaid level, so it stays 0 when a report of 10
        // leaps to level 2; -1 means there is none. The invariant culture keeps the decimal point
        // in 66.666664 on any machine.
        Assert.Equal(outcome, FormattableString.Invariant($"{achievement.curlevel} {achievement.curPrgress} {achievement.levelCompletion} {achievement.pendingReward}"));
    }

    [Fact]
    public void Rewards_wait_over_a_restart_and_are_paid_once_each()
    {
        Start();
        Read("Punctual,1,5,10,5,10,15,GoldPoint");
        AchievementsController.SetAchievementProgress(Punctual, 10);
        Assert.Equal("""{"progress":"10","level":"2","share":"100","waiting":"0"}""", Prefs.GetText("ACHIEVEMENT_Punctual"));
        Achievement third = AchievementsController.GetAchievementInfo(Punctual)!;
        Assert.Equal((Texts.Of("title_punctual_0"), Texts.Of("title_punctual_2")), (third.Title, third.LastTitle));      // the reward that waits; what is announced

        List<int> gold = [];
        // Three rewards and four rounds: the last one must find nothing to claim and pay nothing.
        // The list holds in turn how many rewards wait and how much gold the claim brought.
        for (int i = 0; i < 4; i++)
        {
            Restart();
            Start();
            Wallet wallet = Saved.Wallet;
            // Loads the table and the saved progress again after the restart; the counts 3, 2, 1,
            // 0 show that each claim was saved as well.
            AchievementsController.Init();
            int before = wallet.GoldPoint;
            gold.Add(AchievementsController.GetNoOfUnclaimedReward());
            Presents.ClaimAchievement(Punctual);
            gold.Add(wallet.GoldPoint - before);
        }
        Assert.Equal([3, 5, 2, 10, 1, 15, 0, 0], gold);
        Assert.Equal(1, AchievementsController.achievements.Count(achievement => achievement.IsCompleted));
    }

    /// <summary>As the start of the game reads it.</summary>
    Achievement Read(string row)
    {
        Table("../tables/achievements.csv", "name,level_1,level_2,level_3,reward_1,reward_2,reward_3,currency\n" + row);
        AchievementsController.Init();
        // Single throws if the row was not taken in, so a bad row fails here and not in a later
        // comparison.
        return AchievementsController.achievements.Single();
    }
}
