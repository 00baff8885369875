namespace Clankdown.Rules;

/// <summary>One of SwipeInputBuffer's two queues. If it is full, later moves are dropped.</summary>
public sealed class CustomQueueStructure : Queue<CustomTreeStructure>
{
    readonly int _limit;

    public CustomQueueStructure(int limit) : base(limit) => _limit = limit;

    public bool HasContents => Count > 0;

    public new void Enqueue(CustomTreeStructure move)
    {
        if (Count < _limit)
            base.Enqueue(move);
    }
}
