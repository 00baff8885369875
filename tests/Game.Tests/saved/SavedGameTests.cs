namespace Clankdown.Tests;

public sealed class SavedGameTests : GameTest
{
    static readonly string NoSupportCards = Convert.ToBase64String(new byte[(int)eSupportCardID.MaxCards]);
    static readonly string NoBuffs = Convert.ToBase64String(new byte[(int)eBuffs.MAX_BUFFS]);
    static readonly string Bits = new('0', 751);

    [Fact]
    public void A_new_player_has_exactly_these_records()
    {
        Prefs.Delete("FTUEActive");
        Prefs.Delete("PlayerGameData");
        PlayerGameData game = Start();
        Saved.Settings.SaveToPrefs();
        Saved.Story.SaveToPrefs();

        byte[] robots = new byte[48];
        foreach (eRobotCardName robot in game.m_PlayerRobotTeam)
            robots[(int)robot] = 1;
        Assert.Equal(
            Json($"{{'reachedWorks':'0','reachedLadder':'0','reachedFight':'0','playingWorks':'0','playingLadder':'0','playingFight':'0','lastWorksWon':'-1','team':'{string.Join(',', game.m_PlayerRobotTeam)}',"
                + $"'robots':'{Convert.ToBase64String(robots)}','supportCards':'{NoSupportCards}','buffs':'{NoBuffs}','robotsReceived':'0','freeCoins':'000000','freeEnergy':'0000','fightRewards':'{Bits}'}}"),
            Prefs.GetText("PlayerGameData"));
        Assert.Equal("""{"music":"0.7","effects":"0.95","showsDamage":"True","hasSigned":"False"}""", Prefs.GetText("SettingData"));
        Assert.Equal($$"""{"worksBegun":"AAAAAAAAAAAA","worksWon":"AAAAAAAAAAAA","laddersBegun":"{{new string('A', 96)}}"}""", Prefs.GetText("TauntData"));
        Assert.Equal("""{"rank":"Normal","level":"1","xp":"0"}""", Prefs.GetText("ghostface_card"));
        Assert.Equal("""{"open":"SP_1","SP_1":"1","SP_2":"1","SP_3":"1"}""", Prefs.GetText("ghostface_SP"));
        Assert.Equal("""{"level":"10","since":"0"}""", Prefs.GetText("ghostface_Energy"));
        Assert.Equal(1, Prefs.GetInt("FTUEActive"));
        Assert.Equal(0, Prefs.GetInt("FTUECheckPoint", -1));
        Assert.False(Prefs.Has("GameStatsData"));
    }

    [Fact]
    public void A_new_player_gets_three_of_the_first_robots_and_always_the_last_of_them()
    {
        Prefs.Delete("PlayerGameData");
        eRobotCardName[] robots = Saved.Game.m_PlayerRobotTeam;
        Assert.Equal((PlayerGameData.TeamSize, PlayerGameData.robotAvaliableAtStart[^1]), (robots.Length, robots[^1]));
        Assert.All(robots, robot => Assert.Contains(robot, PlayerGameData.robotAvaliableAtStart));
    }

    [Fact]
    public void A_restart_finds_everything_as_it_was()
    {
        PlayerGameData game = Start();
        game.IncreaseRobotCardByValue(eRobotCardName.ronin, 2);
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        game.IncreaseBuffCardByValue(eBuffs.LETHAL_STRIKE, 3);
        Saved.Wallet.IncreaseCoinsByValue(500, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        FreeOffers.PayForPage(new(eProductCategory.FREE_GOLD, "free_coin_you_tube") { m_iQuantity = 0 });
        game.SetFightRewardAsCollected(PlayerGameData.LastFightReward);
        string saved = Prefs.GetText("PlayerGameData");

        Restart(seed: 7);
        PlayerGameData again = Start();

        again.SaveToPrefs();
        Assert.Equal(saved, Prefs.GetText("PlayerGameData"));
        Assert.Equal(500, Saved.Wallet.GoldPoint);
        Assert.Equal(4, again.OwnedRobotCardNameList.Count);
        Assert.Equal(4, Saved.Game.Robots.Count);
        Assert.True(again.CheckIsRewardCollected(750));
        Assert.Equal(1, again.m_noOfRobotCards);
        Assert.Equal(3, eBuffs.LETHAL_STRIKE.Copies);
    }

    /// <summary>Records of the versions before 2027, with another value in each field, and what has become of them.</summary>
    [Fact]
    public void Each_field_of_an_older_record_comes_into_its_own_place()
    {
        string robots = Counts(48, 0, 1, 2, (int)eRobotCardName.ghostface), cards = Counts((int)eSupportCardID.MaxCards, 5), buffs = Counts((int)eBuffs.MAX_BUFFS, 1, 3);
        (string Key, string Older, string Now)[] records =
        [
            ("Wallet", "7|||8|||9", """{"digi":"7","gold":"8","energy":"9"}"""),
            ("SettingData", "0.1|||0.2|||False|||True|||True", """{"music":"0.1","effects":"0.2","showsDamage":"False","hasSigned":"True"}"""),
            ("ghostface_card", "ghostface|||Elite2|||5|||Medium|||Agg|||bronze|||1000|||50|||1000|||50|||77.5|||ghostface_name|||0.3|||1.8|||0.45|||Grungy|||2|||1", """{"rank":"Elite2","level":"5","xp":"77.5"}"""),
            ("ghostface_Energy", "3|||123|||600", """{"level":"3","since":"123"}"""),
            ("ghostface_SP", "SP_2||||SP_1|||2||||SP_2|||3||||SP_3|||4", """{"open":"SP_2","SP_1":"2","SP_2":"3","SP_3":"4"}"""),
            ("TauntData", $"{Counts(9, 0)}|||{Counts(9, 1)}|||{Counts(72, 2)}", $$"""{"worksBegun":"{{Counts(9, 0)}}","worksWon":"{{Counts(9, 1)}}","laddersBegun":"{{Counts(72, 2)}}"}"""),
            ("RobotImageShared", robots, $$"""{"robots":"{{robots}}"}"""),
            ("GameStatsData", string.Join("|||", Enumerable.Range(1, 20)),
                "{" + string.Join(',', Enum.GetNames<Total>().Zip([1, .. Enumerable.Range(3, 10), .. Enumerable.Range(16, 5)], (name, value) => $"\"{name}\":\"{value}\"")) + "}"),
            ("PlayerGameData", $"5|||4|||3|||2|||{robots}|||{cards}|||010000|||0010|||1|||{Bits[1..]}1|||6|||1,0,2|||None|||4|||7|||{buffs}",
                Json($"{{'reachedWorks':'5','reachedLadder':'4','reachedFight':'6','playingWorks':'3','playingLadder':'2','playingFight':'1','lastWorksWon':'4','team':'kawaii,bubbles,hazmat',"
                + $"'robots':'{robots}','supportCards':'{cards}','buffs':'{buffs}','robotsReceived':'7','freeCoins':'010000','freeEnergy':'0010','fightRewards':'{Bits[1..]}1'}}")),
        ];
        foreach ((string key, string older, _) in records)
            Prefs.Set(key, older);
        Restart();
        PlayerGameData game = Start();
        Saved.Stats.SaveToPrefs();
        Saved.Wallet.SaveToPrefs();
        Saved.Settings.SaveToPrefs();
        Saved.Story.SaveToPrefs();
        game.SaveToPrefs();
        eRobotCardName.ghostface.Card!.SaveToPrefs();
        Assert.All(records, record => Assert.Equal(record.Now, Prefs.GetText(record.Key)));
    }

    /// <summary>A saved game knows each card by its number alone, so a new one belongs behind all others.</summary>
    [Fact]
    public void The_cards_of_older_saves_are_still_the_same()
    {
        Prefs.Set("PlayerGameData", $"0|||0|||0|||0|||{Counts(48, 47)}|||{Counts(152, 151)}|||000000|||0000|||0|||{Bits}|||0|||47,47,47|||None|||0|||0|||{Counts(7, 6)}");
        OlderRecords.Rename();
        PlayerGameData game = Saved.Game;
        Assert.Equal([1, 1, 1], [eRobotCardName.vantrix.Copies,
            eSupportCardID.vantrix_BatteryRegenCard.Copies, eBuffs.FREE_BUFF.Copies]);
    }

    /// <summary>The player may close the game the moment after.</summary>
    [Fact]
    public void Each_change_is_saved_by_itself()
    {
        PlayerGameData game = Start();
        PlayerRobotCardInfo robot = eRobotCardName.ghostface.Card!;
        (string Record, Action Change)[] changes =
        [
            ("PlayerGameData", () => game.IncreaseRobotCardByValue(eRobotCardName.ghostface, 2)),
            ("PlayerGameData", () => game.DecreaseRobotCardByValue(eRobotCardName.ghostface, 1)),
            ("PlayerGameData", () => game.IncreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 2)),
            ("PlayerGameData", () => game.DecreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 1)),
            ("PlayerGameData", () => game.IncreaseBuffCardByValue(eBuffs.SP_OVERKILL, 2)),
            ("PlayerGameData", () => game.DecreaseBuffCardByValue(eBuffs.SP_OVERKILL, 1)),
            ("PlayerGameData", () => FreeOffers.PayForPage(new(eProductCategory.FREE_GOLD, "free_coin_you_tube") { m_iQuantity = 0 })),
            ("PlayerGameData", () => FreeOffers.PayForPage(new(eProductCategory.FREE_ENERGY, "free_energy_you_tube"))),
            ("PlayerGameData", () => game.SetFightRewardAsCollected(7)),
            ("TauntData", () => Saved.Story.BeginTier(1)),
            ("TauntData", () => Saved.Story.BeginLadder(1, 2)),
            ("TauntData", () => Saved.Story.CompleteTier(1)),
            ("SettingData", () =>
            {
                Saved.Settings.MusicVolume = 0.1f;
                Saved.Settings.SaveToPrefs();
            }),
            ("SettingData", () => Saved.Settings.DoneFB_Login = true),
            ("ghostface_Energy", () => robot.Energy.ConsumeBatteryLevelByValue(4)),
            ("ghostface_Energy", () => robot.Energy.SetBatteryLevel(1)),
            ("ghostface_Energy", robot.Energy.FillFullBattery),
            ("ghostface_card", robot.Promote),
            ("ghostface_SP", () => robot.Open(eSpecialPowerType.SP_2)),
            ("ghostface_SP", () => robot.Strengthen(eSpecialPowerType.SP_2, toTheLast: false)),
        ];
        for (int i = 0; i < changes.Length; i++)
        {
            (string record, Action change) = changes[i];
            string before = Prefs.GetText(record);
            change();
            Assert.True(Prefs.GetText(record) != before, $"{record} after change {i}: {Prefs.GetText(record)}");
        }
    }

    [Theory]
    [InlineData(14, 0, 0)]
    [InlineData(15, 9, 0)]
    [InlineData(16, 9, 2)]
    public void Older_records_lack_the_last_fields(int fields, int grants, int buffs)
    {
        string robots = Convert.ToBase64String([0, 3]), rewards = new('1', 500);
        string[] record =
            ["2", "1", "1", "0", robots, NoSupportCards, "000001", "1000", "4", rewards, "0",
                "1,1,1", "None", "0", "9", Convert.ToBase64String([2, 0, 0, 0, 0, 0, 0])];
        Prefs.Set("PlayerGameData", string.Join("|||", record.Take(fields)));
        OlderRecords.Rename();

        PlayerGameData game = Saved.Game;

        Assert.Equal((2, 1, 4, 0), (game.Reached.Works, game.Playing.Works, game.Playing.Fight, game.LastWorksWon));
        Assert.Equal((grants, buffs), (game.m_noOfRobotCards, eBuffs.SP_OVERKILL.Copies));
        Assert.Equal([eRobotCardName.kawaii], game.OwnedRobotCardNameList);
        Assert.True(game.CheckIsRewardCollected(499) && !game.CheckIsRewardCollected(500));
        Assert.True(game.m_freeCoin[(int)eFreeCoins.free_coin_offerwall_ext] && game.m_freeEnergy[(int)eFreeEnergy.free_energy_qn_forum]);
    }

    /// <summary>A player may start an older version now and then. It cannot read these records, so it keeps them aside and begins anew.</summary>
    [Fact]
    public void The_career_is_back_after_an_older_version_was_started()
    {
        foreach (string aside in (string[])["Wallet_damaged", "Wallet_damaged2"])       // the second time, the first place may be taken
        {
            Prefs.Set(aside, """{"digi":"7","gold":"8","energy":"9"}""");
            Prefs.Set("Wallet", "200|||0|||0");
            Restart();
            Assert.Equal((7, 8, 9), (Saved.Wallet.DigiPoint, Saved.Wallet.GoldPoint, Saved.Wallet.EnergyUnits));
            Assert.Equal((false, "200|||0|||0"), (Prefs.Has(aside), Prefs.GetText("Wallet_older")));
            Prefs.Set("Wallet_damaged", "7|||8");
        }
    }

    [Theory]
    [InlineData("PlayerGameData", "1|||2", "PlayerGameData: is no record")]
    [InlineData("PlayerGameData", """{"team":""", "PlayerGameData: is no record")]
    [InlineData("Wallet", """{"digi":"12","gold":"many"}""", "Wallet: gold cannot be \"many\"")]
    [InlineData("Wallet", """{"digi":"12","gold":"-5"}""", "Wallet: gold cannot be \"-5\"")]
    [InlineData("SettingData", """{"showsDamage":"yes"}""", "SettingData: showsDamage cannot be \"yes\"")]
    [InlineData("TauntData", """{"worksWon":"???"}""", "TauntData: worksWon cannot be \"???\"")]
    public void An_unreadable_record_is_kept_aside_and_told(string key, string text, string mistake)
    {
        ExpectedErrors.Add(mistake);
        Prefs.Set(key, text);

        _ = (Saved.Game, Saved.Wallet, Saved.Settings, Saved.Story);

        Assert.Equal(text, Prefs.GetText(key + "_damaged"));
        Assert.NotEqual(text, Prefs.GetText(key));
        Assert.NotNull(DamagedRecords.TakeMessage());
    }

    [Fact]
    public void A_damaged_record_that_is_seldom_written_is_told_once()
    {
        ExpectedErrors.Add("RobotImageShared: robots");
        Prefs.Set("RobotImageShared", """{"robots":"???"}""");
        _ = Saved.Stats;
        Assert.NotNull(DamagedRecords.TakeMessage());
        Restart();
        _ = Saved.Stats;
        Assert.Null(DamagedRecords.TakeMessage());
    }

    [Fact]
    public void Card_counts_end_at_0_and_255()
    {
        PlayerGameData game = Start();
        game.IncreaseRobotCardByValue(eRobotCardName.ghostface, 300);
        Assert.Equal(255, eRobotCardName.ghostface.Copies);
        game.DecreaseRobotCardByValue(eRobotCardName.ghostface, 300);
        Assert.Equal(0, eRobotCardName.ghostface.Copies);
    }

    [Theory]
    [InlineData("ronin", "robot")]
    [InlineData("kawaii_HealthCard", "support card")]
    [InlineData("gold_pack_1", "gold")]
    [InlineData("energy_pack_1", "energy")]
    [InlineData("PassiveSkill_1", "synergy")]
    [InlineData("LETHAL_STRIKE", "buff")]
    [InlineData("free_coin_you_tube", "nothing")]
    [InlineData("unknown", "")]
    public void What_is_paid_for_is_handed_over(string product, string goods)
    {
        PlayerGameData game = Start();
        List<string> told = [];
        Checkout.Bought.Listeners += (item, _) => told.Add(item.m_ItemName);

        if (ShopData.Find(product) is { } item)
            Checkout.Buy(item, price: 0, ePurchaseType.GOLD_POINTS, goods == "synergy" ? Checkout.CardsOf([eRobotCardName.ronin, eRobotCardName.ghostface]) : null);

        Assert.Equal(goods is "robot" or "synergy" ? 1 : 0, eRobotCardName.ronin.Copies);
        Assert.Equal(goods is "synergy" ? 2 : 1, eRobotCardName.ghostface.Copies);
        Assert.Equal(goods is "support card" ? 1 : 0, eSupportCardID.kawaii_HealthCard.Copies);
        Assert.Equal(goods is "buff" ? 1 : 0, eBuffs.LETHAL_STRIKE.Copies);
        Assert.Equal((goods is "gold" ? 500 : 0, goods is "energy" ? 3 : 0), (Saved.Wallet.GoldPoint, Saved.Wallet.EnergyUnits));
        Assert.Equal(goods == "" ? 0 : 1, told.Count);
    }

    [Fact]
    public void A_new_robot_brings_its_synergies_and_the_help_of_support_cards()
    {
        PlayerGameData game = Start();
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);          // a second copy adds nothing
        game.IncreaseRobotCardByValue(eRobotCardName.ronin, 1);

        Assert.Equal(1100, eRobotCardName.ronin.Card!.CurrentAPS.Armor);
        Assert.Equal(1100, eRobotCardName.ghostface.Card!.CurrentAPS.Armor);
        Assert.Equal(eRobotCardName.hazmat.Copies > 0, game.OwnedSynergyList.Contains(ePassiveSkills.PassiveSkill_5));
    }

    [Fact]
    public void What_support_cards_add_outlasts_the_game()
    {
        PlayerGameData game = Start();
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        game.IncreaseSupportCardByValue(eSupportCardID.ghostface_BatteryRegenCard, 1);
        for (int launch = 1; launch <= 2; launch++)
        {
            PlayerRobotCardInfo card = eRobotCardName.ghostface.Card!;
            Assert.Equal((1100f, 450), (card.CurrentAPS.Armor, card.Energy.BatteryLevelFillingTime));
            Restart();
            Start();
        }
    }

    [Fact]
    public void A_robot_that_was_changed_in_the_tables_changes_for_its_owner()
    {
        Start();
        Prefs.Set("ghostface_card",
            "ghostface|||Elite1|||5|||Long|||AggDef|||gold|||500|||100|||800|||150|||0|||ghostface_name|||0.5|||2.1|||0.75|||Sleek|||1|||1");
        for (int launch = 1; launch <= 2; launch++)
        {
            Restart();
            Start();
            PlayerRobotCardInfo card = eRobotCardName.ghostface.Card!;
            Assert.Equal((1000f, 50f, 2800f, 140f), (card.BaseAPS.Armor, card.BaseAPS.Power, card.CurrentAPS.Armor, card.CurrentAPS.Power));
            Assert.Equal((RobotHitReachType.Medium, eRobotCardTypes.bronze, eRobotSoundType.Grungy), (card.Info.Reach, card.RobotCardType, card.Info.Sound));
            Assert.Equal((0.3f, 1.8f, 0.45f), (card.Info.InnerRadius, card.Info.BodyHeight, card.Info.OuterRadius));
            card.SaveToPrefs();
        }
    }

    [Fact]
    public void A_team_that_has_lost_two_robots_is_filled_up()
    {
        ExpectedErrors.Add("none is in the team but not owned");
        Start();
        Prefs.Set("PlayerGameData", Prefs.GetText("PlayerGameData").Replace("kawaii,hazmat,ghostface", "ghostface"));
        Restart();
        Assert.Equal(3, Start().Team.Distinct().Count());
    }

    [Fact]
    public void A_team_member_that_is_not_owned_is_replaced()
    {
        ExpectedErrors.Add("ronin is in the team but not owned");
        PlayerGameData game = Start();
        game.m_PlayerRobotTeam[1] = eRobotCardName.ronin;
        game.IncreaseRobotCardByValue(eRobotCardName.bubbles, 1);
        game.IncreaseRobotCardByValue(eRobotCardName.kawaii, 1);
        game.IncreaseRobotCardByValue(eRobotCardName.hazmat, 1);

        Restart();
        Start();

        Assert.Equal(3, Saved.Game.Team.Distinct().Count());
    }

    /// <summary>One card at the first of these places, two at the next.</summary>
    static string Counts(int length, params int[] places) =>
        Convert.ToBase64String([.. Enumerable.Range(0, length).Select(place => (byte)(Array.IndexOf(places, place) + 1))]);

    /// <summary>With quotes that can be read.</summary>
    static string Json(string text) => text.Replace('\'', '"');
}
