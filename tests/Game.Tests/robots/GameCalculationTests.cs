namespace Clankdown.Tests;

public sealed class GameCalculationTests : GameTest
{
    static GameCalculation Rules => GameCalculation.Instance;

    [Theory]
    [InlineData(eSpecialPowerType.SP_1, 1, 50, 75)]
    [InlineData(eSpecialPowerType.SP_1, 10, 140, 210)]
    [InlineData(eSpecialPowerType.SP_2, 2, 110, 165)]
    [InlineData(eSpecialPowerType.SP_3, 1, 200, 200)]
    [InlineData(eSpecialPowerType.SP_1, 0, 0, 0)]
    [InlineData(eSpecialPowerType.SP_1, 11, 0, 0)]
    [InlineData(eSpecialPowerType.none, 1, 0, 0)]
    public void Damage_of_specials(eSpecialPowerType special, int level, float least, float most) =>
        Assert.Equal([least, most], Rules.GetSP_MinMaxDamage(100, special, level));

    [Theory]
    [InlineData(eCharacterState.LP1, false, 50)]
    [InlineData(eCharacterState.HP1, true, 25)]
    [InlineData(eCharacterState.SP1, false, 0)]
    public void Damage_of_attacks(eCharacterState state, bool isBlocked, float damage) =>
        Assert.Equal(damage, Rules.GetDamageValue(100, state, isBlocked));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 400)]
    [InlineData(6, 600)]
    [InlineData(1000000, 5000)]
    public void Experience_for_a_level(int level, float experience) => Assert.Equal(experience, Rules.GetXpRequiredForLevelUp(level));

    [Theory]
    [InlineData(1, eRobotRanks.Normal, 1000, 50)]
    [InlineData(11, eRobotRanks.Normal, 2000, 100)]
    [InlineData(11, eRobotRanks.Elite1, 4000, 200)]
    [InlineData(30, eRobotRanks.Elite2, 15600, 740)]      // levels above 20 add less power
    public void Armour_and_power_grow(int level, eRobotRanks rank, float armour, float power)
    {
        APS aps = Rules.GetAPS(eRobotCardName.ronin, level, rank);
        Assert.Equal((armour, power), (MathF.Round(aps.Armor, 2), MathF.Round(aps.Power, 2)));
    }

    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(1, true, 500)]
    [InlineData(12, true, 125)]
    [InlineData(12, false, 50)]
    public void Experience_of_a_fight(int level, bool isWon, float experience)
    {
        Start();
        CareerFight fight = Career.FightAt(default);
        Assert.Equal(experience, fight.Experience(level, isWon));
        Assert.Equal(isWon ? 100 : 30, fight.Coins(isWon));
    }

    [Fact]
    public void A_ladder_pays_its_bonus_once()
    {
        Start();
        CareerFight last = Career.FightAt(new(0, 0, 1));
        Assert.Equal((0, 300), (Career.FightAt(default).Bonus, last.Bonus));
        FightResult.Pay(new(last) { End = FightEnd.Lost });
        Assert.Equal((300, false), (last.Bonus, Prefs.Has("completedTier0_Ladder_0")));
        FightResult.Pay(new(last) { End = FightEnd.Won });
        Assert.Equal((0, 1), (Career.FightAt(last.Place).Bonus, Prefs.GetInt("completedTier0_Ladder_0")));
    }

    [Fact]
    public void A_special_opens_by_itself_at_the_first_level_without_a_price()
    {
        Assert.Equal(6, Rules.GetUnlockLevel(eSpecialPowerType.SP_2, eRobotCardTypes.bronze));
        Assert.Equal(10, Rules.GetUnlockLevel(eSpecialPowerType.SP_3, eRobotCardTypes.gold));
        Assert.Equal(1, Rules.GetUnlockLevel(eSpecialPowerType.SP_1, eRobotCardTypes.gold));
    }

    [Fact]
    public void An_unknown_number_is_an_error()
    {
        ExpectedErrors.Add("the row \"Promotion_none\" is missing");
        Assert.Equal(1, Balance.Promotion(eRobotCardTypes.none));
    }

    /// <summary>It counts as 1, without another message that the row is missing.</summary>
    [Theory]
    [InlineData("LostFightXp", "0.3x", "is not a number")]
    [InlineData("BenchRepair", "0", "is not above 0")]
    public void A_wrong_number_is_reported_once(string name, string value, string mistake)
    {
        ExpectedErrors.Add($"content/tables/balance.csv:2: value: \"{value}\" {mistake}");
        Table("../tables/balance.csv", $"name,value\n{name},{value}");
        Assert.Equal(1, Balance.Numbers[name]);
    }

    [Fact]
    public void A_wrong_value_names_file_line_and_field()
    {
        ExpectedErrors.Add("content/tables/special_unlocks.csv:2: grade: \"Gold\" is none of");
        Table("../tables/special_unlocks.csv", "special,grade,level,gold,digi\n2,Gold,1,8,300");
        Assert.NotNull(Rules);
    }
}
