namespace Clankdown.Rules;

/// <summary>A quick-time event (QTE): a row of qte.csv.</summary>
public sealed class QTEStructure
{
    public string m_QTEKey = "";

    /// <summary>The input that fills the bar. None: one of the four directions, drawn each time.</summary>
    public SwipeDirection m_swipeDirection;

    /// <summary>How much of the bar one input fills.</summary>
    public float m_progressValue;

    /// <summary>The blow that a full bar earns.</summary>
    public eCharacterState m_action;

    /// <summary>How long it waits, in seconds.</summary>
    public float m_lifeTime;

    /// <summary>The speed of both robots meanwhile.</summary>
    public float Speed = 1;

    /// <summary>Whether one input fills the bar. Then a wrong swipe ends the event.</summary>
    public bool IsSingleInput => m_progressValue >= 1;

    /// <summary>Reads the table.</summary>
    public static Dictionary<string, QTEStructure> Load()
    {
        Dictionary<string, QTEStructure> events = [];
        foreach (Row row in Table.Rows("qte"))
            if (row.Text("key", out string key) & row.Enum("code", out SwipeDirection code)
                & row.Float("step", out float step) & row.Enum("success", out eCharacterState success)
                & row.Positive("seconds", out float seconds) & row.Positive("frames", out float frames))
                events[key] = new()
                {
                    m_QTEKey = key,
                    m_swipeDirection = code,
                    m_progressValue = step,
                    m_action = success,
                    m_lifeTime = seconds,
                    Speed = frames / seconds / FrameData.FramesPerSecond,
                };
        return events;
    }
}
