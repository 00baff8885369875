namespace Clankdown.Rules;

/// <summary>A place in the input tree: the code that leads here and the move that it asks for.</summary>
public sealed class CustomTreeStructure : TemplateTree<CustomTreeStructure>
{
    public string name = "";

    public float m_lowerTimeRange;

    /// <summary>How long the next code may take.</summary>
    public float m_upperTimeRange;

    /// <summary>How long the move waits before it is queued.</summary>
    public float m_pushTime;

    public bool IsHighPriority { get; set; }
    public float BloclInputTime { get; set; }
    public eCharacterState ActionType { get; set; }

    /// <summary>The quick-time event that starts with the move.</summary>
    public string QTevent { get; set; } = QTEStructure.NoEvent;

    public SwipeDirection SwipeDirection { get; set; }

    /// <summary>Asked of a root: whether the code leads on from where the walk stands.</summary>
    public bool AddInputToBuffer(SwipeDirection code)
    {
        if (CurrentNode.m_childrenList is not { } ways)
            return false;

        foreach (CustomTreeStructure next in ways)
            if (next.SwipeDirection == code)
            {
                SetCurrentNode(next);
                return true;
            }
        return false;
    }

    public void SetAllParents(CustomTreeStructure node) => SetAllParentsRecursively(node);
}
