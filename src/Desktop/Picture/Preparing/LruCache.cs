namespace Clankdown.Desktop.Picture;

/// <summary>An LRU cache of things that workers load while the game goes on: the least recently used one leaves the memory first.</summary>
sealed class LruCache<T>(int room, Func<string, T> read, Action<T> forget) where T : class
{
    readonly TaskFactory _reader = new(new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);       // one thing after the other: pictures need the processor, too
    readonly Dictionary<string, (Task<T> Reading, long Asked)> _all = [];
    long _time;

    /// <summary>Null while it is being loaded. Throws if loading has failed.</summary>
    public T? Take(string name)
    {
        if (!_all.TryGetValue(name, out var known))
            known.Reading = _reader.StartNew(() => read(name));
        _all[name] = known with { Asked = ++_time };
        if (!known.Reading.IsCompleted)
            return null;

        Tidy(name);
        return known.Reading.GetAwaiter().GetResult();
    }

    /// <summary>Drops everything but these: what comes next needs the memory.</summary>
    public void KeepOnly(IEnumerable<string> wanted)
    {
        foreach (string name in _all.Keys.Except(wanted).ToArray())
            Forget(name);
    }

    /// <summary>Drops what was not used for longest, but nothing that is needed now: all others may still be loading.</summary>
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
