namespace Clankdown.Tests;

public sealed class SavedGameTests : GameTest
{
    static readonly string NoSupportCards = Convert.ToBase64String(new byte[(int)eSupportCardID.MaxCards]);
    static readonly string NoBuffs = Convert.ToBase64String(new byte[(int)eBuffs.MAX_BUFFS]);
    static readonly string Bits = new('0', 751);

    [Fact]
    public void A_first_start_writes_exactly_these_records()
    {
        Prefs.Delete("FTUEActive");
        PlayerGameData game = Start();

        byte[] robots = new byte[48];
        foreach (eRobotCardName robot in game.m_PlayerRobotTeam)
            robots[(int)robot] = 1;
        string team = string.Join(',', game.m_PlayerRobotTeam.Select(robot => (int)robot));
        Assert.Equal(
            $"0|||0|||0|||0|||{Convert.ToBase64String(robots)}|||{NoSupportCards}|||000000|||0000|||0|||{Bits}|||0|||{team}|||PassiveSkill_1|||-1|||0|||{NoBuffs}",
            Prefs.GetText("PlayerGameData"));
        Assert.Equal($"{game.m_SettingData}", Prefs.GetText("SettingData"));
        Assert.Equal("AAAAAAAAAAAA|||AAAAAAAAAAAA|||" + new string('A', 96), Prefs.GetText("TauntData"));
        Assert.Equal("ghostface|||Normal|||1|||Medium|||Agg|||bronze|||1000|||50|||1000|||50|||0|||ghostface_name|||0.3|||1.8|||0.45|||Grungy|||0|||1",
            Prefs.GetText("ghostface_card"));
        Assert.Equal("SP_1||||SP_1|||1||||SP_2|||1||||SP_3|||1", Prefs.GetText("ghostface_SP"));
        Assert.Equal("10|||0|||600", Prefs.GetText("ghostface_Energy"));
        Assert.Equal(1, Prefs.GetInt("FTUEActive"));
        Assert.Equal(0, Prefs.GetInt("FTUECheckPoint", -1));
        Assert.False(Prefs.Has("GameStatsData"));
    }

    [Fact]
    public void A_new_player_gets_three_of_the_first_robots_and_always_the_last_of_them()
    {
        IReadOnlyList<eRobotCardName> robots = new FirstTeam().Robots;
        Assert.Equal((PlayerGameData.TeamSize, PlayerGameData.robotAvaliableAtStart[^1]), (robots.Count, robots[^1]));
        Assert.All(robots, robot => Assert.Contains(robot, PlayerGameData.robotAvaliableAtStart));
    }

    [Fact]
    public void A_restart_finds_everything_as_it_was()
    {
        PlayerGameData game = Start();
        game.IncreaseRobotCardByValue(eRobotCardName.ronin, 2);
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        game.IncreaseBuffCardByValue(eBuffs.LETHAL_STRIKE, 3);
        game.m_Wallet.IncreaseCoinsByValue(500, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        FreeOffers.PayForPage(new(eProductCategory.FREE_GOLD, "free_coin_you_tube"));
        game.SetFightRewardAsCollected(PlayerGameData.LastFightReward);
        string saved = Prefs.GetText("PlayerGameData");

        Restart(seed: 7);
        PlayerGameData again = Start();

        Assert.Equal(saved, again.ToString());
        Assert.Equal(saved, Prefs.GetText("PlayerGameData"));
        Assert.Equal(500, again.m_Wallet.GoldPoint);
        Assert.Equal(4, again.OwnedRobotCardNameList.Count);
        Assert.Equal(4, PlayerGameData.Instance.Robots.Count);
        Assert.True(again.CheckIsRewardCollected(750));
        Assert.Equal(1, again.m_noOfRobotCards);
        Assert.Equal(3, eBuffs.LETHAL_STRIKE.Copies);
    }

    /// <summary>A record with another value in each field is read, and written again as it was.</summary>
    [Fact]
    public void Each_field_comes_back_into_its_own_place()
    {
        string[] kept =
        [
            "GameStatsData=" + string.Join("|||", Enumerable.Range(1, 20)),
            "Wallet=7|||8|||9",
            "SettingData=0.1|||0.2|||False|||True|||True",
            "ghostface_Energy=3|||123|||600",
            "ghostface_SP=SP_2||||SP_1|||2||||SP_2|||3||||SP_3|||4",
            $"TauntData={Counts(9, 0)}|||{Counts(9, 1)}|||{Counts(72, 2)}",
            $"PlayerGameData=5|||4|||3|||2|||{Counts(48, 0, 1, 2, (int)eRobotCardName.ghostface)}|||{Counts((int)eSupportCardID.MaxCards, 5)}|||010000|||0010|||1"
                + $"|||{Bits[1..]}1|||6|||1,0,2|||None|||4|||7|||{Counts((int)eBuffs.MAX_BUFFS, 1, 3)}",
        ];
        foreach (string[] record in kept.Select(record => record.Split('=', 2)))
            Prefs.Set(record[0], record[1]);
        PlayerGameData game = Start();
        PlayerRobotCardInfo robot = eRobotCardName.ghostface.Card!;
        StatsData.Instance.SaveToPrefs();
        game.m_Wallet.SaveToPrefs();
        game.m_SettingData.SaveToPrefs();
        game.m_TauntData.SaveToPrefs();
        game.SaveToPrefs();
        robot.Energy.SaveToPrefs();
        robot.m_objSpecialPower.SaveToPrefs();
        Assert.Equal(kept, kept.Select(record => record.Split('=')[0]).Select(key => $"{key}={Prefs.GetText(key)}"));
    }

    /// <summary>A saved game knows each card by its number alone, so a new one belongs behind all others.</summary>
    [Fact]
    public void The_cards_of_older_saves_are_still_the_same()
    {
        Prefs.Set("PlayerGameData", $"0|||0|||0|||0|||{Counts(48, 47)}|||{Counts(152, 151)}|||000000|||0000|||0|||{Bits}|||0|||47,47,47|||None|||0|||0|||{Counts(7, 6)}");
        PlayerGameData game = PlayerGameData.Instance;
        Assert.Equal([1, 1, 1], [eRobotCardName.vantrix.Copies,
            eSupportCardID.vantrix_BatteryRegenCard.Copies, eBuffs.FREE_BUFF.Copies]);
    }

    [Theory]
    [InlineData("0.1|||0.2|||True|||False|||False")]
    [InlineData("0.1|||0.2|||False|||True|||False")]
    [InlineData("0.1|||0.2|||False|||False|||True")]
    public void Each_switch_of_the_settings_stays_as_it_was(string kept)
    {
        Prefs.Set("SettingData", kept);
        Assert.Equal(kept, $"{Start().m_SettingData}");
    }

    /// <summary>The player may close the game the moment after.</summary>
    [Fact]
    public void Each_change_is_saved_by_itself()
    {
        PlayerGameData game = Start();
        PlayerRobotCardInfo robot = eRobotCardName.ghostface.Card!;
        (object Owner, string Record, Action Change)[] changes =
        [
            (game, "PlayerGameData", () => game.IncreaseRobotCardByValue(eRobotCardName.ghostface, 2)),
            (game, "PlayerGameData", () => game.DecreaseRobotCardByValue(eRobotCardName.ghostface, 1)),
            (game, "PlayerGameData", () => game.IncreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 2)),
            (game, "PlayerGameData", () => game.DecreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 1)),
            (game, "PlayerGameData", () => game.IncreaseBuffCardByValue(eBuffs.SP_OVERKILL, 2)),
            (game, "PlayerGameData", () => game.DecreaseBuffCardByValue(eBuffs.SP_OVERKILL, 1)),
            (game, "PlayerGameData", () => FreeOffers.PayForPage(new(eProductCategory.FREE_GOLD, "free_coin_you_tube"))),
            (game, "PlayerGameData", () => FreeOffers.PayForPage(new(eProductCategory.FREE_ENERGY, "free_energy_you_tube"))),
            (game, "PlayerGameData", () => game.SetFightRewardAsCollected(7)),
            (game.m_TauntData, "TauntData", () => game.m_TauntData.BeginTier(1)),
            (game.m_TauntData, "TauntData", () => game.m_TauntData.BeginLadder(1, 2)),
            (game.m_TauntData, "TauntData", () => game.m_TauntData.CompleteTier(1)),
            (game.m_SettingData, "SettingData", () =>
            {
                game.m_SettingData.MusicVolume = 0.1f;
                game.m_SettingData.SaveToPrefs();
            }),
            (game.m_SettingData, "SettingData", () => game.m_SettingData.DoneFB_Login = true),
            (robot.Energy, "ghostface_Energy", () => robot.Energy.ConsumeBatteryLevelByValue(4)),
            (robot.Energy, "ghostface_Energy", () => robot.Energy.SetBatteryLevel(1)),
            (robot.Energy, "ghostface_Energy", robot.Energy.FillFullBattery),
            (robot, "ghostface_card", robot.Promote),
            (robot.m_objSpecialPower, "ghostface_SP", () => robot.Open(eSpecialPowerType.SP_2)),
            (robot.m_objSpecialPower, "ghostface_SP", () => robot.Strengthen(eSpecialPowerType.SP_2, toTheLast: false)),
        ];
        for (int i = 0; i < changes.Length; i++)
        {
            (object owner, string record, Action change) = changes[i];
            string before = Prefs.GetText(record);
            change();
            Assert.True(Prefs.GetText(record) != before && Prefs.GetText(record).StartsWith($"{owner}"), $"{record} after change {i}: {Prefs.GetText(record)}");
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

        PlayerGameData game = PlayerGameData.Instance;

        Assert.Equal((2, 1, 4, 0), (game.Reached.Works, game.Playing.Works, game.Playing.Fight, game.LastWorksWon));
        Assert.Equal((grants, buffs), (game.m_noOfRobotCards, eBuffs.SP_OVERKILL.Copies));
        Assert.Equal([eRobotCardName.kawaii], game.OwnedRobotCardNameList);
        Assert.True(game.CheckIsRewardCollected(499) && !game.CheckIsRewardCollected(500));
        Assert.True(game.m_freeCoin[(int)eFreeCoins.free_coin_offerwall_ext] && game.m_freeEnergy[(int)eFreeEnergy.free_energy_qn_forum]);
        game.SaveToPrefs();
        Assert.Equal(16, Prefs.GetText("PlayerGameData").Split("|||").Length);
    }

    [Theory]
    [InlineData("PlayerGameData", "1|||2", "PlayerGameData: field 3 is missing")]
    [InlineData("PlayerGameData", "1", "PlayerGameData: field 2 is missing")]
    [InlineData("Wallet", "12", "Wallet: field 2 is missing")]
    [InlineData("Wallet", "12|||many|||3", "Wallet: field 2 is no such number")]
    [InlineData("Wallet", "12|||-5|||3", "Wallet: field 2 is no such number")]
    [InlineData("SettingData", "0.7|||0.95|||yes|||True|||False", "SettingData: field 3 is neither True nor False")]
    [InlineData("TauntData", "AAAAAAAAAAAA|||???|||A", "TauntData: field 2 is no list of counts")]
    public void An_unreadable_record_is_kept_aside_and_told(string key, string text, string mistake)
    {
        ExpectedErrors.Add(mistake);
        Prefs.Set(key, text);

        Start();

        Assert.Equal(text, Prefs.GetText(key + "_damaged"));
        Assert.NotEqual(text, Prefs.GetText(key));
        Assert.NotNull(DamagedRecords.TakeMessage());
    }

    [Fact]
    public void A_damaged_record_that_is_seldom_written_is_told_once()
    {
        ExpectedErrors.Add("RobotImageShared: field 1");
        Prefs.Set("RobotImageShared", "???");
        _ = StatsData.Instance;
        Assert.NotNull(DamagedRecords.TakeMessage());
        Restart();
        _ = StatsData.Instance;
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
    [InlineData("com.velmora.zax.ronin", "robot")]
    [InlineData("com.velmora.zax.kawaii_health", "support card")]
    [InlineData("com.velmora.zax.gold_pack_1", "gold")]
    [InlineData("com.velmora.zax.energy_pack_1", "energy")]
    [InlineData("com.velmora.zax.synergy_1", "synergy")]
    [InlineData("com.velmora.zax.lethal_strike", "buff")]
    [InlineData("com.velmora.zax.free_coin_you_tube", "nothing")]
    [InlineData("com.velmora.zax.unknown", "")]
    public void What_is_paid_for_is_handed_over(string product, string goods)
    {
        PlayerGameData game = Start();
        List<string> told = [];
        Checkout.Bought.Listeners += (item, _) => told.Add(item.m_ItemName);

        if (ShopData.Instance.GetItemData(product) is { } item)
            Checkout.Buy(item, price: 0, ePurchaseType.GOLD_POINTS, goods == "synergy" ? Checkout.CardsOf([eRobotCardName.ronin, eRobotCardName.ghostface]) : null);

        Assert.Equal(goods is "robot" or "synergy" ? 1 : 0, eRobotCardName.ronin.Copies);
        Assert.Equal(goods is "synergy" ? 2 : 1, eRobotCardName.ghostface.Copies);
        Assert.Equal(goods is "support card" ? 1 : 0, eSupportCardID.kawaii_HealthCard.Copies);
        Assert.Equal(goods is "buff" ? 1 : 0, eBuffs.LETHAL_STRIKE.Copies);
        Assert.Equal((goods is "gold" ? 500 : 0, goods is "energy" ? 3 : 0), (game.m_Wallet.GoldPoint, game.m_Wallet.EnergyUnits));
        Assert.Equal(goods == "" ? 0 : 1, told.Count);
    }

    [Fact]
    public void A_new_robot_brings_its_synergies_and_the_help_of_support_cards()
    {
        PlayerGameData game = Start();
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);          // a second copy adds nothing
        game.IncreaseRobotCardByValue(eRobotCardName.ronin, 1);

        Assert.Equal(1100, eRobotCardName.ronin.Card!.m_objAPS.Armor);
        Assert.Equal(1100, eRobotCardName.ghostface.Card!.m_objAPS.Armor);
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
            Assert.Equal((1100f, 450), (card.m_objAPS.Armor, card.Energy.BatteryLevelFillingTime));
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
            Assert.Equal((1000f, 50f, 2800f, 140f), (card.BaseAPS.Armor, card.BaseAPS.Power, card.m_objAPS.Armor, card.m_objAPS.Power));
            Assert.Equal((RobotHitReachType.Medium, eRobotCardTypes.bronze, eRobotSoundType.Grungy), (card.HitReach, card.RobotCardType, card.RobotSoundType));
            Assert.Equal((0.3f, 1.8f, 0.45f), (card.m_fInnerRadious, card.m_fRobotHeight, card.m_fOuterRadious));
            card.SaveToPrefs();
        }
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

        Assert.Equal(3, PlayerGameData.Instance.Team.Distinct().Count());
    }

    /// <summary>One card at the first of these places, two at the next.</summary>
    static string Counts(int length, params int[] places) =>
        Convert.ToBase64String([.. Enumerable.Range(0, length).Select(place => (byte)(Array.IndexOf(places, place) + 1))]);
}
