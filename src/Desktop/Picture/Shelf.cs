namespace Clankdown.Desktop.Picture;

/// <summary>Things that workers read while the game goes on. The few used last stay.</summary>
sealed class Shelf<T>(int room, Func<string, T> read, Action<T> forget) where T : class
{
    readonly Dictionary<string, (Task<T> Reading, long Asked)> _all = [];
    long _time;

    /// <summary>Null while it is still being read. A mistake in its text is thrown here.</summary>
    public T? Take(string name)
    {
        if (!_all.TryGetValue(name, out var known))
            known.Reading = Task.Run(() => read(name));
        _all[name] = known with { Asked = ++_time };
        if (!known.Reading.IsCompleted)
            return null;
        Tidy();
        return known.Reading.GetAwaiter().GetResult();
    }

    void Tidy()
    {
        if (_all.Count <= room)
            return;
        var (name, old) = _all.Where(one => one.Value.Reading.IsCompletedSuccessfully).MinBy(one => one.Value.Asked);
        if (name == null)
            return;
        forget(old.Reading.Result);
        _all.Remove(name);
    }
}
