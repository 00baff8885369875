namespace Clankdown.Rules;

/// <summary>What achievements count over all fights. The figures of a single one are in <see cref="FightAnalysisData"/>.</summary>
public sealed partial class StatsData
{
    const string Key = "GameStatsData";
    const string ImagesKey = "RobotImageShared";
    const int Robots = (int)eRobotCardName.max;
    const int FieldsBeforeDailyBonus = 19;

    // saved, in the record's order
    public int m_WonFightsWithoutSP;
    public int m_iTotalGrindCurrencyEarnedCoin;
    public int m_WonFightWithOpponentSynergised;
    public int m_WonDifferentFight;
    public int m_MaxSPLevel;
    public int m_PromotionCount;
    public int m_RobotLevel;
    public int m_MaxDamageQTCount;
    public int m_WonFightWith3OverClockedRobot;
    public int m_DigiCoinsEarned;
    public int m_WonFightWithSynergisedTeam;
    public int m_UseSpecialPower;
    public int m_DefeatBoss_1_to_3;
    public int m_DefeatBoss_4_to_6;
    public int m_DefeatBoss_7_to_9;
    public int m_ExporeSynergy;
    public int m_ExporeSynergyBible;
    public int m_ExporeSpecialSkills;
    public int m_ExporeOverclock;
    public int m_DailyBonusClaimed;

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

    public void SaveRobotImageSharedToPref() => Prefs.Set(ImagesKey, Utility.ByteArrayToString(m_robotImageShared));

    public void LoadRobotImageSharedFromPref()
    {
        if (SavedRecord.Open(ImagesKey, least: 1) is not { } record)
            return;

        byte[] shared = record.Bytes(0, Robots);
        if (record.IsGood())
            m_robotImageShared = shared;
    }

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    /// <summary>Loads the record. Without one everything stays 0; nothing is written before the first save.</summary>
    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        int[] saved = new int[FieldsBeforeDailyBonus + 1];
        for (int i = 0; i < Math.Clamp(record.Count, FieldsBeforeDailyBonus, saved.Length); i++)
            saved[i] = record.Int(i);
        if (!record.IsGood())
            return false;

        m_WonFightsWithoutSP = saved[0];
        m_iTotalGrindCurrencyEarnedCoin = saved[1];
        m_WonFightWithOpponentSynergised = saved[2];
        m_WonDifferentFight = saved[3];
        m_MaxSPLevel = saved[4];
        m_PromotionCount = saved[5];
        m_RobotLevel = saved[6];
        m_MaxDamageQTCount = saved[7];
        m_WonFightWith3OverClockedRobot = saved[8];
        m_DigiCoinsEarned = saved[9];
        m_WonFightWithSynergisedTeam = saved[10];
        m_UseSpecialPower = saved[11];
        m_DefeatBoss_1_to_3 = saved[12];
        m_DefeatBoss_4_to_6 = saved[13];
        m_DefeatBoss_7_to_9 = saved[14];
        m_ExporeSynergy = saved[15];
        m_ExporeSynergyBible = saved[16];
        m_ExporeSpecialSkills = saved[17];
        m_ExporeOverclock = saved[18];
        m_DailyBonusClaimed = saved[19];
        return true;
    }

    public override string ToString() => string.Join(SavedRecord.Separator,
        m_WonFightsWithoutSP, m_iTotalGrindCurrencyEarnedCoin, m_WonFightWithOpponentSynergised, m_WonDifferentFight, m_MaxSPLevel,
        m_PromotionCount, m_RobotLevel, m_MaxDamageQTCount, m_WonFightWith3OverClockedRobot, m_DigiCoinsEarned,
        m_WonFightWithSynergisedTeam, m_UseSpecialPower, m_DefeatBoss_1_to_3, m_DefeatBoss_4_to_6, m_DefeatBoss_7_to_9,
        m_ExporeSynergy, m_ExporeSynergyBible, m_ExporeSpecialSkills, m_ExporeOverclock, m_DailyBonusClaimed);
}
