namespace Clankdown.Compatibility;

/// <summary>The quick-time events by their keys.</summary>
public sealed class QTEAnalyser(Dictionary<string, QTEStructure> events)
{
    public QTEAnalyser() : this(QTEStructure.Load()) { }

    public Dictionary<string, QTEStructure> m_QTECollectoin => events;
    public QTEStructure? RequestQTE(string key) => events.GetValueOrDefault(key);
}

/// <summary>The older file of quick-time events. The game reads qte.csv in its place, and ships this file for others.</summary>
public static class QuickTimeFile
{
    const int Fields = 9;

    extension(QTEAnalyser events)
    {
        /// <summary>Does nothing: the game has read its table.</summary>
        public void Init() { }

        /// <summary>Makes the fight go by the file, up to its first mistake.</summary>
        public void ReadFile()
        {
            events.m_QTECollectoin.Clear();
            foreach (TableRow row in GameTable.Open("QTEvents/QTEventDefinations.csv").RowsFrom(1))
                if (!events.TryAdd(row))
                    return;
        }

        bool TryAdd(TableRow row)
        {
            if (row.Count < Fields)
                return row.Fail("the line", $"has {row.Count} fields in place of {Fields}");

            bool isValid = row.Float(2, "life", out float seconds) & row.Float(3, "step", out float step)
                & row.Float(5, "rate", out float rate) & row.Float(6, "delay", out float delay);
            if (!isValid)
                return false;

            QTEStructure qte = new()
            {
                m_QTEKey = row[0],
                m_swipeDirection = Strings.ParseEnum(SwipeDirection.None, row[1]),
                m_progressValue = step,
                m_action = Strings.ParseEnum(eCharacterState.None, row[7]),
                m_lifeTime = seconds,
            };
            (qte.m_depletionStatus, qte.m_depletionRate, qte.m_timeToInit, qte.m_curveType) = (row[4], rate, delay, row[8]);
            return events.m_QTECollectoin.TryAdd(qte.m_QTEKey, qte) || row.Fail("key", "stands there twice");
        }
    }
}
