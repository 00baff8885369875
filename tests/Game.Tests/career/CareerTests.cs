namespace Clankdown.Tests;

public sealed class CareerTests : GameTest
{
    static GameProgressionController Career => GameProgressionController.Instance;

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(2, 3)]
    [InlineData(8, 9)]
    public void The_light_of_a_works_is_on_where_its_foreman_is_beaten(int completed, int lit)
    {
        Start().m_MaxTierCompleted = completed;
        Assert.Equal(Enumerable.Range(0, CareerPlace.Tiers).Select(works => works < lit), Enumerable.Range(0, CareerPlace.Tiers).Select(works => CareerPlace.IsWon(CareerPlace.Of(works))));
    }

    [Fact]
    public void A_ladder_brings_its_rivals_and_rules()
    {
        Start();
        Career.UpdateCurrentLadderData(0);
        Career.SetupPlayerAndOppontRobotcardInfo(0);

        RobotCardInfo rival = Assert.Single(Career.m_objCurrentOpponentRobotCardInfiList);
        Assert.Equal((eRobotCardName.ronin, eRobotRanks.Elite1, 6, 1), (rival.m_eRobotName, rival.RobotRank, rival.CurrentLevel, rival.NoOfPromotionsDone));
        Assert.Equal((900f, 40f, 900f), (rival.BaseAPS.Armor, rival.BaseAPS.Power, rival.CurrentAPS.Armor));
        Assert.Equal([3, 2, 1], rival.m_objSpecialPower.SpecialPowerInfoList.Select(special => special.DamageLevel));
        Assert.Equal(eSpecialPowerType.SP_2, rival.m_objSpecialPower.MaxSPUnlockLevel);
        Assert.Equal(2, Career.GetGameModifier(eGameModifiers.TEAM_INCREASE_SPP)?.param);
        Assert.Equal(2, Career.m_objCurrentLadderOpponentTeamList.Count);
        Assert.Single(Career.GetOpponentSupportCardList(eRobotCardName.ronin)!);

        NextFight.Now.Mode = eGameModes.EXHIBITION;
        Assert.False(Career.IsGameModifierPresent(eGameModifiers.TEAM_INCREASE_SPP));
        Assert.True(Career.AreGameModifiersPresent());
    }

    /// <summary>Least of all the first rule there is, which would leave all special meters empty.</summary>
    [Fact]
    public void A_rule_that_cannot_be_read_changes_nothing()
    {
        ExpectedErrors.Add("\"twice\" is not a number");
        Table("TierData/Tier1_Ladders.txt", SmallTables.Ladders.Replace("TEAM_INCREASE_SPP,2", "TEAM_INCREASE_SPP,twice"));
        Start();
        Career.UpdateCurrentLadderData(0);
        Assert.False(Career.AreGameModifiersPresent());
    }

    [Fact]
    public void Of_two_equal_rules_the_later_holds_and_the_last_fight_is_the_foreman_s()
    {
        PlayerGameData game = Start();
        Assert.False(Career.IsThisBossFight());
        Career.UpdateCurrentLadderData(1);
        Assert.Equal(120, Career.GetGameModifier(eGameModifiers.COUNT_DOWN_TIMER)?.param);
        Assert.Equal(1, game.m_PlayingLadder);
        Assert.True(Career.IsThisBossFight());
    }

    [Fact]
    public void A_player_beyond_the_end_of_a_shortened_ladder_finds_its_last_fight()
    {
        PlayerGameData game = Start();
        game.m_CurrentFight = 4;
        Career.UpdateCurrentLadderData(0);
        Career.SetupPlayerAndOppontRobotcardInfo(Career.CurrentFightNumber);
        Assert.Equal(1, game.m_CurrentFight);
        Assert.NotEmpty(Career.m_objCurrentOpponentRobotCardInfiList);
    }

    [Theory]
    [InlineData("#Fight\nFight1,2,5,5\n#Opponent\n{R}\n#Fight\nFight2,1,5,5\n#Opponent\n{R}\n#Ladder_End", "Fight2",
        "Tier1_Ladders.txt:12: number of opponents is 2, but only 1 follow")]
    [InlineData("#Fight\n#a remark\nFight1,1,5,5\nFight9,1,1,1\n#Opponent\n{R}\n{R}\n#Ladder_End\n#Ladder_Start", "Fight1")]
    public void A_fight_is_complete_with_its_last_rival(string fights, string fight, params string[] errors)
    {
        const string Ladder = "#Ladder_Start\nLadder_1\n2\n1\nronin\n5\ndojo\nNONE\nNONE,0\nNONE,0\n";
        ExpectedErrors.AddRange(errors);
        Start();
        Table("TierData/Tier1_Ladders.txt", Ladder + fights.Replace("{R}", "ronin,gold,6,Normal,900,40,3,2,1,NORMAL,TANK,None,None"));
        Assert.Equal(fight, Assert.Single(Assert.Single(Career.GetCurrentTierData().m_ListCurrentladderInfo).m_ListFightInfo).m_efightNumber.ToString());
    }

    [Fact]
    public void A_tier_that_cannot_be_read_is_empty_and_the_others_stay()
    {
        ExpectedErrors.Add("TierData/Tier2.txt:1: tier: \"Tier2x\" is none of");
        Table("TierData/Tier2.txt", "Tier2x\n2\n1,1\n1,1\n1,1\n1,1");
        Assert.Equal([2, 0, 2], Enumerable.Range(0, 3).Select(tier => TierDataLoader.GetTier(tier).m_ListCurrentladderInfo.Count));
    }

    [Fact]
    public void A_fight_drains_the_team()
    {
        Start();
        Assert.True(Career.ConsumeEnergyForFight(2));
        Assert.All(Garage.Instance.Team, robot => Assert.Equal(8, robot.Energy.Level));
    }
}
