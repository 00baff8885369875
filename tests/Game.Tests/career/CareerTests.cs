namespace Clankdown.Tests;

public sealed class CareerTests : GameTest
{
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(2, 3)]
    [InlineData(8, 9)]
    public void The_light_of_a_works_is_on_where_its_foreman_is_beaten(int completed, int lit)
    {
        Start().LastWorksWon = completed;
        Assert.Equal(Enumerable.Range(0, Career.WorksCount).Select(works => works < lit), Enumerable.Range(0, Career.WorksCount).Select(works => Arenas.IsLit(Arenas.Of(works))));
    }

    [Fact]
    public void A_ladder_brings_its_rivals_and_rules()
    {
        Start();
        Garage.Instance.Boosts = [eSupportCardID.common_HealthCard1];       // does not help rivals
        ChosenFight.Now = Career.ChooseFight(new(0, 0));

        RobotCardInfo rival = Assert.Single(ChosenFight.Now.Rivals);
        Assert.Equal((eRobotCardName.ronin, eRobotRanks.Elite1, 6), (rival.m_eRobotName, rival.RobotRank, rival.CurrentLevel));
        Assert.Equal((900f, 40f), (rival.CurrentAPS.Armor, rival.CurrentAPS.Power));
        Assert.Equal([3, 2, 1], rival.m_objSpecialPower.SpecialPowerInfoList.Select(special => special.DamageLevel));
        Assert.Equal(eSpecialPowerType.SP_2, rival.m_objSpecialPower.MaxSPUnlockLevel);
        Assert.Equal(2, ChosenFight.Now.Rule(eGameModifiers.TEAM_INCREASE_SPP)?.param);
        Assert.Equal(2, ChosenFight.Now.Teams.Count);
    }

    /// <summary>Least of all the first rule there is, which would leave all special meters empty.</summary>
    [Fact]
    public void A_rule_that_cannot_be_read_changes_nothing()
    {
        ExpectedErrors.Add("\"twice\" is not a number");
        Table("TierData/Tier1_Ladders.txt", SmallTables.Ladders.Replace("TEAM_INCREASE_SPP,2", "TEAM_INCREASE_SPP,twice"));
        Start();
        ChosenFight.Now = Career.ChooseFight(new(0, 0));
        Assert.False(ChosenFight.Now.HasRules);
    }

    [Fact]
    public void Of_two_equal_rules_the_later_holds_and_the_last_fight_is_the_foreman_s()
    {
        Start();
        Assert.False(Career.Playing.EndsWorks);
        ChosenFight.Now = Career.ChooseFight(new(0, 1));
        Assert.Equal(120, ChosenFight.Now.Rule(eGameModifiers.COUNT_DOWN_TIMER)?.param);
        Assert.True(Career.Playing.EndsWorks);
    }

    [Fact]
    public void A_player_beyond_the_end_of_a_shortened_ladder_finds_its_last_fight()
    {
        Start();
        ChosenFight.Now = Career.ChooseFight(new(0, 0, 4));
        Assert.Equal(1, Career.Playing.Fight);
        Assert.NotEmpty(ChosenFight.Now.Rivals);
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
        Assert.Equal(fight, Assert.Single(Assert.Single(Career.Playing.WorksInfo.m_ListCurrentladderInfo).m_ListFightInfo).m_efightNumber.ToString());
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
        Entry.Drain(2);
        Assert.All(Garage.Instance.Team, robot => Assert.Equal(8, robot.Energy.Level));
    }
}
