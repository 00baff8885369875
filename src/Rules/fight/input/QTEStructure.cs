namespace Clankdown.Rules;

/// <summary>A quick time event (QTE), as defined in its table.</summary>
public sealed class QTEStructure
{
    /// <summary>The key for moves without an event.</summary>
    public const string NoEvent = "None";

    public string m_QTEKey = "";

    /// <summary>The code that fills the bar.</summary>
    public SwipeDirection m_swipeDirection;

    /// <summary>Duration in seconds; 0 or less: no time limit.</summary>
    public float m_lifeTime;

    /// <summary>How much one input fills the bar, before the curve.</summary>
    public float m_progressValue;

    public string m_depletionStatus = "";

    /// <summary>How much the bar drains in each step.</summary>
    public float m_depletionRate;

    /// <summary>The event starts after this part of the clip, in per cent.</summary>
    public float m_timeToInit;

    /// <summary>The move that a full bar earns.</summary>
    public eCharacterState m_action;

    public string m_curveType = "";

    public bool IsDepleting => m_depletionStatus == "YES";
}
