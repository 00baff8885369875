namespace Clankdown.Rules;

/// <summary>The quick-time events of qte.csv. How long each one waits, says the clip that asks for it (clip_events.csv).</summary>
public sealed class QTEAnalyser
{
    public Dictionary<string, QTEStructure> m_QTECollectoin = [];

    public QTEAnalyser()
    {
        foreach (Row row in Content.Load<DataFile>("tables/qte")?.Rows ?? [])
            if (row.Text("key", out string key) & row.Enum("code", out SwipeDirection code)
                & row.Float("step", out float step) & row.Enum("success", out eCharacterState success))
                m_QTECollectoin[key] = new() { m_QTEKey = key, m_swipeDirection = code, m_progressValue = step, m_action = success };
    }

    public QTEStructure? RequestQTE(string key) => m_QTECollectoin.GetValueOrDefault(key);
}
