namespace Clankdown.Rules;

/// <summary>What achievements count over all fights. The figures of a single one are in <see cref="FightAnalysisData"/>.</summary>
public sealed class StatsData
{
    const string Key = "GameStatsData";
    const string ImagesKey = "RobotImageShared";
    const int Robots = (int)eRobotCardName.max;
    const int FieldsBeforeDailyBonus = 19;

    readonly int[] _saved = new int[FieldsBeforeDailyBonus + 1];

    // each at its place in the saved record; the second is for older scripts, and the game counts nothing there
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


    // the player has discovered another page of the menu
    public void ExploredSynergies() => Explore(ref m_ExporeSynergy);
    public void ExploredSynergyTeams() => Explore(ref m_ExporeSynergyBible);
    public void ExploredSpecials() => Explore(ref m_ExporeSpecialSkills);
    public void ExploredOverclocking() => Explore(ref m_ExporeOverclock);

    void Explore(ref int isKnown)
    {
        if (isKnown != 0)
            return;

        isKnown = 1;
        SaveToPrefs();
        AchievementReports.TellProgress();
    }
}
