namespace Clankdown.Rules;

/// <summary>The table of all quick-time events.</summary>
public sealed class QTEAnalyser
{
    const string Path = "QTEvents/QTEventDefinations.csv";
    const int Fields = 9;

    public Dictionary<string, QTEStructure> m_QTECollectoin = [];

    /// <summary>Reads up to the first mistake, once.</summary>
    public void Init()
    {
        if (m_QTECollectoin.Count > 0)
            return;

        foreach (TableRow row in GameTable.Open(Path).RowsFrom(1))
            if (!TryAdd(row))
                return;
    }

    public QTEStructure? RequestQTE(string key)
    {
        Init();
        return m_QTECollectoin.GetValueOrDefault(key);
    }

    bool TryAdd(TableRow row)
    {
        if (row.Count < Fields)
            return row.Fail("the line", $"has {row.Count} fields in place of {Fields}");

        QTEStructure qte = new()
        {
            m_QTEKey = row[0],
            m_swipeDirection = Strings.ParseEnum(SwipeDirection.None, row[1]),
            m_depletionStatus = row[4],
            m_action = Strings.ParseEnum(eCharacterState.None, row[7]),
            m_curveType = row[8],
        };
        bool isValid = row.Float(2, "life", out qte.m_lifeTime) & row.Float(3, "step", out qte.m_progressValue)
            & row.Float(5, "rate", out qte.m_depletionRate) & row.Float(6, "delay", out qte.m_timeToInit);       // & reports all mistakes
        if (!isValid)
            return false;

        return m_QTECollectoin.TryAdd(qte.m_QTEKey, qte) || row.Fail("key", "stands there twice");
    }
}
