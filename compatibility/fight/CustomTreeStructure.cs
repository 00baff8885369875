/*
 * Builds the tree of blow combos and walks it one press at a time. Combos makes the nodes from the
 * leaves up with Of, which sets no parents, and only then links each child to its parent;
 * GetAllParents depends on that last step. The root holds the current position, which
 * AddInputToBuffer moves and GetActionForNode without an argument reads.
 */
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>A node of an input tree: what the player presses, and the move to which it leads. The game has no tree: its combos are in <see cref="SwipeInputBuffer"/>.</summary>
public sealed class CustomTreeStructure : TemplateTree<CustomTreeStructure>
{
    /// <summary>In seconds.</summary>
    internal const float Least = 0.01f;

    public string name = "";
    public SwipeDirection m_swipeDirection;
    public eCharacterState m_actionType;
    public string m_QTevent = InputNames.NoEvent;
    public float m_lowerTimeRange = Least, m_upperTimeRange = Least, m_pushTime = Least, m_bloclInputTime;
    public bool m_isHighPriority;

    public SwipeDirection SwipeDirection { get => m_swipeDirection; set => m_swipeDirection = value; }
    public eCharacterState ActionType { get => m_actionType; set => m_actionType = value; }
    public string QTevent { get => m_QTevent; set => m_QTevent = value; }
    public float BloclInputTime { get => m_bloclInputTime; set => m_bloclInputTime = value; }
    public bool IsHighPriority { get => m_isHighPriority; set => m_isHighPriority = value; }

    /// <summary>All combos of the game. Blows of the other kind begin a new one.</summary>
    public static CustomTreeStructure Combos()
    {
        // A blow leads to the next of its kind or to the first of the other. After LP1 and LP2
        // comes LP3 or HP1, and that HP1 is a leaf, so HP2 cannot follow it here.
        CustomTreeStructure root = Of(None, Of(LP1, Of(LP2, Of(LP3), Of(HP1)), Of(HP1)), Of(HP1, Of(HP2, Of(HP3), Of(LP1)), Of(LP1)));
        root.SetAllParents(root);
        return root;
    }

    internal static CustomTreeStructure Of(eCharacterState move, params CustomTreeStructure[] next)
    {
        SwipeDirection code = move == None ? SwipeDirection.None : move.IsLight() ? SwipeDirection.Tap : SwipeDirection.Horizontal;
        return new()
        {
            name = $"{code}",
            m_swipeDirection = code,
            m_actionType = move,
            m_upperTimeRange = move == None ? Least : SwipeInputBuffer.SecondsAfter(move),
            m_childrenList = [.. next],
        };
    }

    /// <summary>Used on the root: moves the current position.</summary>
    public bool AddInputToBuffer(SwipeDirection code)
    {
        CustomTreeStructure? next = CurrentNode.m_childrenList?.Find(child => child.m_swipeDirection == code);
        // Null leaves the position as it was: after LP1, LP2 and LP3 another tap returns false and
        // the position stays at LP3.
        SetCurrentNode(next);
        return next != null;
    }

    public void SetAllParents(CustomTreeStructure node) => SetAllParentsRecursively(node);
    public int GetChildrenCount(CustomTreeStructure? node) => GetChildrenCountForNode(node);
    /// <summary>
    /// Counts every level below the node, but not the node: 10 for the root of Combos, where
    /// GetChildrenCount gives 2.
    /// </summary>
    public int GetAllChildrenCount(CustomTreeStructure? node) => GetRecursiveChildrenCountForNode(node);
    /// <summary>
    /// The nearest comes first, with a comma after each name, the last too: LP3 gives
    /// "Tap,Tap,None,".
    /// </summary>
    public string GetAllParents(CustomTreeStructure node) => string.Concat(GetAllParentsByName(node).Select(parent => parent.name + ","));
    public eCharacterState GetActionForNode() => CurrentNode.m_actionType;
    public eCharacterState GetActionForNode(CustomTreeStructure? node) => node?.m_actionType ?? None;
}
