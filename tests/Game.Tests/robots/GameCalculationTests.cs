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
    [InlineData(eCharacterState.LP2, false, 0)]
    public void Damage_of_attacks(eCharacterState state, bool isBlocked, float damage) =>
        Assert.Equal(damage, Rules.GetDamageValue(100, state, isBlocked));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 400)]
    [InlineData(6, 800)]
    [InlineData(1000000, 5000)]
    public void Experience_for_a_level(int level, float experience) => Assert.Equal(experience, Rules.GetXpRequiredForLevelUp(level));

    [Theory]
    [InlineData(1, eRobotRanks.Normal, 1000, 50)]
    [InlineData(11, eRobotRanks.Normal, 2000, 100)]
    [InlineData(11, eRobotRanks.Elite1, 4000, 200)]
    [InlineData(30, eRobotRanks.Elite5, 7800, 370)]      // levels above 20 add less power
    public void Armour_and_power_grow(int level, eRobotRanks rank, float armour, float power)
    {
        APS aps = Rules.GetAPS(eRobotCardName.ronin, level, rank);
        Assert.Equal((armour, power), (MathF.Round(aps.Armor, 2), MathF.Round(aps.Power, 2)));
    }

    [Fact]
    public void The_highest_values_are_the_same_by_each_way()
    {
        APS byLevel = Rules.GetAPS(eRobotCardName.ronin, 30, eRobotRanks.Elite5);
        APS byCard = new RobotCardInfo("ronin", loadDataFromFile: true).MaxAPs;
        APS byInfo = RobotCatalogue.Instance.Find(eRobotCardName.ronin)!.GetMaxAPS();
        Assert.Equal((byLevel.Armor, byLevel.Power), (byCard.Armor, byCard.Power));
        Assert.Equal((byLevel.Armor, byLevel.Power), (byInfo.Armor, byInfo.Power));
    }

    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(1, true, 500)]
    [InlineData(12, true, 125)]
    [InlineData(12, false, 50)]
    public void Experience_of_a_fight(int level, bool isWon, float experience)
    {
        Start();
        Assert.Equal(experience, Wages.Experience(ChosenFight.Now, level, isWon));
        Assert.Equal(isWon ? 100 : 30, Wages.Coins(ChosenFight.Now, isWon));
    }

    [Fact]
    public void A_ladder_pays_its_bonus_once()
    {
        PlayerGameData game = Start();
        Assert.Equal(0, Wages.TakeBonus(ChosenFight.Now, true));
        Career.Playing = Career.Playing with { Fight = 1 };
        Assert.Equal(0, Wages.TakeBonus(ChosenFight.Now, false));
        Assert.False(Prefs.Has("completedTier0_Ladder_0"));
        Assert.Equal(300, Wages.TakeBonus(ChosenFight.Now, true));
        Assert.Equal(0, Wages.TakeBonus(ChosenFight.Now, true));
        Assert.Equal(1, Prefs.GetInt("completedTier0_Ladder_0"));
    }

    [Fact]
    public void Sections_are_read_as_they_stand()
    {
        Assert.Equal((600.9f, 4, 300), (Rules.Number("battery_level"), Rules.Number("bench_repair"), Rules.Number("meter_bench")));
        Assert.Equal((3, 5), (Rules.Number("help_after"), Rules.Number("help_again_after")));
        Assert.Equal([eSmartSystemConditions.GOLD_CONDITION, eSmartSystemConditions.PROMOTE_CONDITION], Rules.smartSystemPriotities);
        Assert.Equal(10, Rules.GetUnlockLevel(eSpecialPowerType.SP_3, eRobotCardTypes.gold));
        Assert.Equal(0, Rules.GetPromotionMulFac(eRobotRanks.Elite1, eRobotCardTypes.any));
        Assert.Equal(200, Rules.GetPushData(1));
    }

    [Fact]
    public void An_unknown_number_is_an_error()
    {
        ExpectedErrors.Add("balance.csv has no row \"handicap_wim\"");
        Assert.Equal(1, Rules.Number("handicap_wim"));
    }

    [Theory]
    [InlineData("_GAME_LOSE_XP_DATA_START\n0.3x\n_DATA_END", "config/game_calculations.txt:2: lost_fight_xp: \"0.3x\" is not a number")]
    [InlineData("_HEALTH_PER_SEC_DATA_START\n0\n_DATA_END", "config/game_calculations.txt:2: bench_repair must be above 0")]
    [InlineData("#\n_SP_DATA_START\nSP_2_UNLOCK_LEVEL_GOLD,4.5", "config/game_calculations.txt:3: SP_2_UNLOCK_LEVEL_GOLD: \"4.5\" is not a whole number")]
    [InlineData("_SMART_SYSTEM_DATA_START\n3,5,gold_condition", "condition 1: \"gold_condition\" is none of eSmartSystemConditions (write GOLD_CONDITION)")]
    [InlineData("_LEVEL_UP_WRT_XP_DATA_START\n1", "config/game_calculations.txt:2: experience is missing")]
    public void A_wrong_value_names_file_line_and_field(string text, string mistake)
    {
        ExpectedErrors.Add(mistake);
        Table("config/game_calculations.txt", text);
        Assert.NotNull(Rules);
    }
}
