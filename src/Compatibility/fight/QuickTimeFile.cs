namespace Clankdown.Compatibility;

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

            QTEStructure qte = new()
            {
                m_QTEKey = row[0],
                m_swipeDirection = Strings.ParseEnum(SwipeDirection.None, row[1]),
                m_depletionStatus = row[4],
                m_action = Strings.ParseEnum(eCharacterState.None, row[7]),
                m_curveType = row[8],
            };
            bool isValid = row.Float(2, "life", out qte.m_lifeTime) & row.Float(3, "step", out qte.m_progressValue)
                & row.Float(5, "rate", out qte.m_depletionRate) & row.Float(6, "delay", out qte.m_timeToInit);
            if (!isValid)
                return false;

            return events.m_QTECollectoin.TryAdd(qte.m_QTEKey, qte) || row.Fail("key", "stands there twice");
        }
    }
}
