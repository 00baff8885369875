namespace Clankdown.Tests;

public sealed class FightResultTests : GameTest
{
    static PlayerGameData Game => Saved.Game;
    static PlayerRobotCardInfo First => Saved.Game.Team[0];

    IEnumerable<string> Events =>
        File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Select(line => string.Join(' ', line.Split('\t')[1..]).TrimEnd());

    /// <summary>Each works of the small tables has a ladder of two fights and one of a single fight.</summary>
    [Theory]
    [InlineData("0 0 0", "0 0 0 -1", "0 0 1", "0 0 1 -1", "")]
    [InlineData("0 0 1", "0 0 1 -1", "0 1 0", "0 1 0 -1", "Ladder_Complete T0C0")]
    [InlineData("2 1 0", "2 1 0 1", "3 0 0", "3 0 0 2", "Ladder_Complete T2C1, Tier_Completed T2")]
    [InlineData("8 1 0", "8 1 0 7", "8 0 0", "8 1 0 8", "Tier_Completed T8")]        // the end of the career
    [InlineData("0 0 1", "0 1 0 -1", "0 1 0", "0 1 0 -1", "Ladder_Complete T0C0")]  // played again
    [InlineData("0 0 1", "0 0 4 -1", "0 1 0", "0 1 0 -1", "Ladder_Complete T0C0")]  // the ladder was longer in an older version
    [InlineData("1 1 0", "4 1 0 3", "2 0 0", "4 1 0 3", "Ladder_Complete T1C1, Tier_Completed T1")]
    public void A_win_leads_on(string place, string reached, string next, string reachedNext, string events)
    {
        StandAt(place, reached);
        (int promised, CareerPlace fight, var worth) = (Fights.Chosen!.Coins(isWon: true) + Fights.Chosen!.Bonus, Career.Playing, Worth());
        Assert.Equal(promised, End(FightEnd.Won).digiCoinsEarned);
        Assert.Equal((next, reachedNext, fight), (Place, Reached, Fights.Last!.WonPlace));
        Assert.Equal(worth, Worth());       // the player has moved on, the fight has not
        Assert.Equal(events, string.Join(", ", Events.Where(told => told.Contains("_Complete"))));

        Restart();
        Start();
        Assert.Equal((next, reachedNext), (Place, Reached));

        static (int, float) Worth() => (Fights.Chosen!.Coins(isWon: true), Fights.Chosen!.Experience(1, isWon: true));
    }

    [Fact]
    public void Who_returns_to_earlier_works_fights_there_next()
    {
        StandAt("2 1 0", "2 1 0 1");
        Career.ChooseLadder(new(1, 0));
        Restart();
        Start();
        Assert.Equal(("1 0 0", "2 1 0 1"), (Place, Reached));
    }

    [Theory]
    [InlineData("8 1 0 7", 1)]
    [InlineData("8 1 0 8", 0)]
    public void The_last_foreman_counts_as_a_new_win_once(string reached, int wins)
    {
        StandAt("8 1 0", reached);
        End(FightEnd.Won);
        Assert.Equal(wins, Saved.Stats[Total.FightsWon]);
    }

    [Theory]
    [InlineData(FightEnd.Lost)]
    [InlineData(FightEnd.TimeUp)]
    public void A_lost_fight_pays_and_teaches_less_and_leads_nowhere(FightEnd end)
    {
        StandAt("0 0 1", "0 0 1 -1");
        Career.Tries = 3;
        FightResult result = End(end);
        Assert.Equal(("0 0 1", new CareerPlace(0, 0, 1), 3), (Place, Fights.Last!.LostPlace, Career.Tries));
        Assert.Equal((36, 0, 36), (result.digiCoinsEarned, result.bonousDigiCoinsEarned, Saved.Wallet.DigiPoint));
        Assert.Equal(240, result.Robots[0].m_XpGained);

        Assert.Equal(420, End(FightEnd.Won).digiCoinsEarned);        // the ladder's bonus waited for the win
        Assert.Equal(0, Career.Tries);
        StandAt("0 0 1", "0 1 0 -1");
        Assert.Equal(120, End(FightEnd.Won).digiCoinsEarned);        // and is paid once
    }

    /// <summary>Each of them brings another advice.</summary>
    [Theory]
    [InlineData("0 0 0", "0 0 0 -1", 2)]
    [InlineData("0 0 1", "0 0 1 -1", 2)]
    [InlineData("0 0 0", "0 0 1 -1", 0)]
    [InlineData("0 1 0", "0 1 0 -1", 2)]
    [InlineData("0 0 0", "0 1 0 -1", 0)]
    [InlineData("0 1 0", "1 0 0 0", 0)]
    public void Only_attempts_at_the_newest_fight_are_counted(string place, string reached, int attempts)
    {
        StandAt(place, reached);
        Fights.Enter(Fights.Chosen!);
        Fights.Enter(Fights.Chosen!);
        Assert.Equal(attempts, Career.Tries);
    }

    [Fact]
    public void Each_fight_of_the_lessons_pays_once()
    {
        StandAt("0 0 0", "0 0 0 -1");
        Course.Now.Lesson = Lesson.FirstFight;
        for (int fight = 0; fight < 2; fight++)
        {
            Assert.NotEqual(0, Win(fight));
            Assert.Equal(0, Win(fight));
        }
        Assert.Equal((1, 1), (Prefs.GetInt("FTUEFirstFightOver"), Prefs.GetInt("FTUESecondFightOver")));

        int Win(int fight)
        {
            Fights.Chosen = Career.FightAt(new(0, 0, fight));
            return End(FightEnd.Won).digiCoinsEarned;
        }
    }

    [Theory]
    [InlineData(Lesson.FirstReward, true)]
    [InlineData(Lesson.SecondFight, false)]
    public void The_second_fight_ends_the_lessons(Lesson lesson, bool goesOn)
    {
        Start();
        Course.Now.Lesson = lesson;
        MenuLesson.DidFight();
        Assert.Equal(goesOn, Course.IsActive);
    }

    [Theory]
    [InlineData(true, "FTUE Tier_Completed")]
    [InlineData(false, "Quest_Active T0")]
    public void The_lessons_have_events_of_their_own(bool isTaught, string told)
    {
        Course.Now.Lesson = isTaught ? Lesson.FirstFight : Lesson.Over;
        Statistics.Note("FTUE", "Tier_Completed");
        Statistics.Note("Quest_Active", "T0");
        Assert.Equal([told], Events);
    }

    [Fact]
    public void Each_ladder_of_each_works_has_a_bonus_of_its_own()
    {
        foreach ((int works, int ladder, int fight, int coins) in new[] { (0, 0, 1, 420), (3, 0, 1, 420), (3, 1, 0, 940), (3, 0, 1, 120), (0, 0, 1, 120) })
        {
            StandAt($"{works} {ladder} {fight}", $"{works} 1 0 {works - 1}");
            Assert.Equal((works, ladder, coins), (works, ladder, End(FightEnd.Won).digiCoinsEarned));
        }
    }

    [Theory]
    [InlineData(0, "1 0 0")]
    [InlineData(2, "3 0 0")]
    [InlineData(4, "3 2 0")]
    [InlineData(8, "3 3 3")]
    public void Beaten_foremen_count_in_groups_of_three(int works, string beaten)
    {
        StandAt($"{works} 1 0", $"{works} 1 0 {works - 1}");
        End(FightEnd.Won);
        Assert.Equal(beaten, string.Join(' ', new[] { 0, 3, 6 }.Select(AchievementReports.BeatenForemen)));
    }

    /// <summary>The further the player has come, the more an old works pays for a visit.</summary>
    [Theory]
    [InlineData("0 0 1 -1", 100)]
    [InlineData("4 1 0 3", 180)]
    public void Repeated_fight_in_an_old_works_pays_more_to_advanced_players(string reached, int coins)
    {
        StandAt("0 0 0", reached);
        Assert.Equal(coins, End(FightEnd.Won).digiCoinsEarned);
    }

    /// <summary>The next rivals are weaker after a defeat, but only for those who have struck.</summary>
    [Theory]
    [InlineData(3, "0 0 0")]
    [InlineData(30, "-20 -40 -60")]
    public void A_lost_fight_pays_but_only_a_try_makes_the_next_one_easier(int blows, string handicaps)
    {
        StandAt("0 0 1", "0 0 1 -1");
        Fought(blows);
        Assert.Equal(handicaps, string.Join(' ', Enumerable.Range(0, 3).Select(_ => End(FightEnd.Lost).digiCoinsEarned == 36 ? Career.Handicap : -1)));

        int now = Career.Handicap;
        Fights.Chosen = Career.FightAt(Career.Playing = new(0, 0));
        End(FightEnd.Won);                             // against others
        Assert.Equal(now, Career.Handicap);
        Fights.Chosen = Career.FightAt(Career.Playing);
        End(FightEnd.Won);
        Assert.Equal(now + 5, Career.Handicap);
    }

    /// <summary>Nobody leaves all rivals behind, and they are never so much weaker that nothing is left of them.</summary>
    [Theory]
    [InlineData(FightEnd.Won, 20)]
    [InlineData(FightEnd.Lost, -90)]
    public void The_players_luck_has_limits(FightEnd end, int handicap)
    {
        for (int i = 0; i < 6; i++)
        {
            StandAt("3 0 1", "3 0 1 -1");
            Fought(blows: 30);
            End(end);
        }
        Assert.Equal(handicap, Career.Handicap);
    }

    /// <summary>Who is stuck before a new ladder may earn money on the one behind, and keeps what defeats have done. Losing there on purpose brings nothing.</summary>
    [Theory]
    [InlineData(FightEnd.Won)]
    [InlineData(FightEnd.Lost)]
    public void A_ladder_that_is_won_changes_nothing_for_the_rivals_of_the_next(FightEnd end)
    {
        StandAt("5 0 1", "5 0 1 4");
        End(FightEnd.Won);
        Career.Handicap = -40;
        Assert.Equal(-40, Career.FightAt(Career.Playing = Career.Reached).Handicap);

        Career.ChooseLadder(new(5, 0));
        CareerFight old = Career.FightAt(Career.Playing);
        Fights.Chosen = old;
        Assert.Equal(0, old.Handicap);
        Fought(blows: 30);
        End(end);
        Assert.Equal(-40, Career.Handicap);
    }

    /// <summary>Cards chosen for the fight count twice.</summary>
    [Theory]
    [InlineData(false, 21, 26, 3, 250)]
    [InlineData(true, 42, 51, 4, 1)]
    public void Support_cards_add_to_the_wages(bool areChosen, int coins, int percent, int level, int experience)
    {
        Table("../tables/support_cards.csv", "card,type,fraction\nCoinsCard1,coins,0.051\nXPCard1,XP,0.251");
        StandAt("0 0 1", "0 0 1 -1");
        Game.IncreaseSupportCardByValue(eSupportCardID.common_CoinsCard1, 1);
        Game.IncreaseSupportCardByValue(eSupportCardID.common_XPCard1, 1);
        if (areChosen)
            Saved.Game.Boosts = [eSupportCardID.common_CoinsCard1, eSupportCardID.common_XPCard1];
        FightResult result = End(FightEnd.Won);
        Assert.Equal((420, coins, percent, 420 + coins), (result.digiCoinsEarned, result.boostCoins, result.XPboostPercent, Saved.Wallet.DigiPoint));
        Assert.Equal((level, experience), (First.CurrentLevel, (int)First.CurrentXP));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_support_card_helps_as_much_whenever_it_was_bought(bool isEarly)
    {
        StandAt("0 0 0", "0 0 0 -1");
        First.CurrentXP = 90;
        if (isEarly)
            Game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        Assert.Equal(3, End(FightEnd.Won).Robots[0].After.Level);
        if (!isEarly)
            Game.IncreaseSupportCardByValue(eSupportCardID.common_HealthCard1, 1);
        Assert.Equal(1.1 * 1200, First.CurrentAPS.Armor, 0.1);
    }

    [Fact]
    public void Robots_learn_up_to_their_last_level()
    {
        StandAt("0 0 0", "0 0 0 -1");
        First.CurrentXP = 90;
        DisplayParam shown = End(FightEnd.Won).Robots[0];            // 590: 200 for level 2, 300 for level 3
        Assert.Equal((1, 3, 90f, true), (shown.Before.Level, shown.After.Level, First.CurrentXP, shown.ShowLevelUp));
        Assert.Equal((1000, 50), ((int)shown.Before.Strength.Armor, (int)shown.Before.Strength.Power));
        Assert.Equal((1200, 60), ((int)shown.After.Strength.Armor, (int)shown.After.Strength.Power));

        (First.CurrentLevel, First.CurrentXP) = (19, 4900);
        StandAt("0 0 0", "0 0 1 -1");
        shown = End(FightEnd.Won).Robots[0];
        Assert.Equal((19, 20, true), (shown.Before.Level, shown.After.Level, shown.After.IsHighestLevel));
        StandAt("0 0 0", "0 0 1 -1");
        shown = End(FightEnd.Won).Robots[0];
        Assert.Equal((true, 20, false), (shown.Before.IsHighestLevel, shown.After.Level, shown.ShowLevelUp));
        Assert.Contains("Max_Level_Reached " + First.m_eRobotName, Events);
    }

    /// <summary>The most that one fight teaches stands in the balance.</summary>
    [Fact]
    public void No_fight_teaches_without_limit()
    {
        Table("../tables/fights.csv", SmallTables.Fights.Replace(",500,100", ",50000,100"));
        StandAt("0 0 0", "0 0 0 -1");
        Assert.Equal(5000, End(FightEnd.Won).Robots[0].m_XpGained);
    }

    [Theory]
    [InlineData(eSpecialPowerType.SP_2, 0, eSpecialPowerType.SP_2)]
    [InlineData(eSpecialPowerType.SP_3, 0, eSpecialPowerType.SP_3)]
    [InlineData(eSpecialPowerType.SP_2, 100_000, eSpecialPowerType.SP_2, eSpecialPowerType.SP_3)]      // many levels at once
    public void Each_new_special_is_celebrated_once(eSpecialPowerType special, int more, params eSpecialPowerType[] celebrated)
    {
        StandAt("0 0 0", "0 0 0 -1");
        First.CurrentLevel = GameCalculation.Instance.GetUnlockLevel(special, First.RobotCardType) - 1;
        First.UpdateSpecialPowerLevel();
        First.CurrentXP = GameCalculation.Instance.GetXpRequiredForLevelUp(First.CurrentLevel + 1) - 1 + more;
        Assert.Equal(celebrated, End(FightEnd.Won).Robots[0].NewSpecials);

        Restart();
        Start();
        StandAt("0 0 0", "0 0 1 -1");
        First.CurrentXP = 0;
        Assert.Empty(End(FightEnd.Won).Robots[0].NewSpecials);
    }

    [Fact]
    public void The_analytics_hear_of_a_fight()
    {
        StandAt("0 0 0", "0 0 0 -1");
        Fights.Last!.m_fFightTime = 61.238f;
        Fights.Chosen!.Buffs = [eBuffs.LETHAL_STRIKE, eBuffs.NONE, eBuffs.NONE];
        End(FightEnd.Won);
        string team = string.Join(';', Game.m_PlayerRobotTeam);
        string[] told = [.. Events.Where(told => told.StartsWith("Fight_", StringComparison.Ordinal))];
        Assert.Equal($"Fight_Result T0C0F0;{team};;;;Yes;Won;61.24;Source 3 100 100", told[0]);
        Assert.Contains($"Fight_Result_Robot_Level T0C0F0;{team};3;3;3;0;Won;61.24", told);
        Assert.Contains("Fight_Result_Special T0C0F0;1;;;1;;;1;;;Won", told);
        Assert.Contains($"Fight_Consumables T0C0F0;{team};LETHAL_STRIKE;NONE;NONE;1;Won", told);
    }

    [Fact]
    public void Rewards_wait_for_a_player_who_closed_the_game()
    {
        StandAt("0 0 0", "0 0 0 -1");
        End(FightEnd.Won);

        Restart();
        Start();
        Assert.Equal(new CareerPlace(0, 0), FightRewardSystem.Instance.UnpaidWin);
        Assert.Equal(3, FightRewardSystem.Instance.DrawNext(new(0, 0)).Count);
        for (int reward = 0; reward <= PlayerGameData.LastFightReward; reward++)
            Game.SetFightRewardAsCollected(reward);

        Restart();
        Start();
        Assert.Null(FightRewardSystem.Instance.UnpaidWin);
    }

    static string Place => $"{Career.Playing.Works} {Career.Playing.Ladder} {Career.Playing.Fight}";
    static string Reached => $"{Career.Reached.Works} {Career.Reached.Ladder} {Career.Reached.Fight} {Game.LastWorksWon}";

    static void Fought(int blows)
    {
        Fights.Last!.Players[0].Card = new(eRobotCardName.kawaii);
        Fights.Last.Add(blows, Fights.Last.ByPlayer(RingMoment.Landed, eCharacterState.LP1));
    }

    static FightResult End(FightEnd end)
    {
        FightAnalysisData fight = Fights.Last ??= new(Fights.Chosen!);
        (fight.Chosen, fight.End) = (Fights.Chosen!, end);
        return FightResult.Pay(fight)!;
    }

    static void StandAt(string place, string reached)
    {
        Start();
        int[] at = [.. place.Split(' ').Select(int.Parse)], far = [.. reached.Split(' ').Select(int.Parse)];
        (Career.Reached, Game.LastWorksWon) = (new(far[0], far[1], far[2]), far[3]);
        Fights.Chosen = Career.FightAt(Career.Playing = new(at[0], at[1], at[2]));
        Fights.Last = new(Fights.Chosen);
    }
}
