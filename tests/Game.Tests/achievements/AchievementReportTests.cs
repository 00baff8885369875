/*
 * Hands fights and saved totals to AchievementReports and compares the progress that the
 * achievements then hold. TellFight is given the record of one fight, TellProgress takes no
 * argument and reads the saved game, so the tests fill Saved, the skill lists and Fights.Last
 * before they call either. The last test goes through both and then opens the profile page, which
 * shows its best scores from the same figures.
 */
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

/// <summary>Which figure each achievement is told.</summary>
public sealed class AchievementReportTests : CardTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_earned_in_a_fight_is_shown_after_it(bool isInFight)
    {
        App.DefineScene("fight", _ => { });
        App.Load("fight");
        Run(1);
        AchievementReports.TellProgress();          // the lessons are over, which brings a medal, too
        // Set after the report above, so the medal of the lessons does not end up in this fight's
        // list. The false case needs that list to be empty.
        Fights.Last = new(new PlainFight());
        // Exactly the first target, so the next report lifts the achievement to level 0, the one
        // whose title the notice names.
        Saved.Stats[Total.DailyBonuses] = AchievementsController.GetAchievementInfo(Punctual)!.levelTargets[0];
        // The total is the same in both cases. Only the way through FightResult.Pay puts the medal
        // into the fight, and without it no notice is expected: Node.Named then gives null, and so
        // does the text.
        if (isInFight)
            FightResult.Pay(Fights.Last);
        else
            AchievementReports.TellProgress();
        Assert.Equal(isInFight, Fights.Last.Medals.Count > 0);
        Open();
        Run(100);
        Assert.Equal(isInFight ? Texts.Say($"achievement_earned|[FFD05E]{Texts.Of("title_punctual_0")}[-]") : null, Node.Named("achievement_notification")?.All<Label>().First().Text);
    }

    /// <summary>The second medal asks for two rivals, and for little health after the last of them. What it has taken does not count for the third.</summary>
    [Theory]
    [InlineData(0, 0.9f, 0.9f)]
    [InlineData(1, 0.9f, 0.5f)]
    [InlineData(1, 0.9f, 0.5f, 0.2f)]
    public void Third_specials_of_one_fight_are_counted_together(int level, params float[] healths)
    {
        Achievement assault = AchievementsController.GetAchievementInfo(Ultimate_Assault)!;
        // As if the first medal had been earned, so that the reports work on the second target.
        assault.curlevel = 0;
        FightAnalysisData fight = new(new PlainFight()) { End = FightEnd.Lost };
        // One knock-out by a third special for each health. After 0.9 and 0.5 there are two, the
        // last with little enough health, which gives level 1. With 0.9 twice the count is right
        // but the health too high. A further 0.2 is the first of a new count, so the level stays
        // 1.
        fight.Events.AddRange(healths.Select(health => fight.ByPlayer(RingMoment.KnockedOut, eCharacterState.SP3) with { ByHealth = health }));
        AchievementReports.TellFight(fight);
        Assert.Equal(level, assault.curlevel);
    }

    /// <summary>Two fights are won and one is lost, then the player goes shopping; each figure is another one.</summary>
    [Fact]
    public void Each_achievement_and_each_board_hears_of_its_own_figure()
    {
        Team(eRobotCardName.bubbles, eRobotCardName.kawaii, eRobotCardName.hazmat);
        // The totals do not start at zero, so a figure that takes the fight alone would show.
        // Specials begin at 2 and each of the two wins lands one, which makes the 4 of
        // Special_Assault; FightsWon stays 3, because TellFight does not raise it.
        StatsData stats = Saved.Stats;
        (stats[Total.HighestRobotLevel], stats[Total.FullSpecials], stats[Total.DigiPointsEarned], stats[Total.Specials], stats[Total.FightsWon]) = (7, 4, 5, 2, 3);
        // These are the rivals that End sets up. They are met three times, but the lost fight does
        // not count, hence 2 for De_Synergizer.
        ePassiveSkills.PassiveSkill_1.Info!.robotList = [eRobotCardName.duhh, eRobotCardName.moreduhh, eRobotCardName.doubleduhh];
        // The second team, with razor, fills this list; the first, with kawaii, does not. The
        // second wins once and loses once.
        ePassiveSkills.PassiveSkill_3.Info!.robotList = [eRobotCardName.bubbles, eRobotCardName.razor, eRobotCardName.hazmat];
        // In seconds: 1000 is 16 * 60 + 40, shown as 16:40 on the board.
        GameProfile.Score(GameProfile.FightTime, 1000);
        End(FightEnd.Won);
        Team(eRobotCardName.bubbles, eRobotCardName.razor, eRobotCardName.hazmat);
        Saved.Game.Boosts = [eSupportCardID.bubbles_HealthCard, eSupportCardID.razor_HealthCard, eSupportCardID.hazmat_HealthCard];
        End(FightEnd.Won);
        End(FightEnd.Lost);

        (stats[Total.Promotions], stats[Total.HighestSpecialLevel], stats[Total.DailyBonuses]) = (4, 2, 1);
        Saved.Game.IncreaseSupportCardByValue(eSupportCardID.hazmat_HealthCard, 1);
        // razor comes twice, yet Being_Social expects 2: different robots are counted, not
        // pictures.
        foreach (eRobotCardName photographed in (eRobotCardName[])[eRobotCardName.razor, eRobotCardName.razor, eRobotCardName.khan])
            stats.NotePicture(photographed);
        Saved.Game.LastWorksWon = 4;
        AchievementReports.TellProgress();

        // Everything with progress is compared at once, so a figure told to the wrong achievement
        // fails the test as an extra entry.
        Dictionary<ACHIEVEMENTS, int> told = AchievementsController.achievements.Where(achievement => achievement.curPrgress > 0)
            .ToDictionary(achievement => achievement.Mission, achievement => achievement.curPrgress);
        Assert.Equal(new()
        {
            [Punctual] = 1,
            [De_Synergizer] = 2,
            [Fighter] = 3,
            [Pumped_Up] = 2,
            [Generation_Gap] = 4,
            [Valuable_Experience] = 7,
            [QTE_Madness] = 6,
            [Overclock] = 1,
            [Money_Minded] = 5,
            [Team_Work] = 1,
            [Teams_Assemble] = 1,
            [Special_Assault] = 4,
            [Performance_Upgrade] = 1,
            [Bronze_Arsenal] = Saved.Game.Robots.Values.Count(robot => robot.RobotCardType == eRobotCardTypes.bronze),
            [Completionist_A] = 3,
            [Completionist_B] = 2,
            [Being_Social] = 2,
        }, told);

        MainMenuContoller.Open<GameServiceScreen>();
        Assert.Equal(["3", "16:40", "5", $"{Saved.Game.Robots.Count}", "1"], Shown("boards").Children.Select(row => row.Find<Label>("best").Text));

        static void End(FightEnd end)
        {
            CareerFight chosen = new(default, Saved.Game.Team, reached: default)
            {
                Rivals = [new(eRobotCardName.duhh), new(eRobotCardName.moreduhh), new(eRobotCardName.doubleduhh)],
            };
            FightAnalysisData fight = new(chosen) { End = end };
            if (end == FightEnd.Won)
                fight.Events.AddRange(fight.ByPlayer(RingMoment.Landed, eCharacterState.SP1), fight.ByPlayer(RingMoment.QuickTime, eCharacterState.SP1));
            AchievementReports.TellFight(fight);
        }
    }
}
