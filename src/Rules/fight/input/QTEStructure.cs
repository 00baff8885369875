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

    /// <summary>Whether one input fills the bar. Then a wrong swipe ends the event.</summary>
    public bool IsSingleInput => m_progressValue >= 1;
}
