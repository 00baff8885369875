namespace Clankdown.Tests;

public sealed class CareerTests : GameTest
{
    [Fact]
    public void A_ladder_brings_its_rivals_and_rules()
    {
        Start();
        Saved.Game.Boosts = [eSupportCardID.common_HealthCard1];       // does not help rivals
        Fights.Chosen = Career.FightAt(new(0, 0));

        RobotCardInfo rival = Assert.Single(Fights.Chosen!.Rivals);
        Assert.Equal((eRobotCardName.ronin, eRobotRanks.Elite1, 6), (rival.m_eRobotName, rival.RobotRank, rival.CurrentLevel));
        Assert.Equal((900f, 40f), (rival.CurrentAPS.Armor, rival.CurrentAPS.Power));
        Assert.Equal([3, 2, 1], rival.m_objSpecialPower.SpecialPowerInfoList.Select(special => special.DamageLevel));
        Assert.Equal(eSpecialPowerType.SP_2, rival.m_objSpecialPower.MaxSPUnlockLevel);
        Assert.Equal(2, Fights.Chosen!.Rules[SpecialRule.MeterSpeed]);
        Assert.Single(Fights.Chosen!.LaterRivals);
    }

    /// <summary>Least of all the first rule there is, which would leave all special meters empty.</summary>
    [Fact]
    public void A_rule_that_cannot_be_read_changes_nothing()
    {
        ExpectedErrors.Add("\"twice\" is not a number");
        Table("../tables/ladders.csv", SmallTables.Ladders.Replace("MeterSpeed=2", "MeterSpeed=twice"));
        Start();
        Fights.Chosen = Career.FightAt(new(0, 0));
        Assert.Empty(Fights.Chosen!.Rules);
    }

    [Fact]
    public void Of_two_equal_rules_the_later_holds_and_the_last_fight_is_the_foreman_s()
    {
        Start();
        Assert.False(Career.Playing.EndsWorks);
        CareerFight last = Career.FightAt(new(0, 1));
        Assert.Equal(120, last.Rules[SpecialRule.TimeLimit]);
        Assert.True(last.Place.EndsWorks);
    }

    [Fact]
    public void A_player_beyond_the_end_of_a_shortened_ladder_finds_its_last_fight()
    {
        Start();
        Career.Playing = new(0, 0, 4);
        Career.Resume();
        Assert.Equal(new(0, 0, 1), Career.Playing);
    }

    /// <summary>Stronger robots get more of the team's average health and power.</summary>
    [Fact]
    public void A_team_shares_its_health_and_power_by_the_strength_of_its_robots()
    {
        Table("../tables/roster.csv", SmallTables.Robots.Replace("kawaii,bronze,Grungy,Medium,1000,50", "kawaii,bronze,Grungy,Medium,500,40")
            .Replace("hazmat,bronze,Grungy,Medium,1000,50", "hazmat,bronze,Grungy,Medium,700,20"));
        Start();
        Assert.Equal([(417, 27), (583, 13)], Career.FightAt(new(0, 0, 1)).Rivals.Select(rival => ((int)rival.CurrentAPS.Armor, (int)rival.CurrentAPS.Power)));
    }

    [Fact]
    public void A_fight_with_a_rival_that_is_no_robot_is_left_out()
    {
        ExpectedErrors.Add("content/tables/fights.csv:3: robots: \"nobody\" is unknown");
        Table("../tables/fights.csv", SmallTables.Fights.Replace("Tier1,Ladder_1,Fight2,kawaii", "Tier1,Ladder_1,Fight2,nobody"));
        Assert.Equal(500, Assert.Single(new CareerPlace(0, 0).LadderInfo.m_ListFightInfo).m_iMaxXPGainInFight);
    }

    [Fact]
    public void A_missing_table_is_one_error_and_an_empty_career()
    {
        ExpectedErrors.Add("The career has no works T0C0F0");
        File.Delete(Directory.GetFiles(Host.Folder, "tiers.csv", SearchOption.AllDirectories).Single());
        Table("x.txt", "");
        Assert.Equal(0, new CareerPlace().WorksInfo.m_iNoOfLadders);
    }

    [Fact]
    public void A_fight_drains_the_team()
    {
        Start();
        Fights.Drain(Saved.Game.Team, 2);
        Assert.All(Saved.Game.Team, robot => Assert.Equal(8, robot.Energy.Level));
    }
}
