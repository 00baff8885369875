/*
 * Feeds a small reward table to the game and checks which row a lost fight earns and what its gift
 * does. The constructor puts both tables in place before the game starts, one for players who have
 * paid and one for the others. Each test then asks the reward system with tier, ladder, fight and
 * attempts.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class AdvertRewardTests : GameTest
{
    const string Rows = """
        WATCH_VIDEO_TIER,Tier2
        Reward_0,prefight_screen,2,ANY_TIER,ANY_LADDER,Fight5,DigiPoint,50
        Reward_1,prefight_screen,0,ANY_TIER,Ladder_4,ANY_FIGHT,DigiPoint,40
        Reward_2,prefight_screen,0,Tier3,ANY_LADDER,ANY_FIGHT,CoinMultiplier,1.5
        Reward_3,prefight_screen,5,ANY_TIER,ANY_LADDER,ANY_FIGHT,SupportCard,None,Damage,unowned,any
        Reward_4,prefight_screen,5,ANY_TIER,ANY_LADDER,ANY_FIGHT,Sunshine
        #EOF
        """;

    public AdvertRewardTests()
    {
        ExpectedErrors.Add("AdMonetizationGrindData.txt:6: type");
        // The raw string takes its line endings from the source file, so they are made the same on
        // every machine.
        Table("Admonetization/AdMonetizationGrindData.txt", Rows.ReplaceLineEndings("\n"));
        Table("Admonetization/AdMonetizationPaidData.txt", "#EOF");
        Start();
    }

    static AdmonetizationRewardSystem Rewards => AdmonetizationRewardSystem.Instance;

    /// <summary>
    /// Tier, ladder and fight count from zero: 2, 3, 4 stand for Tier3, Ladder_4 and Fight5. With
    /// two attempts Reward_0 fits; with one, Tier3 leads to Reward_2. At tier 1 only Reward_3 is
    /// left, and it needs five attempts.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 4, 1, "Reward_2")]                       // the first row wants one lost fight more, and a ladder alone says nothing
    [InlineData(2, 3, 4, 2, "Reward_0")]
    [InlineData(1, 3, 0, 4, null)]
    [InlineData(1, 3, 0, 5, "Reward_3")]
    public void The_first_row_that_fits_the_place_counts(int tier, int ladder, int fight, int attempts, string? expected)
    {
        Assert.Equal(expected, Rewards.CheckAdmonetisationRewardAvailablity(tier, ladder, fight, attempts)?.m_eFightRewardID.ToString());
        Assert.Equal(expected, Rewards.IsAdmonetisationRewardAvailablity(tier, ladder, fight, attempts)?.m_eFightRewardID.ToString());
    }

    [Fact]
    public void Players_who_have_paid_real_money_have_a_list_of_their_own()
    {
        Globals.UserSpentValue = 0.99f;
        // The same place and more than enough attempts would give Reward_0 from the other table;
        // the paid table holds only its end mark.
        Assert.Null(Rewards.CheckAdmonetisationRewardAvailablity(2, 3, 4, 9));
    }

    [Fact]
    public void A_multiplier_waits_for_the_next_fight_and_a_card_finds_its_robot()
    {
        AdmonetizationRewardSystem.ProcessReward(Rewards.IsAdmonetisationRewardAvailablity(2, 0, 0, 0)!);
        Assert.Equal(1.5f, GameProgressionController.Instance.m_AdMonetisationCoinBonus);
        AdmonetizationRewardStructure card = Rewards.IsAdmonetisationRewardAvailablity(0, 0, 0, 5)!;
        // The row says only "unowned" and "Damage"; the gift must come back with a definite robot
        // the player lacks, and with that robot's damage card.
        Assert.DoesNotContain(card.Gift.Robot, Saved.Game.OwnedRobotCardNameList);
        Assert.Equal($"{card.Gift.Robot}_DamageCard", $"{card.Gift.SupportCard}");
    }
}
