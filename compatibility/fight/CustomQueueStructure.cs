namespace Clankdown.Compatibility;

/// <summary>The blows that wait in SwipeInputBuffer. If it is full, later ones are dropped.</summary>
public sealed class CustomQueueStructure(int limit) : List<CustomTreeStructure>
{
    public bool HasContents => Count > 0;

    public void Enqueue(CustomTreeStructure move)
    {
        if (Count < limit)
            Add(move);
    }

    public CustomTreeStructure Peek() => this[0];

    public CustomTreeStructure Dequeue()
    {
        CustomTreeStructure first = this[0];
        RemoveAt(0);
        return first;
    }
}
