namespace Clankdown.Rules;

/// <summary>A quick-time event as its table has it.</summary>
public sealed class QTEStructure
{
    /// <summary>The key of moves that bring no event along.</summary>
    public const string NoEvent = "None";

    public string m_QTEKey = "";

    /// <summary>The code that fills the bar.</summary>
    public SwipeDirection m_swipeDirection;

    /// <summary>Length in seconds; 0 or less has no end.</summary>
    public float m_lifeTime;

    /// <summary>What one input fills, before the curve.</summary>
    public float m_progressValue;

    public string m_depletionStatus = "";

    /// <summary>What drains away in each step.</summary>
    public float m_depletionRate;

    /// <summary>The start waits for this part of the clip, in per cent.</summary>
    public float m_timeToInit;

    /// <summary>The move that a full bar earns.</summary>
    public eCharacterState m_action;

    public string m_curveType = "";

    public bool IsDepleting => m_depletionStatus == "YES";
}
