namespace Clankdown.Compatibility;

/// <summary>Codes of a pad with buttons.</summary>
public enum InputControl { None, Left, Right, Up, Down, LeftUp, LeftDown, RightUp, RightDown, LeftPunch, RightPunch, Turbo, Block, Special }

/// <summary>The main direction of a movement.</summary>
public enum swipeDir { None = -1, Right, Up, Left, Down }

/// <summary>Finds moves in the last few codes of a pad. The fight is played by gestures, so nothing creates it.</summary>
public sealed class InputBuffer
{
    const int Slots = 6;
    const float SlotSeconds = 0.5f;

    /// <summary>The oldest first.</summary>
    readonly List<(InputControl Code, double Time)> _slots = [];
    readonly Dictionary<string, eCharacterState> _moves = [];

    public InputBuffer()
    {
        foreach (string line in Utility.GetLocalFileData("data/input_control/buffer_controls_mapping") ?? [])
            if (line.Trim().Split('-') is [var state, var codes] && Strings.FindMember<eCharacterState>(state) is { } move)
                _moves[codes] = move;
    }

    public void Push(InputControl code)
    {
        _slots.Add((code, Clock.Game.Now));
        if (_slots.Count > Slots)
            _slots.RemoveAt(0);
    }

    public void Update() => _slots.RemoveAll(slot => Clock.Game.Since(slot.Time) > SlotSeconds);

    /// <summary>The move with the longest row of codes.</summary>
    public eCharacterState GetMove() =>
        Enumerable.Range(0, _slots.Count).Select(first => _moves.GetValueOrDefault(string.Join(',', _slots.Skip(first).Select(slot => slot.Code))))
            .FirstOrDefault(move => move != eCharacterState.None);

    public override string ToString() => "Input Buffer : " + string.Join(' ', _slots.Select(slot => slot.Code));
}

/// <summary>Things that wait in line. A full queue drops what comes late; one without a limit takes nothing.</summary>
public class TemplateQueue<T>
{
    int _limit;

    protected Queue<T> Waiting { get; } = [];
    public int Count => Waiting.Count;
    public bool HasContents => Count > 0;

    public void Init(int limit) => _limit = limit;
    public T Dequeue() => Waiting.Dequeue();
    public void ClearQueue() => Waiting.Clear();

    public void Enqueue(T thing)
    {
        if (Count < _limit)
            Waiting.Enqueue(thing);
    }
}

/// <summary>A node of any tree. The root also stores the current position in it.</summary>
public class TemplateTree<T> where T : TemplateTree<T>
{
    public List<T>? m_childrenList;
    public T? m_parent;
    T? m_currentNode;

    public List<T>? Children => m_childrenList;
    public bool HasChildren => m_childrenList is { Count: > 0 };
    public bool HasParent => m_parent != null;
    public T? GetParent => m_parent;
    public T? GetGrandParent => m_parent?.m_parent;
    public T CurrentNode => m_currentNode ?? (T)this;

    public void SetCurrentNode(T? node) => m_currentNode = node ?? m_currentNode;
    public void SetParent(T? parent) => m_parent = parent;
    public List<T>? GetChildrenForNode(T? node) => node?.m_childrenList;
    public T? GetParentForNode(T? node) => node?.m_parent;
    public int GetChildrenCountForNode(T? node) => node?.m_childrenList?.Count ?? 0;
    public int GetRecursiveChildrenCountForNode(T? node) => GetChildrenCountForNode(node) + (node?.m_childrenList?.Sum(GetRecursiveChildrenCountForNode) ?? 0);

    /// <summary>The nearest first.</summary>
    public List<T> GetAllParentsByName(T node) => node.m_parent is { } parent ? [parent, .. GetAllParentsByName(parent)] : [];

    public void SetAllParentsRecursively(T node)
    {
        foreach (T child in node.m_childrenList ?? [])
        {
            child.SetParent(node);
            SetAllParentsRecursively(child);
        }
    }
}

/// <summary>The blows that wait in SwipeInputBuffer. If it is full, later ones are dropped.</summary>
public sealed class CustomQueueStructure(int limit) : List<CustomTreeStructure>
{
    public bool HasContents => Count > 0;

    public void Enqueue(CustomTreeStructure move)
    {
        if (Count < limit)
            Add(move);
    }

    public CustomTreeStructure Dequeue()
    {
        CustomTreeStructure first = this[0];
        RemoveAt(0);
        return first;
    }
}
