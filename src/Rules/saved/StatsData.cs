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
        SavedFields.Load(ImagesKey, least: 1, saved => m_robotImageShared = saved.Bytes(m_robotImageShared));
        LoadFromPrefs();
    }

    public static StatsData Instance => App.State<StatsData>();

    public ref int this[Total what] => ref _totals[(int)what];

    public void NotePicture(eRobotCardName robot)
    {
        m_robotImageShared[(int)robot] = 1;
        Prefs.Set(ImagesKey, Convert.ToBase64String(m_robotImageShared));
    }

    public int GetImageSharedCount() => m_robotImageShared.Count(taken => taken != 0);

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
