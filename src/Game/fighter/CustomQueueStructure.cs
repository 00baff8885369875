namespace Clankdown.Game;

/// <summary>Moves that wait for the robot. A full queue drops what comes late.</summary>
public sealed class CustomQueueStructure(int limit)
{
    readonly List<CustomTreeStructure> m_actionBuffer = [];

    public int Count => m_actionBuffer.Count;
    public bool HasContents => Count > 0;

    public void Enqueue(CustomTreeStructure move)
    {
        if (Count < limit)
            m_actionBuffer.Add(move);
    }

    /// <summary>Only while it has contents.</summary>
    public CustomTreeStructure Dequeue()
    {
        CustomTreeStructure first = m_actionBuffer[0];
        m_actionBuffer.RemoveAt(0);
        return first;
    }

    public void ClearQueue() => m_actionBuffer.Clear();

    public string GetQueueContents() => string.Concat(m_actionBuffer.Select(move => $"{move.SwipeDirection},"));
}
