namespace Clankdown.Rules;

/// <summary>What achievements count over all fights. The figures of a single one are in <see cref="FightAnalysisData"/>.</summary>
public sealed class StatsData
{
    const string Key = "GameStatsData";
    const string ImagesKey = "RobotImageShared";
    const int Robots = (int)eRobotCardName.max;

    readonly int[] _totals = new int[Enum.GetValues<Total>().Length];

    /// <summary>How often each robot's picture was shared.</summary>
    public byte[] m_robotImageShared = new byte[Robots];

    public StatsData()
    {
        LoadRobotImageSharedFromPref();
        LoadFromPrefs();
    }

    public static StatsData Instance => App.State<StatsData>();

    public ref int this[Total what] => ref _totals[(int)what];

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
    public bool LoadFromPrefs() => SavedFields.Load(Key, least: (int)Total.DailyBonuses, Fields);       // older records end before it
    public override string ToString() => SavedFields.Join(Fields);

    void Fields(SavedFields saved)
    {
        foreach (ref int total in _totals.AsSpan())
            total = saved.Int(total);
    }
}
