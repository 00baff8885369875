/*
 * Holds the older interface of the balance, GameCalculation, against today's tables. Writing
 * through an older name must change the number in Balance, and reading an older file must give
 * what the tables give. Balance and GameCalculation.Instance are shared, so a test copies what it
 * wants to compare before it clears or reads anything.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderBalanceTests : GameTest
{
    [Fact]
    public void Older_names_read_and_change_the_numbers_of_the_balance()
    {
        GameCalculation balance = GameCalculation.Instance;
        Assert.Equal((600, 0.25f, 1f), (balance.batteryRegenerationSec, balance.unit_health_per_sec, balance.unit_spp_per_sec));

        (balance.batteryRegenerationSec, balance.unit_health_per_sec, balance.unit_spp_per_sec) = (60, 0.5f, 2);
        // Older names give rates per second, and the balance keeps them in another form: a rate of
        // 0.5 becomes 2, its inverse, and a rate of 2 becomes 150. Only the battery's 60 is passed
        // on unchanged.
        Assert.Equal((60, 2, 150), (Balance.BatteryLevel, Balance.BenchRepair, Balance.MeterBench));
    }

    /// <summary>The shipped files are written and read by position, so a number in the wrong place would mislead all who read them.</summary>
    [Fact]
    public void The_older_files_say_the_same_as_the_tables()
    {
        // Comes before the balance is used, so that the numbers compared are the shipped ones.
        PackagedContent.Of(Shipped).StandIn();
        GameCalculation balance = GameCalculation.Instance;
        // Copies, as the lists are cleared next. Without them the file's numbers would be compared
        // with themselves.
        var (numbers, damage, prices) = (Balance.Numbers.ToArray(), balance.SpecialDamage.ToArray(), balance.UnlockPrices.ToArray());
        Balance.Numbers.Clear();
        balance.SpecialDamage.Clear();
        balance.Read(GameTable.Open("config/game_calculations.txt"));
        // Goes one way only: what the file says must stand in the tables, but the tables may hold
        // numbers that the file lacks.
        Assert.All(Balance.Numbers, number => Assert.Contains(number, numbers));
        Assert.Equal(damage, balance.SpecialDamage);
        Assert.Equal(prices, balance.UnlockPrices);
        Assert.All(prices, price => Assert.Equal(price.Value, PriceInFile(price.Key)));

        static (int, int) PriceInFile((eSpecialPowerType Special, eRobotCardTypes Grade, int Level) of)
        {
            // Builds a key such as SP_3_GOLD_UNLOCK. Levels count from 1 and the lists from 0,
            // hence the - 1; the two lists give the two halves of the price.
            List<int>[] prices = PurchaseData.Instance.GetSpUnlockCost($"{of.Special}_{of.Grade}_UNLOCK".ToUpperInvariant())!.itemPrices;
            return (prices[0][of.Level - 1], prices[1][of.Level - 1]);
        }
    }

    [Fact]
    public void A_script_can_make_the_game_go_by_an_older_file()
    {
        ExpectedErrors.Add("game_calculations.txt:18: LostFightXp: \"0.3x\" is not a number");
        GameCalculation balance = GameCalculation.Instance;
        balance.Read(new GameTable("game_calculations.txt", """
            #factor a level of the special
            _SP_DATA_START
            SP_3,5,6
            SP_3_UNLOCK_LEVEL_GOLD,10
            _DATA_END
            _PROMO_DAMAGE_INCR_DATA_START
            Normal,1,1,1
            Elite1,1.1,1.2,1.3
            Elite2,9,9,9
            _DATA_END
            _ACTION_DAMAGE_DATA_START
            LP1,0.7
            blockMulFac,0.3
            Dance,7
            _DATA_END
            0.5
            _GAME_LOSE_XP_DATA_START
            0.3x
            _DATA_END
            _SMART_SYSTEM_DATA_START
            2,4,GOLD_CONDITION
            9,9,SILVER_CONDITION
            _DATA_END
            """.Split('\n')));
        Assert.Equal([5, 6], balance.minDamageSP_3[..2]);
        // SP_3 and gold both have index 2.
        Assert.Equal(10, balance.SPUnlockLevels[2][2]);
        // One line of the file is spread over three lists: Elite1 is index 1 in each, with 1.1 for
        // bronze, 1.2 for silver and 1.3 for gold.
        Assert.Equal((1.1f, 1.2f, 1.3f), (balance.promotionBronze[1], balance.promotionSilver[1], balance.promotionGold[1]));
        // The sections after the bad number are still read. Of the last one, the line with
        // GOLD_CONDITION counts, so 9,9 must not replace 2 and 4.
        Assert.Equal((0.7f, 0.3f, 2, 4), (balance.damageValues[eCharacterState.LP1], balance.blockMulFac, balance.fightLostInRow, balance.cooldownPeriod));
    }
}
