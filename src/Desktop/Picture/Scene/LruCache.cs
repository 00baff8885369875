namespace Clankdown.Desktop.Picture;

/// <summary>An LRU cache whose items are loaded by a worker.</summary>
sealed class LruCache<T>(int room, Func<string, T> read, Action<T> forget) where T : class
{
    readonly TaskFactory _reader = new(new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);       // one item at a time leaves processor cores for the frames
    readonly Dictionary<string, (Task<T> Reading, long Asked)> _all = [];
    long _time;

    /// <summary>Null while it is being loaded. Throws if loading has failed.</summary>
    public T? Take(string name)
    {
        if (!_all.TryGetValue(name, out var known))
            known.Reading = _reader.StartNew(() => read(name));
        _time++;
        _all[name] = known with { Asked = _time };
        if (!known.Reading.IsCompleted)
            return null;

        Tidy(name);
        return known.Reading.GetAwaiter().GetResult();
    }

    /// <summary>Frees everything but these.</summary>
    public void KeepOnly(IEnumerable<string> wanted)
    {
        foreach (string name in _all.Keys.Except(wanted).ToArray())
            Forget(name);
    }

    /// <summary>Frees the least recently used item if there are too many, but never the wanted one, even if all others are still being loaded.</summary>
    void Tidy(string wanted)
    {
        if (_all.Count <= room)
            return;

        string? oldest = _all.Keys.Where(name => name != wanted && IsRead(name)).MinBy(name => _all[name].Asked);
        if (oldest != null)
            Forget(oldest);
    }

    bool IsRead(string name) => _all[name].Reading.IsCompletedSuccessfully;

    void Forget(string name)
    {
        if (IsRead(name) && _all.Remove(name, out var old))
            forget(old.Reading.Result);
    }
}
