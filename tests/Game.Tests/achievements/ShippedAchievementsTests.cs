/*
 * Compares the shipped achievement table with the rest of the shipped content, so that a change to
 * ladders, robots, skills or cards which puts a target out of reach fails here. The first test
 * walks the whole career for its fights and rivals, collects the highest possible figure per
 * achievement and holds the targets against it. The second follows one achievement whose steps
 * come in a fixed order.
 */
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

/// <summary>The achievements as they ship: nobody should chase what cannot be had.</summary>
public sealed class ShippedAchievementsTests : MenuTest
{
    const int Foremen = 3;

    [Fact]
    public void All_thirty_are_there_and_no_target_is_out_of_reach()
    {
        // Max_Achievement closes the enum and serves as the count. Sorting makes the order of the
        // table irrelevant, while a missing or doubled achievement still fails.
        Assert.Equal(Enumerable.Range(0, (int)Max_Achievement), AchievementsController.achievements.Select(achievement => (int)achievement.Mission).Order());

        // Counted up in the innermost loop and never set back, so it ends as the number of fights
        // in all ladders together.
        int fights = 0;
        HashSet<string> rivals = [];
        for (int tier = 0; tier <= (int)eTiers.Tier9; tier++)
            for (int ladder = 0; ladder < Career.AllWorks[tier].m_iNoOfLadders; ladder++)
                for (int fight = 0; fight < new CareerPlace(tier, ladder).LadderInfo.m_iNoOfFights; fight++, fights++)
                    rivals.UnionWith(new CareerPlace(tier, ladder, fight).FightInfo.Rivals.Select(rival => $"{rival.m_eRobotName}"));
        Dictionary<ACHIEVEMENTS, int> most = new()
        {
            [Fighter] = fights,
            [Teams_Assemble] = PassiveSkills.Instance.skills.Count(skill => skill.appliedOn == PassiveSkills.AppliedOn.Player_Team),
            [Pumped_Up] = SpecialPowerData.MaxDamageLevel,
            [Generation_Gap] = RobotCatalogue.Instance.Robots.Count,
            [Valuable_Experience] = RobotCatalogue.Instance.Robots.Values.Max(robot => robot.MaxLevel),
            [Performance_Upgrade] = SupportCardInfo.Instance.SupportCardList.Count,
            [Bronze_Arsenal] = Robots(eRobotCardTypes.bronze),
            [Silver_Arsenal] = Robots(eRobotCardTypes.silver),
            [Gold_Arsenal] = Robots(eRobotCardTypes.gold),
            [Completionist_A] = Foremen,
            [Completionist_B] = Foremen,
            [Completionist_C] = Foremen,
            [Being_Social] = RobotCatalogue.Instance.Robots.Count,
        };
        // The highest target must lie within 1 and the limit, both included. An achievement added
        // to the table with such a limit needs an entry above, or it goes unchecked.
        Assert.All(most, limit => Assert.InRange(AchievementsController.GetAchievementInfo(limit.Key)!.levelTargets.Max(), 1, limit.Value));
        // The first argument is the larger set. A target reads like hanzo$razor, and the name
        // behind the sign must be a rival somewhere in the career.
        Assert.Subset(rivals, AchievementsController.GetAchievementInfo(An_Ancient_Conflict)!.extraTargets.Select(pair => pair!.Split('$')[1]).ToHashSet());

        static int Robots(eRobotCardTypes type) => ContentFolder.Shipped.Table("tables/roster.csv").Rows.Count(robot => robot["grade"] == $"{type}");
    }

    /// <summary>Also if the player looked around during the lessons, or in another order.</summary>
    [Fact]
    public void Pages_that_were_opened_earlier_count_as_soon_as_it_is_their_turn()
    {
        // During the lessons a visit is remembered but raises nothing, hence the -1 below.
        Course.Now.Lesson = Lesson.FirstFight;
        AchievementReports.TellSeen(Total.OverclockingSeen);
        Assert.Equal(-1, Reached);
        Course.Now.End();
        Assert.Equal(0, Reached);
        // One visit brings two levels: synergies are the second step, and overclocking, seen
        // during the lessons, is the third and follows at once.
        AchievementReports.TellSeen(Total.SynergiesSeen);
        Assert.Equal(2, Reached);
    }

    static int Reached => AchievementsController.GetAchievementInfo(Neural_Linking)!.curlevel;
}
