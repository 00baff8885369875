namespace Clankdown.Tests;

/// <summary>A shelf with one challenge of two fights: who may enter, when it is open, what a fight is good enough for.</summary>
public sealed class ChallengeTests : GameTest
{
    const string Rival = ",kawaii,bronze,1,Normal,100,10,1,1,1,DPS,NORMAL,None,None", Nobody = ",none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";
    const string Nothing = ",NONE,,NA,None,0", Always = "NA,NA,NA";
    const string Win = ",WIN_FIGHT,,NA,DigiPoint,300", Blocks = ",BLOCK_X_TIMES,,5,GoldPoint,4";

    public ChallengeTests()
    {
        Table("challenges/Categories.txt", "#\nTier2,Ladder_2\n#\n#\nYARD,PROGRESSION,2_3,,,,1,ronin,none\n");
        Offer();
    }

    static Categories Catalogue => Categories.Instance;
    static CChallenge Challenge => Catalogue.m_categories[0].challenges[0];
    static string Record => CustomPlayerPref.GetString("TEA");

    /// <summary>Read when the catalogue is asked for the first time.</summary>
    void Offer(string dates = Always, string door = "ROBOT_REQUIRED,none,Normal,none,0", string rule = "NONE,,0", params string[] rewards)
    {
        Table("challenges/challenges.txt", $"tea,yard,1,none,,,{door},,,{dates},1|1,2|1,3|1,4|1\n");
        string[] fights = rewards.Length > 0 ? rewards : [Win + Blocks + Nothing, Nothing + Win + Nothing];
        Table("challenges/TEA.txt", "#\n" + string.Concat(fights.Select((reward, i) => $"F{i},{rule}{reward},100,50{Rival}{Nobody}{Nobody},dojo,2\n")));
    }

    static void Choose(int fight = 0)
    {
        Catalogue.Selected = Challenge.m_fights[fight];
        ChosenFight.Now = Catalogue.Selected.MakeFight();
    }

    /// <summary>Another fight of the challenge ends; all that it brings is written when this returns.</summary>
    static void End(bool isWon, int blocks = 0, int fight = 0, int specials = 0)
    {
        Choose(fight);
        FightAnalysisData fought = FightAnalysisData.Begin(ChosenFight.Now);
        (fought.Player[Tally.Guards], fought.Player[Tally.FirstSpecials]) = (blocks, specials);
        fought.End = isWon ? FightEnd.Won : FightEnd.Lost;
        FightResult.Pay(fought);
    }

    [Fact]
    public void Rivals_fight_as_in_the_newest_works_whichever_ladder_was_chosen_last()
    {
        Start();
        Career.Reached = new(5, 0);
        ChosenFight.Now = Career.ChooseFight(new(0, 1));
        Assert.Equal("Tier1", ChosenFight.Now.Terms.Mind);
        Choose();
        Assert.Equal((eGameModes.CHALLENGES, "Tier6"), (ChosenFight.Now.Mode, ChosenFight.Now.Terms.Mind));
    }

    [Fact]
    public void Each_reward_is_won_once_and_the_last_one_brings_the_big_prize()
    {
        Wallet wallet = Start().m_Wallet;
        (int digi, int gold) = (wallet.DigiPoint, wallet.GoldPoint);
        void Has(string record, int next, int digiPoints, int goldPoints, byte prizes)
        {
            Assert.Equal((record, next), (Record, ChallengePrefs.FightIndexNeedToWin("TEA")));
            Assert.Equal(next < 0 ? 1 : 0, Challenge.Category.TotalChallengesCompleted());
            Assert.Equal((digi + digiPoints, gold + goldPoints), (wallet.DigiPoint, wallet.GoldPoint));
            Assert.Equal(prizes, PlayerGameData.Instance.GetRobotCardQuantity(eRobotCardName.ronin));
        }

        End(isWon: false, blocks: 4);
        Has("", 0, 100, 0, 0);
        End(isWon: false, blocks: 5);           // good enough for one of them, and with it the fight is passed
        Has("01,0", 1, 200, 4, 0);
        End(isWon: true, fight: 1);
        Has("01,1", -1, 550, 4, 0);
        End(isWon: true, blocks: 9);
        Has("11,1", -1, 900, 4, 1);
        Assert.Equal((1, eRobotCardName.ronin), (FightAnalysisData.Last.RewardsWon.Count(isWon => isWon), FightAnalysisData.Last.BigPrize));
        End(isWon: true, blocks: 9);
        Has("11,1", -1, 950, 4, 1);
        Assert.Equal((0, eRobotCardName.none), (FightAnalysisData.Last.RewardsWon.Count(isWon => isWon), FightAnalysisData.Last.BigPrize));

        Offer(rewards: [Win + Blocks + Win, Win + Nothing + Nothing, Win + Nothing + Nothing]);       // an update brings more
        Restart();
        wallet = Start().m_Wallet;
        Choose();
        Assert.Equal((2, false), (ChallengePrefs.FightIndexNeedToWin("TEA"), ChallengePrefs.HasPlayerWonAllRewardsFor("TEA")));
        End(isWon: true, fight: 2);
        Has("110,1,1", -1, 1300, 4, 1);
        End(isWon: true);
        Has("111,1,1", -1, 1650, 4, 1);         // but no second big prize
    }

    [Theory]
    [InlineData("RONIN", eRobotCardName.ronin)]
    [InlineData("ronni", eRobotCardName.none)]
    public void A_shelf_is_read_in_any_letter_case_and_its_prize_is_a_robot_that_exists(string named, eRobotCardName prize)
    {
        Table("challenges/Categories.txt", $"#\nTier2,Ladder_2\n#\n#\nyard,progression,2_3,,,,1,{named},none\n");
        if (prize == eRobotCardName.none)
            ExpectedErrors.Add("\"ronni\" is none of eRobotCardName");
        Start();
        Assert.Equal(prize, Catalogue.m_categories[0].GetRewardForGroup(0));
    }

    /// <summary>The wages remain: it was a fight.</summary>
    [Fact]
    public void Breaking_the_rule_of_a_challenge_loses_all_of_its_rewards()
    {
        Offer(rule: "NO_SPECIAL_POWER,,0");
        Wallet wallet = Start().m_Wallet;
        End(isWon: true, specials: 1);
        Assert.Equal(("", 50), (Record, wallet.DigiPoint));
        End(isWon: true);
        Assert.Equal(("10,0", 400), (Record, wallet.DigiPoint));
    }

    [Fact]
    public void Cards_are_rewards_too()
    {
        Offer(rewards: [",WIN_FIGHT,,NA,RobotCard,ronin,WIN_FIGHT,,NA,SupportCard,kawaii_HealthCard,WIN_FIGHT,,NA,Buff,LETHAL_STRIKE"]);
        PlayerGameData saved = Start();
        End(isWon: true);
        Assert.Equal((2, 1, 1), (saved.GetRobotCardQuantity(eRobotCardName.ronin),
            saved.GetSupportCardQuantity(eSupportCardID.kawaii_HealthCard), saved.GetBuffCardQuantity(eBuffs.LETHAL_STRIKE)));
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
        Offer(rewards: [string.Concat(new[] { "SP1", "SP2", "SP3" }.Select(special => $",USE_SPECIAL_MOVE_X_FINISH_OPP,,{special},GoldPoint,1"))]);
        Start();
        Choose();
        FightAnalysisData fight = new(ChosenFight.Now);
        fight.Finishers.Add(last);
        Assert.Equal(met, new CRewardConditions(fight).checkRewardConditions());
    }

    [Theory]
    [InlineData("01-01-2026|10:00", false, null, "")]
    [InlineData("01-03-2026|09:00", true, eChallangeState.INACTIVE, "01d:01h:00m:00s")]
    [InlineData("01-04-2026|10:00:05", true, eChallangeState.ACTIVE, "01h:00m:00s")]
    [InlineData("01-04-2026|10:55", true, eChallangeState.ACTIVE, "05m:05s")]
    [InlineData("01-05-2026|00:00", false, eChallangeState.EXPIRED, "00:00:00:00")]
    public void A_timed_challenge_is_announced_begins_and_ends(string now, bool isListed, eChallangeState? state, string left)
    {
        Offer("01-04-2026|10:00,01-04-2026|11:00:05,01-02-2026|00:00");
        Start();
        Clock.Wall = new MovedDate(Clock.Wall, DateTime.Parse(now.Replace('|', ' ')) - GameDate.Now);
        CChallenge challenge = Catalogue.m_categories[0].challenges[0];
        Assert.Equal((isListed ? 1 : 0, left, state), (Catalogue.GetVisibleCategories().Count, challenge.GetRemainingTime(), challenge.State));
    }

    [Theory]
    [InlineData(Blocks, false)]
    [InlineData(",SURVIVE_X_SECONDS,,30,GoldPoint,4", true)]
    [InlineData(",DEFEAT_OPP_IN_TIME_X,,30,GoldPoint,4", true)]
    public void A_clock_is_shown_where_time_is_judged(string task, bool isShown)
    {
        Offer(rewards: Win + task + Nothing);
        Start();
        Choose();
        Assert.Equal(isShown, new MatchClock(ChosenFight.Now).IsForChallenge);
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
        List<PlayerRobotCardInfo> team = Garage.Instance.Team;
        team.Clear();
        team.AddRange(new[] { "hazmat", "kawaii", "bubbles" }.Select(robot => new PlayerRobotCardInfo(robot)));       // they have no synergy
        team.Find(robot => robot.m_eRobotName == eRobotCardName.hazmat)!.CurrentLevel = 12;
        team.Find(robot => robot.m_eRobotName != eRobotCardName.hazmat)!.RobotRank = eRobotRanks.Elite3;
        Choose();
        Assert.Equal(status, Challenge.m_ChEntryConditions[0].CheckEntryCondition());
    }

    [Theory]
    [InlineData("Challenges_Menu_Cat", "", "Challenges_Menu|YARD;;;;;;;;;;;|||")]
    [InlineData("Challenges_Menu_Ch", "", "Challenges_Menu|YARD.0.TEA;;;;;;;;;;;|||")]
    [InlineData("Challenges_Entry_Condition_Popup", "Edit Team", "Challenges_Entry_Condition_Popup|YARD.0.TEA;Get;Edit Team;;;;;;;;;|||")]
    [InlineData("Challegnes_reward", "1", "Challegnes_reward|YARD.0.TEA.F0;Reward ID 1;BLOCK_X_TIMES;GoldPoint;GoldPoint;4;;;;;Source;|2|4|7")]
    [InlineData("Challegnes_Mega_reward", "ronin", "Challegnes_Mega_reward|YARD.0.TEA.F0;;;Robot Card;ronin;1;;;;;;|||")]
    [InlineData("Challenges_Fight_Result", "",
        "Challenges_Fight_Result|YARD.0.TEA.F0;kawaii.1;hazmat.1;ghostface.1;WIN_FIGHT.True;BLOCK_X_TIMES.False;;Yes;Won;0;Source;|3|50|350")]
    public void Events_are_counted_in_eleven_fields(string name, string action, string told)
    {
        Wallet wallet = Start().m_Wallet;
        (wallet.DigiPoint, wallet.GoldPoint) = (0, 7);
        End(isWon: true);
        ChallengesQNA.SendQNA(name, action);
        string line = File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Last();
        Assert.Equal(told, string.Join('|', line.Split('\t')[1..]));
    }

    [Theory]
    [InlineData("../../secret", Win + Nothing + Nothing, "challenges/challenges.txt:1: key may have letters, digits and _ only")]
    [InlineData("bare", Nothing, "challenges/challenges.txt:1: challenge BARE has no fights")]
    [InlineData("tea", Nothing + Nothing + Nothing, "challenges/TEA.txt:2: rewards are missing: a fight is passed by its first one")]
    [InlineData("tea", ",WIN_FIGHT,,NA,Pack,1" + Nothing + Nothing, "challenges/TEA.txt:2: reward cannot be Pack here")]
    public void What_cannot_be_played_is_left_out_and_named(string key, string rewards, string mistake)
    {
        Offer(rewards: [rewards]);
        Table("challenges/BARE.txt", "#\n");
        Table("challenges/challenges.txt", $"{key},yard,1,none,,,ROBOT_REQUIRED,none,Normal,none,0,,,{Always},1|1,2|1,3|1,4|1\n");
        Start();
        ExpectedErrors.Add(mistake);
        Assert.Empty(Catalogue.GetVisibleCategories());
    }

    bool IsMet(string task, string value, FightEnd end)
    {
        Offer(rewards: [$",{task},,{value},GoldPoint,1{Nothing}{Nothing}"]);
        Start();
        Choose();
        FightAnalysisData fight = new(ChosenFight.Now) { m_fFightTime = 60, End = end };
        fight.Finishers.AddRange([eCharacterState.SP3, eCharacterState.LP1]);
        RobotFightAnalysis own = fight.m_objUserRobotAnalysisData[1];
        (own[Tally.HeavyBlows], own[Tally.LightMisses], own[Tally.BlowsTaken], own.HealthAtKnockOut) = (2, 1, 1, 75.5f);
        (own[Tally.LightBlows], own[Tally.Guards], own[Tally.BlowsGuarded], own[Tally.SecondSpecials]) = (3, 5, 4, 1);
        fight.m_objOpponentRobotAnalysisData[2].HealthAtSpecials[1] = 40;
        return new CRewardConditions(fight).checkRewardConditions()[0];
    }
}
