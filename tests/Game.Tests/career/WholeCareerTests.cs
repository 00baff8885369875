using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Tools;
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Tests;

public sealed class WholeCareerTests : EngineTest
{
    const float LongestFight = 600;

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
        SimulatedCareer career = new()
        {
            TryFight = () =>
            {
                reached.Add(Career.Playing);
                if (++next % often != 0)
                    return false;
                Fight(seed: next);
                return true;
            },
        };
        career.GoOnUntil(() => Career.IsComplete);

        PlayerGameData game = Saved.Game;
        Assert.Equal(Table.Rows("fights").Count, reached.Count);
        Assert.All(FightRewardSystem.Instance.m_FightRewardList, reward => Assert.True(game.CheckIsRewardCollected(reward.Number)));
        const int LastLevel = Achievement.Levels - 1;
        Assert.All(Noticed, achievement => Assert.InRange(AchievementsController.GetAchievementInfo(achievement)!.curlevel, 0, LastLevel));
        Assert.All([ACHIEVEMENTS.Fighter, Completionist_A, Completionist_B, Completionist_C],
            achievement => Assert.Equal(LastLevel, AchievementsController.GetAchievementInfo(achievement)!.curlevel));
    }

    /// <summary>Fights until the rewards are paid.</summary>
    void Fight(int seed)
    {
        FightAnalysisData? last = Fights.Last;
        Fights.Chosen!.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        FightBot bot = new(Skill.Practised, seed);
        App.Load($"{Fights.Chosen!.Arena}");
        double begin = Clock.Real.Now;
        while (Fights.Last == last)
        {
            Host.Step(App, bot.Play());
            Assert.True(Clock.Real.Since(begin) < LongestFight, $"The fight {Career.Playing} does not end.");
        }
    }
}
