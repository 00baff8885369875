namespace Clankdown.Rules;

/// <summary>A blow of a combo: a row of input_tree.csv. The root of the tree is no blow; each combo begins below it.</summary>
public sealed class CustomTreeStructure
{
    public CustomTreeStructure? m_parent;

    /// <summary>The blows that can follow.</summary>
    public List<CustomTreeStructure> m_childrenList = [];

    public eCharacterState ActionType { get; set; }

    /// <summary>What the player presses for it: a tap, or a swipe to either side (Horizontal).</summary>
    public SwipeDirection SwipeDirection { get; set; }

    /// <summary>So long after the press the next one still continues the combo, in seconds.</summary>
    public float m_upperTimeRange;

    /// <summary>Reads the tree. A row stands below those of the blows before it.</summary>
    public static CustomTreeStructure Load()
    {
        CustomTreeStructure root = new();
        Dictionary<string, CustomTreeStructure> blows = new() { [""] = root };
        foreach (Row row in Table.Rows("input_tree"))
        {
            if (!(row.Text("path", out string path) & row.Enum("swipe", out SwipeDirection code) & row.Enum("action", out eCharacterState move)
                & row.Float("time_upper", out float seconds)))
                continue;

            if (!blows.TryGetValue(path[..Math.Max(0, path.LastIndexOf('/'))], out CustomTreeStructure? before))
                continue;                   // "-- check" reports a path that continues no row

            if (before.Next(code) is { } other)
            {
                row.Wrong("swipe", row["swipe"], $"is taken: there it means {other.ActionType}");
                continue;
            }
            CustomTreeStructure blow = new() { m_parent = before, SwipeDirection = code, ActionType = move, m_upperTimeRange = seconds };
            before.m_childrenList.Add(blow);
            blows[path] = blow;
        }
        return root;
    }

    /// <summary>The blow that follows if the player presses this; null if there is none.</summary>
    internal CustomTreeStructure? Next(SwipeDirection code)
    {
        foreach (CustomTreeStructure blow in m_childrenList)
            if (blow.SwipeDirection == code)
                return blow;
        return null;
    }

    /// <summary>The same for a blow by its name. On the root: the beginning of a combo.</summary>
    internal CustomTreeStructure? Next(eCharacterState move)
    {
        foreach (CustomTreeStructure blow in m_childrenList)
            if (blow.ActionType == move)
                return blow;
        return null;
    }
}
