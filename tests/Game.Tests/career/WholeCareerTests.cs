using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Tools;
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

public sealed class WholeCareerTests : EngineTest
{
    /// <summary>Nobody gets through all nine works without these.</summary>
    static readonly ACHIEVEMENTS[] Noticed =
        [In_a_Hurry, Teams_Assemble, Pumped_Up, Generation_Gap, Valuable_Experience, Money_Minded, Performance_Upgrade, Bronze_Arsenal, Silver_Arsenal, Gold_Arsenal];

    /// <summary>On the shipped tables: some fights are fought, the others are won at once, and the game itself settles them all.</summary>
    [Fact]
    public void A_player_reaches_every_fight_foreman_and_reward()
    {
        ArtContent.Register();
        int often = Amount.Of(sample: 30, full: 3), next = 0;
        HashSet<CareerPlace> reached = [];
        SimulatedCareer.Begin();
        while (!Career.IsComplete)
        {
            reached.Add(Career.Playing);
            if (++next % often == 0)
                SimulatedCareer.Fight(Host, new(Skill.Practised, next));
            else
                SimulatedCareer.Win();
        }

        PlayerGameData game = Saved.Game;
        Assert.Equal(Table.Rows("fights").Count, reached.Count);
        Assert.All(FightRewardSystem.Instance.m_FightRewardList, reward => Assert.True(game.CheckIsRewardCollected(reward.Number)));
        const int LastLevel = Achievement.Levels - 1;
        Assert.All(Noticed, achievement => Assert.InRange(AchievementsController.GetAchievementInfo(achievement)!.curlevel, 0, LastLevel));
        Assert.All([ACHIEVEMENTS.Fighter, Completionist_A, Completionist_B, Completionist_C],
            achievement => Assert.Equal(LastLevel, AchievementsController.GetAchievementInfo(achievement)!.curlevel));
    }
}
