namespace Clankdown.Rules;

/// <summary>What achievements count over all fights. The figures of a single one are in <see cref="FightAnalysisData"/>.</summary>
public sealed class StatsData
{
    const string Key = "GameStatsData";
    const string ImagesKey = "RobotImageShared";
    const int Robots = (int)eRobotCardName.max;

    readonly int[] _totals = new int[Enum.GetValues<Total>().Length];

    /// <summary>For each robot, whether the player has taken its picture: then not 0.</summary>
    public byte[] m_robotImageShared = new byte[Robots];

    public StatsData()
    {
        SavedRecord.Load(ImagesKey, Pictures);
        LoadFromPrefs();
    }

    /// <summary>Setting a total saves it. <c>AchievementReports.TellProgress</c> then tells the achievements.</summary>
    public int this[Total what]
    {
        get => _totals[(int)what];
        set
        {
            _totals[(int)what] = value;
            SaveToPrefs();
        }
    }

    public void NotePicture(eRobotCardName robot)
    {
        m_robotImageShared[(int)robot] = 1;
        SavedRecord.Save(ImagesKey, Pictures);
    }

    public int GetImageSharedCount() => m_robotImageShared.Count(taken => taken != 0);

    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    /// <summary>Loads the record. Without one everything stays 0.</summary>
    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);

    void Pictures(SavedRecord saved) => m_robotImageShared = saved.Bytes("robots", m_robotImageShared);

    void Fields(SavedRecord saved)
    {
        foreach (Total total in Enum.GetValues<Total>())
            _totals[(int)total] = saved.Int($"{total}", this[total]);
    }
}
