namespace Clankdown.Tests;

public sealed class RobotCardTests : GameTest
{
    [Fact]
    public void A_robot_begins_as_the_roster_has_it()
    {
        Start();
        RobotCardInfo card = new(eRobotCardName.ronin);
        Assert.Equal((eRobotCardName.ronin, Texts.Of("ronin_name"), 1, 30), (card.m_eRobotName, card.RobotDisplayName, card.CurrentLevel, card.m_iMaxLevel));
        Assert.Equal((0.3f, 1.8f, 0.45f), (card.Info.InnerRadius, card.Info.BodyHeight, card.Info.OuterRadius));
        card.RobotRank = eRobotRanks.MaxRank;
        Assert.Equal(eRobotRanks.Normal, card.RobotRank);
    }

    [Theory]
    [InlineData(3, eSpecialPowerType.SP_1)]
    [InlineData(4, eSpecialPowerType.SP_2)]
    [InlineData(10, eSpecialPowerType.SP_3)]
    public void Levels_open_specials(int level, eSpecialPowerType special)
    {
        Start();
        RobotCardInfo card = new(eRobotCardName.ronin) { CurrentLevel = level };
        card.UpdateSpecialPowerLevel();
        Assert.Equal(special, card.m_objSpecialPower.MaxSPUnlockLevel);
    }

    [Fact]
    public void Equal_chances_and_overclocked_cards_count_in_a_fight()
    {
        Start();
        PlayerRobotCardInfo card = eRobotCardName.ghostface.Card!;
        PlainFight fight = new();
        Assert.Equal((1000f, 55f), Strength());      // with the synergy of the first team

        fight.EqualChances = new(fight, costs: []) { Gains = { [card] = new(200, 10) } };
        Saved.Game.Boosts.AddRange([eSupportCardID.common_HealthCard1, eSupportCardID.ghostface_DamageCard]);
        Assert.Equal((1300f, 92.5f), Strength());

        (float, float) Strength() => (fight.StrengthOf(card).Armor, fight.StrengthOf(card).Power);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 0, 1)]
    [InlineData(7, 2, 3)]
    [InlineData(4, 5, 0)]
    public void Spare_copies_are_those_that_can_still_promote(int copies, int promotions, int extra)
    {
        PlayerGameData game = Start();
        game.m_robotCards[(int)eRobotCardName.ghostface] = (byte)copies;
        PlayerRobotCardInfo card = eRobotCardName.ghostface.Card!;
        card.RobotRank = (eRobotRanks)promotions;
        Assert.Equal(extra, card.ExtraCards);
    }

    [Fact]
    public void A_card_of_an_older_version_keeps_level_and_rank()
    {
        Start();
        Prefs.Set("ronin_card", "ronin|||Elite2|||40|||Long|||Def|||gold|||1000|||50|||1234.5|||60.25|||77.5||||||0.3|||2.1|||0.45|||None|||2");
        Restart();
        PlayerRobotCardInfo card = new(eRobotCardName.ronin);
        Assert.Equal((40, 30, eRobotRanks.Elite2), (card.CurrentLevel, card.m_iMaxLevel, card.RobotRank));
        card.SaveToPrefs();
        Assert.Equal("""{"rank":"Elite2","level":"40","xp":"77.5"}""", Prefs.GetText("ronin_card"));
    }

    [Theory]
    [InlineData("ronin_card", """{"rank":"Elite2","level":"much"}""", "SP_3", 7, 4)]
    [InlineData("ronin_SP", """{"open":"SP_9","SP_1":"7"}""", "SP_2", 7, 4)]       // at level 6 the second special is open
    [InlineData("ronin_SP", """{"open":"SP_3","SP_1":"7","SP_2":"much"}""", "SP_3", 7, 4)]      // only the damaged special begins anew
    [InlineData("ronin_Energy", """{"level":"11"}""", "SP_3", 7, 10)]
    public void One_damaged_record_of_a_robot_costs_no_other(string key, string text, string highest, int special, int battery)
    {
        ExpectedErrors.Add(key);
        Start();
        PlayerRobotCardInfo card = new(eRobotCardName.ronin) { CurrentLevel = 6 };
        card.m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_3;
        card.m_objSpecialPower.SpecialPowerInfoList[0].DamageLevel = 7;
        card.Energy.SetBatteryLevel(4);
        card.SaveToPrefs();
        Prefs.Set(key, text);

        card = new(eRobotCardName.ronin);

        Assert.Equal((highest, battery), (card.m_objSpecialPower.ToString(), card.Energy.Level));
        Assert.Equal([special, 1, 1], card.m_objSpecialPower.SpecialPowerInfoList.Select(power => power.DamageLevel));
    }

    [Fact]
    public void Support_cards_made_for_a_robot_are_told_from_common_ones()
    {
        PlayerGameData game = Start();
        PlayerRobotCardInfo card = eRobotCardName.ghostface.Card!;
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        Saved.Game.Boosts.Add(eSupportCardID.ghostface_DamageCard);
        Assert.False(BeforeFightScreen.IsPlayerHavingSupportCard());
        Assert.Equal(0, card.SupportOf(eSupportCardType.Damage));
        Assert.True(card.SupportCards.Exists(own => own.IsOverclocked));

        game.IncreaseSupportCardByValue(eSupportCardID.ghostface_BatteryRegenCard, 1);
        Assert.True(BeforeFightScreen.IsPlayerHavingSupportCard());
        game.IncreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 1);
        Assert.Equal(2, card.SupportOf(eSupportCardType.Damage));
        Assert.Equal(2, card.SupportCards.Count(own => own.IsOwned));
        Assert.Equal(0.2f, SupportCardInfo.BonusOf(eSupportCardType.Health) * 2);
    }
}
