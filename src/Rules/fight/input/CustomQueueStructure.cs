namespace Clankdown.Rules;

/// <summary>Moves that wait for the robot. A full queue drops what comes late.</summary>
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

    public void ClearQueue() => Clear();
}
