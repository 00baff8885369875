using Clankdown.Art;
using Clankdown.Tools;
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

public sealed class WholeCareerTests : EngineTest
{
    /// <summary>Nobody gets through all nine works without these.</summary>
    static readonly ACHIEVEMENTS[] Noticed =
        [In_a_Hurry, Teams_Assemble, Pumped_Up, Generation_Gap, Valuable_Experience, Money_Minded, Performance_Upgrade, Bronze_Arsenal, Silver_Arsenal, Gold_Arsenal];

    /// <summary>On the shipped tables: some fights are fought, the others fall by their odds, and the game itself settles them all.</summary>
    [Fact]
    public void A_player_reaches_every_fight_foreman_and_reward()
    {
        ArtContent.Register();
        DesignTables tables = new(ContentFolder.Shipped);
        SimulatedCareer career = CareerCommand.Begin(skill: 1, tables, new PlayedFights(Host, App, Amount.Of(sample: 3, full: 30) / 100f));
        using (Prefs.Together())
            career.Play();

        PlayerGameData game = PlayerGameData.Instance;
        Assert.Equal(Career.WorksCount - 1, game.LastWorksWon);
        Assert.Equal(tables["fights"].Count, career.Won.Count);
        Assert.All(FightRewardSystem.Instance.m_FightRewardList, reward => Assert.True(game.CheckIsRewardCollected((int)reward.m_eFightRewardID)));
        Assert.NotEqual(0, career.Played!.Count);
        const int LastLevel = Achievement.Levels - 1;
        Assert.All(Noticed, achievement => Assert.InRange(AchievementsController.GetAchievementInfo(achievement)!.curlevel, 0, LastLevel));
        Assert.All([ACHIEVEMENTS.Fighter, Completionist_A, Completionist_B, Completionist_C],
            achievement => Assert.Equal(LastLevel, AchievementsController.GetAchievementInfo(achievement)!.curlevel));
    }
}
