namespace Clankdown.Tests;

/// <summary>A shelf with one challenge of two fights: who may enter, when it is open, what a fight is good enough for.</summary>
public sealed class ChallengeTests : GameTest
{
    public ChallengeTests()
    {
        Table("../tables/challenge_categories.csv", "key,grade,tier,mega\nYARD,,Tier3,ronin\n");
        Offer();
    }

    static Categories Catalogue => Categories.Instance;
    static CChallenge Challenge => Catalogue.m_categories[0].challenges[0];
    static string Record => Prefs.GetText("TEA");

    /// <summary>The tables are read when the catalogue is asked for the first time. Each fight pays 300 digi points for a win, 4 gold for five blocks and 1 gold for nine.</summary>
    void Offer(string door = "ROBOT_REQUIRED,none,Normal,none,0", string rule = "", int fights = 2)
    {
        Table("../tables/challenges.csv",
            $"key,category,group,condition,robot,rank,card_type,level,xp_1,xp_2_from,xp_2,xp_3_from,xp_3,xp_4_from,xp_4\nTEA,YARD,1,{door},1,2,1,3,1,4,1\n");
        Table("../tables/challenge_fights.csv", "challenge,fight,rules,arena,max_xp,coins,digi_1,condition_2,condition_value_2,reward_2,reward_value_2,"
            + "condition_3,condition_value_3,gold_3,robots,level,rank,special_1_level,special_2_level,special_3_level,health,power,cards\n"
            + string.Concat(Enumerable.Range(1, fights).Select(fight =>
                $"TEA,{fight},{rule},dojo,100,50,300,BLOCK_X_TIMES,5,GoldPoint,4,BLOCK_X_TIMES,9,1,kawaii,1,Normal,1,1,1,100,10,None\n")));
    }

    static void Choose(int fight = 0) => Fights.Chosen = SampleFights.Make(Challenge.m_fights[fight]);

    /// <summary>Another fight of the challenge ends; all that it brings is written when this returns.</summary>
    static void End(bool isWon, int blocks = 0, int fight = 0, int specials = 0)
    {
        Choose(fight);
        FightAnalysisData fought = Fights.Last = new(Fights.Chosen!) { End = isWon ? FightEnd.Won : FightEnd.Lost };
        fought.Add(blocks, fought.ByPlayer(RingMoment.Guarded));
        fought.Add(specials, fought.ByPlayer(RingMoment.Landed, eCharacterState.SP1));
        FightResult.Pay(fought);
    }

    [Fact]
    public void Rivals_fight_as_in_the_newest_works_whichever_ladder_was_chosen_last()
    {
        Start();
        Career.Reached = new(5, 0);
        Fights.Chosen = Career.FightAt(new(0, 1));
        Assert.Equal("Tier1", Fights.Chosen!.Mind);
        Choose();
        Assert.Equal("Tier6", Fights.Chosen!.Mind);
    }

    [Fact]
    public void Each_reward_is_won_once_and_the_last_one_brings_the_big_prize()
    {
        Start();
        Wallet wallet = Saved.Wallet;
        (int digi, int gold) = (wallet.DigiPoint, wallet.GoldPoint);
        void Has(string record, int next, int digiPoints, int goldPoints, byte prizes)
        {
            Assert.Equal((record, next), (Record, Challenge.Open?.Number ?? -1));
            Assert.Equal(next < 0 ? 1 : 0, Challenge.Category.TotalChallengesCompleted());
            Assert.Equal((digi + digiPoints, gold + goldPoints), (wallet.DigiPoint, wallet.GoldPoint));
            Assert.Equal(prizes, eRobotCardName.ronin.Copies);
        }

        Challenge.m_fights[0].m_rewards.RemoveAt(2);        // an update will bring it
        End(isWon: false, blocks: 4);
        Has("", 0, 100, 0, 0);
        End(isWon: false, blocks: 5);           // good enough for one of them, and with it the fight is passed
        Has("01,000", 1, 200, 4, 0);
        End(isWon: true, blocks: 9, fight: 1);
        Has("01,111", -1, 550, 9, 0);
        End(isWon: true, blocks: 9);
        Has("11,111", -1, 900, 9, 1);
        Assert.Equal((1, eRobotCardName.ronin), (Fights.Last!.RewardsWon.Count(isWon => isWon), Fights.Last!.BigPrize));
        End(isWon: true, blocks: 9);
        Has("11,111", -1, 950, 9, 1);
        Assert.Equal((0, eRobotCardName.none), (Fights.Last!.RewardsWon.Count(isWon => isWon), Fights.Last!.BigPrize));

        Offer(fights: 3);
        Restart();
        Start();
        wallet = Saved.Wallet;
        Choose();
        Assert.Equal((2, false), (Challenge.Open?.Number ?? -1, Challenge.IsWon));
        End(isWon: true, blocks: 9, fight: 2);
        Has("110,111,111", -1, 1300, 14, 1);
        End(isWon: true, blocks: 9);
        Has("111,111,111", -1, 1350, 15, 1);         // but no second big prize
    }

    /// <summary>The wages remain: it was a fight.</summary>
    [Fact]
    public void Breaking_the_rule_of_a_challenge_loses_all_of_its_rewards()
    {
        Offer(rule: "NoSpecials");
        Start();
        Wallet wallet = Saved.Wallet;
        End(isWon: true, specials: 1);
        Assert.Equal(("", 50), (Record, wallet.DigiPoint));
        End(isWon: true);
        Assert.Equal(("100,000", 400), (Record, wallet.DigiPoint));
    }

    [Fact]
    public void Cards_are_rewards_too()
    {
        PlayerGameData saved = Start();
        Challenge.m_fights[0].m_rewards =
        [
            Win(new(eRewardTypes.RobotCard, Robot: eRobotCardName.ronin)),
            Win(new(eRewardTypes.SupportCard, SupportCard: eSupportCardID.kawaii_HealthCard)),
            Win(new(eRewardTypes.Buff, Buff: eBuffs.LETHAL_STRIKE)),
        ];
        End(isWon: true);
        Assert.Equal((1, 1, 1), (eRobotCardName.ronin.Copies,
            eSupportCardID.kawaii_HealthCard.Copies, eBuffs.LETHAL_STRIKE.Copies));

        static CReward Win(Gift gift) => new(eRewardConditions.WIN_FIGHT, "NA", gift);
    }

    /// <summary>One is for winners.</summary>
    [Theory]
    [InlineData("DEFEAT_OPP_IN_TIME_X", "60", true)]
    [InlineData("USE_HEAVY_ATTACK_MAX_X", "2", true)]
    [InlineData("WIN_FIGHT", "NA", false)]
    public void Most_tasks_can_be_done_in_a_lost_fight(string task, string value, bool isMet) =>
        Assert.Equal(isMet, IsMet(task, value, FightEnd.Lost));

    [Theory]
    [InlineData("DEFEAT_OPP_IN_TIME_X", "60", true)]
    [InlineData("DEFEAT_OPP_IN_TIME_X", "59", false)]
    [InlineData("SURVIVE_X_SECONDS", "60", true)]
    [InlineData("SURVIVE_X_SECONDS", "61", false)]
    [InlineData("USE_HEAVY_ATTACK_MIN_X", "3", false)]
    [InlineData("USE_HEAVY_ATTACK_MAX_X", "2", true)]
    [InlineData("USE_LIGHT_ATTACK_MAX_X", "3", true)]
    [InlineData("USE_LIGHT_ATTACK_MIN_X", "3", true)]
    [InlineData("USE_LIGHT_ATTACK_MIN_X", "4", false)]
    [InlineData("USE_LIGHT_ATTACK_FINISH_OPP", "NA", true)]
    [InlineData("USE_HEAVY_ATTACK_FINISH_OPP", "NA", false)]
    [InlineData("BLOCK_X_TIMES", "5", true)]
    [InlineData("BLOCK_X_TIMES_SUCCESSFULLY", "4", true)]
    [InlineData("BLOCK_X_TIMES_SUCCESSFULLY", "5", false)]
    [InlineData("MISS_OPP_X_USING_LIGHT_ATTACK", "1", true)]
    [InlineData("MISS_OPP_X_USING_LIGHT_ATTACK", "2", false)]
    [InlineData("USE_SPECIAL_X_Y_TIMES", "sp2-1", true)]
    [InlineData("USE_SPECIAL_X_Y_TIMES", "SP1-1", false)]
    [InlineData("USE_SPECIAL_X_Y_TIMES", "SP4-0", false)]
    [InlineData("USE_SPECIAL_X_OPP_Y_HP_Remaining", "SP2-40", true)]
    [InlineData("USE_SPECIAL_X_OPP_Y_HP_Remaining", "SP2-39", false)]
    [InlineData("USE_SPECIAL_MOVE_X_FINISH_OPP", "SP3", true)]
    [InlineData("USE_SPECIAL_MOVE_X_FINISH_OPP", "SP2", false)]
    [InlineData("USE_SPECIAL_MOVE_X_FINISH_OPP", "SP1", false)]
    [InlineData("DEFEAT_OPP_WITH_X_HP", "75.5", true)]
    [InlineData("NO_DAMAGE", "NA", false)]
    [InlineData("FIGHT_WITHOUT_SPECIAL", "NA", false)]
    [InlineData("WIN_FIGHT", "NA", true)]
    public void A_task_is_judged_by_what_the_player_did(string task, string value, bool isMet) =>
        Assert.Equal(isMet, IsMet(task, value, FightEnd.Won));

    [Theory]
    [InlineData(eCharacterState.SP1, true, false, false)]
    [InlineData(eCharacterState.SP2, false, true, false)]
    [InlineData(eCharacterState.SP3, false, false, true)]
    public void A_rival_has_to_fall_to_the_special_that_the_task_names(eCharacterState last, params bool[] met)
    {
        Start();
        Challenge.m_fights[0].m_rewards = [.. new[] { "SP1", "SP2", "SP3" }.Select(special => Task("USE_SPECIAL_MOVE_X_FINISH_OPP", special))];
        Choose();
        FightAnalysisData fight = new(Fights.Chosen!);
        fight.Add(1, fight.ByPlayer(RingMoment.KnockedOut, last));
        Assert.Equal(met, Challenge.m_fights[0].m_rewards.Select(new CRewardConditions(fight).IsMet));
    }

    [Theory]
    [InlineData("BLOCK_X_TIMES", false)]
    [InlineData("SURVIVE_X_SECONDS", true)]
    [InlineData("DEFEAT_OPP_IN_TIME_X", true)]
    [InlineData("BLOCK_X_TIMES", true, "TimeGoal=150")]
    public void A_clock_is_shown_where_time_is_judged(string task, bool isShown, string rule = "")
    {
        Offer(rule: rule);
        Start();
        Challenge.m_fights[0].m_rewards[1] = Task(task, "30");
        Choose();
        Assert.Equal(isShown, new MatchClock(Fights.Chosen!).IsForChallenge);
    }

    [Theory]
    [InlineData("ROBOT_REQUIRED,hazmat,Normal,none,0", ChEntryConditionStatus.VALID)]
    [InlineData("ROBOT_REQUIRED,ronin,Normal,none,0", ChEntryConditionStatus.GET)]
    [InlineData("CATEGORY_ROBOT_REQUIRED,none,Normal,gold,0", ChEntryConditionStatus.GET)]
    [InlineData("SYNERGY_REQUIRED,none,Normal,none,0", ChEntryConditionStatus.GET)]
    [InlineData("ROBOT_LEVEL_REQUIRED,none,Normal,none,12", ChEntryConditionStatus.VALID)]
    [InlineData("ROBOT_LEVEL_REQUIRED,none,Normal,none,13", ChEntryConditionStatus.INFO)]
    [InlineData("ROBOT_RANK_REQUIRED,none,Elite2,none,0", ChEntryConditionStatus.VALID)]
    [InlineData("ROBOT_RANK_REQUIRED,none,Elite4,none,0", ChEntryConditionStatus.INFO)]
    [InlineData("COMBINATION_REQUIRED,hazmat,Elite1,none,10", ChEntryConditionStatus.INFO)]      // one has the level, another the rank
    [InlineData("COMBINATION_REQUIRED,hazmat,Normal,none,13", ChEntryConditionStatus.INFO)]
    public void Challenge_checks_whether_the_team_may_enter(string door, ChEntryConditionStatus status)
    {
        Offer(door: door);
        Start();
        Saved.Game.m_PlayerRobotTeam = [eRobotCardName.hazmat, eRobotCardName.kawaii, eRobotCardName.bubbles];     // they have no synergy
        Array.ForEach(Saved.Game.m_PlayerRobotTeam, robot => Saved.Game.IncreaseRobotCardByValue(robot, 1));
        List<PlayerRobotCardInfo> team = Saved.Game.Team;
        team.Find(robot => robot.m_eRobotName == eRobotCardName.hazmat)!.CurrentLevel = 12;
        team.Find(robot => robot.m_eRobotName != eRobotCardName.hazmat)!.RobotRank = eRobotRanks.Elite3;
        Choose();
        Assert.Equal(status, Challenge.Entry.CheckEntryCondition(team));
    }

    [Theory]
    [InlineData("Challenges_Menu_Cat", "", "Challenges_Menu|YARD;;;;;;;;;;;|||")]
    [InlineData("Challenges_Menu_Ch", "", "Challenges_Menu|YARD.0.TEA;;;;;;;;;;;|||")]
    [InlineData("Challenges_Entry_Condition_Popup", "Edit Team", "Challenges_Entry_Condition_Popup|YARD.0.TEA;Get;Edit Team;;;;;;;;;|||")]
    [InlineData("Challegnes_reward", "1", "Challegnes_reward|YARD.0.TEA.TEA_1;Reward ID 1;BLOCK_X_TIMES;GoldPoint;GoldPoint;4;;;;;Source;|2|4|7")]
    [InlineData("Challegnes_Mega_reward", "ronin", "Challegnes_Mega_reward|YARD.0.TEA.TEA_1;;;Robot Card;ronin;1;;;;;;|||")]
    [InlineData("Challenges_Fight_Result", "",
        "Challenges_Fight_Result|YARD.0.TEA.TEA_1;kawaii.1;hazmat.1;ghostface.1;WIN_FIGHT.True;BLOCK_X_TIMES.False;BLOCK_X_TIMES.False;Yes;Won;0;Source;|3|50|350")]
    public void Events_are_counted_in_eleven_fields(string name, string action, string told)
    {
        Start();
        (Saved.Wallet.DigiPoint, Saved.Wallet.GoldPoint) = (0, 7);
        End(isWon: true);
        ChallengesQNA.SendQNA(Challenge.m_fights[0], name, action);
        string line = File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Last();
        Assert.Equal(told, string.Join('|', line.Split('\t')[1..]));
    }

    [Fact]
    public void A_challenge_without_fights_is_left_out()
    {
        Offer(fights: 0);
        Start();
        ExpectedErrors.Add("content/tables/challenges.csv:2: key: \"TEA\" has no fights, or one without rivals");
        Assert.Empty(Catalogue.m_categories);
    }

    static CReward Task(string task, string figures) => new(Enum.Parse<eRewardConditions>(task), figures, new(eRewardTypes.GoldPoint));

    static bool IsMet(string task, string value, FightEnd end)
    {
        Start();
        Challenge.m_fights[0].m_rewards = [Task(task, value)];
        Choose();
        FightAnalysisData fight = new(Fights.Chosen!) { m_fFightTime = 60, End = end };
        fight.Add(2, fight.ByPlayer(RingMoment.Landed, eCharacterState.HP1));
        fight.Add(3, fight.ByPlayer(RingMoment.Landed, eCharacterState.LP1));
        fight.Add(1, fight.ByPlayer(RingMoment.Missed, eCharacterState.LP1) with { Met = eCharacterState.GetIn });
        fight.Add(5, fight.ByPlayer(RingMoment.Guarded));
        fight.Add(4, fight.ByRival(RingMoment.Landed, eCharacterState.LP1) with { Met = eCharacterState.UpperBlock });
        fight.Add(1, fight.ByPlayer(RingMoment.Landed, eCharacterState.SP2) with { OnHealth = 0.4f });
        fight.Add(1, fight.ByPlayer(RingMoment.KnockedOut, eCharacterState.SP3) with { ByHealth = 0.755f });
        fight.Add(1, fight.ByPlayer(RingMoment.KnockedOut, eCharacterState.LP1) with { ByHealth = 0 });
        return new CRewardConditions(fight).IsMet(Challenge.m_fights[0].m_rewards[0]);
    }
}
