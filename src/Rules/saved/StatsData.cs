using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>What achievements count over all fights. The figures of a single one are in <see cref="FightAnalysisData"/>.</summary>
public sealed class StatsData
{
    const string Key = "GameStatsData";
    const string ImagesKey = "RobotImageShared";
    const int Robots = (int)eRobotCardName.max;
    const int FieldsBeforeDailyBonus = 19;

    readonly int[] _saved = new int[FieldsBeforeDailyBonus + 1];

    // each at its place in the saved record
    public ref int m_WonFightsWithoutSP => ref _saved[0];
    public ref int m_iTotalGrindCurrencyEarnedCoin => ref _saved[1];
    public ref int m_WonFightWithOpponentSynergised => ref _saved[2];
    public ref int m_WonDifferentFight => ref _saved[3];
    public ref int m_MaxSPLevel => ref _saved[4];
    public ref int m_PromotionCount => ref _saved[5];
    public ref int m_RobotLevel => ref _saved[6];
    public ref int m_MaxDamageQTCount => ref _saved[7];
    public ref int m_WonFightWith3OverClockedRobot => ref _saved[8];
    public ref int m_DigiCoinsEarned => ref _saved[9];
    public ref int m_WonFightWithSynergisedTeam => ref _saved[10];
    public ref int m_UseSpecialPower => ref _saved[11];
    public ref int m_DefeatBoss_1_to_3 => ref _saved[12];
    public ref int m_DefeatBoss_4_to_6 => ref _saved[13];
    public ref int m_DefeatBoss_7_to_9 => ref _saved[14];
    public ref int m_ExporeSynergy => ref _saved[15];
    public ref int m_ExporeSynergyBible => ref _saved[16];
    public ref int m_ExporeSpecialSkills => ref _saved[17];
    public ref int m_ExporeOverclock => ref _saved[18];
    public ref int m_DailyBonusClaimed => ref _saved[19];

    /// <summary>How often each robot's picture was shared.</summary>
    public byte[] m_robotImageShared = new byte[Robots];

    public static StatsData Instance => App.State<StatsData>();

    public StatsData()
    {
        LoadRobotImageSharedFromPref();
        LoadFromPrefs();
    }

    public void IncreaseImageSharedValue(int robot, byte amount)
    {
        if ((uint)robot >= m_robotImageShared.Length)
            return;

        m_robotImageShared[robot] = (byte)Math.Min(m_robotImageShared[robot] + amount, byte.MaxValue);
        SaveRobotImageSharedToPref();
    }

    public int GetImageSharedCount() => m_robotImageShared.Count(times => times != 0);

    public void SaveRobotImageSharedToPref() => Prefs.Set(ImagesKey, Convert.ToBase64String(m_robotImageShared));
    public void LoadRobotImageSharedFromPref() => SavedFields.Load(ImagesKey, least: 1, saved => m_robotImageShared = saved.Bytes(m_robotImageShared));

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    /// <summary>Loads the record. Without one everything stays 0; nothing is written before the first save.</summary>
    public bool LoadFromPrefs() => SavedFields.Load(Key, FieldsBeforeDailyBonus, Fields);
    public override string ToString() => SavedFields.Join(Fields);

    void Fields(SavedFields saved)
    {
        for (int i = 0; i < _saved.Length; i++)
            _saved[i] = saved.Int(_saved[i]);
    }


    // Reports figures to achievements and leaderboards. During the tutorial nothing is reported, except for a beaten foreman, but all of it counts afterwards.

    public void AchievementFightCompleted(FightAnalysisData fight)
    {
        if (fight.IsWon)
            CountWin(fight);
        OutsideLessons(ReportStandings);
    }

    public void AchievementRobotPurchased() => OutsideLessons(() =>
    {
        Report(Teams_Assemble, PlayerGameData.Instance.OwnedSynergyList.Count);
        Report(Gold_Arsenal, Owned(eRobotCardTypes.gold));
        Report(Silver_Arsenal, Owned(eRobotCardTypes.silver));
        Report(Bronze_Arsenal, Owned(eRobotCardTypes.bronze));
        Score("robots_owned", Garage.Instance.Robots.Count);

        static int Owned(eRobotCardTypes type) => Garage.Instance.Robots.Values.Count(robot => robot.RobotCardType == type);
    });

    public void AchievementPowerCardPurchased() => OutsideLessons(() =>
    {
        int owned = PlayerGameData.Instance.OwnSupportCardNameList.Count;
        Report(Performance_Upgrade, owned);
        Score("support_cards_owned", owned);
    });

    /// <summary>Reports what all fights have brought so far, also those of the lessons: after a fight, and before a page shows it.</summary>
    public void ReportStandings()
    {
        if (GameProfile.BestOf(GameProfile.FightTime) is { } seconds)
            Report(In_a_Hurry, (int)seconds);
        Report(Fighter, m_WonDifferentFight);
        Report(Bare_Hands, m_WonFightsWithoutSP);
        Report(De_Synergizer, m_WonFightWithOpponentSynergised);
        Report(Team_Work, m_WonFightWithSynergisedTeam);
        Report(Overclock, m_WonFightWith3OverClockedRobot);
        Report(Valuable_Experience, m_RobotLevel);
        Report(QTE_Madness, m_MaxDamageQTCount);
        Report(Money_Minded, m_DigiCoinsEarned);
        Report(Special_Assault, m_UseSpecialPower);
        ScoreIfAny("fights_won", m_WonDifferentFight);
        ScoreIfAny("digi_points_earned", m_DigiCoinsEarned);
        ScoreIfAny("robots_owned", Garage.Instance.Robots.Count);
        ScoreIfAny("support_cards_owned", PlayerGameData.Instance.OwnSupportCardNameList.Count);

        static void ScoreIfAny(string board, int score)
        {
            if (score > 0)
                Score(board, score);
        }
    }

    public void AchievementSPUpgrade() => OutsideLessons(() => Report(Pumped_Up, m_MaxSPLevel));

    public void AchievementPromotion()
    {
        Log.Debug($"cardInfo.NoOfPromotionsDone {m_PromotionCount}");
        OutsideLessons(() => Report(Generation_Gap, m_PromotionCount));
    }

    public void AchievementDefeatBoss_1_to_3()
    {
        Report(Completionist_A, m_DefeatBoss_1_to_3);
        SaveToPrefs();
    }

    public void AchievementDefeatBoss_4_to_6() => OutsideLessons(() => Report(Completionist_B, m_DefeatBoss_4_to_6));
    public void AchievementDefeatBoss_7_to_9() => OutsideLessons(() => Report(Completionist_C, m_DefeatBoss_7_to_9));

    public void DailyRewardBonusClaimed()
    {
        Report(Punctual, ++m_DailyBonusClaimed);
        SaveToPrefs();
    }

    public void Tell(ACHIEVEMENTS achievement, Achievement.Report report) => OutsideLessons(() => Report(achievement, report));

    // the player has discovered another page of the menu
    public void ExploredSynergies() => Explored(ref m_ExporeSynergy);
    public void ExploredSynergyTeams() => Explored(ref m_ExporeSynergyBible);
    public void ExploredSpecials() => Explored(ref m_ExporeSpecialSkills);
    public void ExploredOverclocking() => Explored(ref m_ExporeOverclock);

    /// <summary>Reports the lessons, a page of synergies, and then one of specials or overclocking.</summary>
    public void ReportExplored() => OutsideLessons(() =>
    {
        ReportPage(LEVEL.LEVEL_1);
        if (m_ExporeSynergy + m_ExporeSynergyBible > 0)
            ReportPage(LEVEL.LEVEL_2);
        if (m_ExporeSpecialSkills + m_ExporeOverclock > 0)
            ReportPage(LEVEL.LEVEL_3);

        static void ReportPage(LEVEL level) => Report(Neural_Linking, new Achievement.Report(1) { Level = (int)level });
    });

    void Explored(ref int isKnown)
    {
        if (isKnown != 0)
            return;

        isKnown = 1;
        SaveToPrefs();
        ReportExplored();
    }

    void CountWin(FightAnalysisData fight)
    {
        if (fight.Specials == 0)
            m_WonFightsWithoutSP++;
        if (fight.Chosen.RivalsSynergy != ePassiveSkills.None)
            m_WonFightWithOpponentSynergised++;
        if (fight.Chosen.PlayersSynergy != ePassiveSkills.None)
            m_WonFightWithSynergisedTeam++;
        if (Garage.Instance.IsOverclocked)
            m_WonFightWith3OverClockedRobot++;
    }

    /// <summary>Reports and saves, but not during the tutorial.</summary>
    void OutsideLessons(Action report)
    {
        if (Course.IsActive)
            return;

        report();
        SaveToPrefs();
    }

    static void Report(ACHIEVEMENTS achievement, int figure) => Report(achievement, new Achievement.Report(figure));

    static void Report(ACHIEVEMENTS achievement, Achievement.Report report)
    {
        if (AchievementsController.SetAchievementProgress(achievement, report) && achievement == Ultimate_Assault)
            FightAnalysisData.Last.BeatenByThirdSpecial = 0;            // the next level counts them anew
    }

    /// <summary>Each board has a row in content/tables/scoreboards.csv.</summary>
    static void Score(string board, long score) => GameProfile.Score(board, score);
}
