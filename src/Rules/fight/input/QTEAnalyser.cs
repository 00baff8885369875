namespace Clankdown.Rules;

/// <summary>The quick-time events of qte.csv.</summary>
public sealed class QTEAnalyser
{
    public Dictionary<string, QTEStructure> m_QTECollectoin = [];

    public QTEAnalyser()
    {
        foreach (Row row in Content.Load<DataFile>("tables/qte")?.Rows ?? [])
            if (row.Text("key", out string key) & row.Enum("code", out SwipeDirection code) & row.Float("life", out float seconds)
                & row.Float("step", out float step) & row.Enum("success", out eCharacterState success) & row.Text("curve", out string curve))
                m_QTECollectoin[key] = new()
                {
                    m_QTEKey = key,
                    m_swipeDirection = code,
                    m_lifeTime = seconds,
                    m_progressValue = step,
                    m_action = success,
                    m_curveType = curve,
                };
    }

    public QTEStructure? RequestQTE(string key) => m_QTECollectoin.GetValueOrDefault(key);
}
