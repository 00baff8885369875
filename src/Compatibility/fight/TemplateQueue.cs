namespace Clankdown.Compatibility;

/// <summary>Things that wait in line. A full queue drops what comes late; one without a limit takes nothing.</summary>
public class TemplateQueue<T>
{
    readonly List<T> _waiting = [];
    int _limit;

    public int Count => _waiting.Count;
    public bool HasContents => Count > 0;
    protected IReadOnlyList<T> Waiting => _waiting;

    public void Init(int limit) => _waiting.EnsureCapacity(_limit = limit);

    public void Enqueue(T thing)
    {
        if (Count < _limit)
            _waiting.Add(thing);
    }

    /// <summary>Takes the first entry out. Only call it while there is one.</summary>
    public T Dequeue()
    {
        T first = _waiting[0];
        _waiting.RemoveAt(0);
        return first;
    }

    public void ClearQueue() => _waiting.Clear();
}
