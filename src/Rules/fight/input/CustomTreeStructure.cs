namespace Clankdown.Rules;

/// <summary>A node of the input tree: the code that leads to it and its move. The root also stores the current position in the tree.</summary>
public sealed class CustomTreeStructure
{
    public List<CustomTreeStructure>? m_childrenList;
    public CustomTreeStructure? m_parent;
    CustomTreeStructure? _current;

    public string name = "";

    public float m_lowerTimeRange;

    /// <summary>The time-out for the next code.</summary>
    public float m_upperTimeRange;

    /// <summary>How long the move waits before it is queued.</summary>
    public float m_pushTime;

    public bool IsHighPriority { get; set; }
    public float BloclInputTime { get; set; }
    public eCharacterState ActionType { get; set; }

    /// <summary>The quick-time event that starts with the move.</summary>
    public string QTevent { get; set; } = QTEStructure.NoEvent;

    public SwipeDirection SwipeDirection { get; set; }

    public CustomTreeStructure CurrentNode => _current ?? this;

    /// <summary>The root of the tree in input_tree.csv. A row stands below those of the moves that lead to it.</summary>
    public static CustomTreeStructure Load()
    {
        const float NextStep = 0.01f;       // a press counts from the next step on
        CustomTreeStructure root = new();
        Dictionary<string, CustomTreeStructure> nodes = new() { [""] = root };
        foreach (Row row in Content.Load<DataFile>("tables/input_tree")?.Rows ?? [])
        {
            if (!(row.Text("path", out string path) & row.Enum("swipe", out SwipeDirection code) & row.Enum("action", out eCharacterState move)
                & row.Float("time_upper", out float seconds)))
                continue;

            if (!nodes.TryGetValue(path[..Math.Max(0, path.LastIndexOf('/'))], out CustomTreeStructure? before))
            {
                row.Wrong("path", path, "continues no row above it");
                continue;
            }
            CustomTreeStructure node = new() { m_parent = before, name = $"{code}", SwipeDirection = code, ActionType = move, m_pushTime = NextStep, m_upperTimeRange = seconds };
            (before.m_childrenList ??= []).Add(node);
            nodes[path] = node;
        }
        return root;
    }

    public void SetCurrentNode(CustomTreeStructure? node) => _current = node ?? _current;

    /// <summary>On the root: whether the code continues the current combo. A combo that begins behind another one goes on as usual.</summary>
    public bool AddInputToBuffer(SwipeDirection code)
    {
        CustomTreeStructure? next = CurrentNode.Next(code) ?? Beginning(CurrentNode.ActionType)?.Next(code);
        if (next == null)
            return false;

        SetCurrentNode(next);
        return true;
    }

    /// <summary>On the root: the node at which a combo begins with this move.</summary>
    internal CustomTreeStructure? Beginning(eCharacterState move)
    {
        for (int i = 0; i < m_childrenList?.Count; i++)
            if (m_childrenList[i].ActionType == move)
                return m_childrenList[i];
        return null;
    }

    CustomTreeStructure? Next(SwipeDirection code)
    {
        for (int i = 0; i < m_childrenList?.Count; i++)
            if (m_childrenList[i].SwipeDirection == code)
                return m_childrenList[i];
        return null;
    }

    public void SetAllParents(CustomTreeStructure node)
    {
        foreach (CustomTreeStructure child in node.m_childrenList ?? [])
        {
            child.m_parent = node;
            SetAllParents(child);
        }
    }
}
