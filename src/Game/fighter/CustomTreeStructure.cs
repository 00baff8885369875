namespace Clankdown.Game;

/// <summary>A place in the input tree: the code that leads here and the move that it asks for. A root also knows where the walk stands.</summary>
public sealed class CustomTreeStructure
{
    public string name = "";
    public SwipeDirection m_swipeDirection;
    public eCharacterState m_actionType;

    /// <summary>The quick-time event that starts with the move.</summary>
    public string m_QTevent = "None";

    public float m_lowerTimeRange;

    /// <summary>So long the next code may take.</summary>
    public float m_upperTimeRange;

    /// <summary>So long the move waits before it is queued.</summary>
    public float m_pushTime;

    public float m_bloclInputTime;
    public bool m_isHighPriority;
    public List<CustomTreeStructure>? m_children;
    public CustomTreeStructure? m_parent;
    CustomTreeStructure? m_currentNode;

    public CustomTreeStructure CurrentNode => m_currentNode ?? this;
    public bool IsHighPriority => m_isHighPriority;
    public float BloclInputTime => m_bloclInputTime;
    public eCharacterState ActionType => m_actionType;
    public string QTevent => m_QTevent;
    public SwipeDirection SwipeDirection => m_swipeDirection;
    public CustomTreeStructure? GetParent => m_parent;
    public CustomTreeStructure? GetGrandParent => m_parent?.m_parent;
    public bool HasParent => m_parent != null;
    public bool HasChildren => m_children is { Count: > 0 };

    /// <summary>Asked of a root: whether the code leads on from where the walk stands.</summary>
    public bool AddInputToBuffer(SwipeDirection code)
    {
        if (CurrentNode.m_children?.Find(child => child.m_swipeDirection == code) is not { } next)
            return false;

        m_currentNode = next;
        return true;
    }

    public void SetCurrentNode(CustomTreeStructure? node) => m_currentNode = node ?? m_currentNode;
    public void SetParent(CustomTreeStructure? parent) => m_parent = parent;

    public void SetAllParents(CustomTreeStructure node)
    {
        foreach (CustomTreeStructure child in node.m_children ?? [])
        {
            child.SetParent(node);
            SetAllParents(child);
        }
    }

    public List<CustomTreeStructure>? GetChildrenForNode(CustomTreeStructure? node) => node?.m_children;
    public CustomTreeStructure? GetParentForNode(CustomTreeStructure? node) => node?.m_parent;
    public int GetChildrenCount(CustomTreeStructure? node) => node?.m_children?.Count ?? 0;
    public int GetAllChildrenCount(CustomTreeStructure? node) => GetChildrenCount(node) + (node?.m_children?.Sum(GetAllChildrenCount) ?? 0);
    public string GetAllParents(CustomTreeStructure node) => node.m_parent is { } parent ? $"{parent.name},{GetAllParents(parent)}" : "";
    public eCharacterState GetActionForNode() => CurrentNode.m_actionType;
    public eCharacterState GetActionForNode(CustomTreeStructure? node) => node?.m_actionType ?? eCharacterState.None;
}
