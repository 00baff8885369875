namespace Clankdown.Engine;

/// <summary>Reads and writes the save file behind <see cref="Prefs"/>, "settings.txt" in the host's folder. <see cref="PrefsText"/> is its format.</summary>
sealed class PrefsFile
{
    readonly string _path = SafeFile.Follow(Path.Combine(App.Current.Host.Folder, "settings.txt"));
    readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    readonly MemoryStream _file = new();
    Task _writing = Task.CompletedTask;
    bool _isChanged;                        // since the last write began
    volatile bool _isRefused;               // the last write has failed
    string? _damaged;                       // the present name of the file that could not be read

    public PrefsFile()
    {
        if (SafeFile.Read(_path, PrefsText.IsWhole, out _damaged) is not { } bytes)
            return;

        IsOlder = _damaged != null || !File.Exists(_path);
        foreach (var (key, value) in PrefsText.Read(bytes))
            _values[key] = value;
    }

    /// <summary>The new name of the file, if neither it nor its backup could be read.</summary>
    public string? Lost => IsOlder ? null : _damaged;

    /// <summary>Whether the backup was read instead.</summary>
    public bool IsOlder { get; }

    public T Get<T>(string key, T fallback) => _values.GetValueOrDefault(key) is T value ? value : fallback;

    public IReadOnlyCollection<string> Keys => _values.Keys;

    public bool Has(string key) => _values.ContainsKey(key);

    public void Set(string key, object value)
    {
        if (_values.TryGetValue(key, out object? old) && old.Equals(value))
            return;

        _values[key] = value;
        _isChanged = true;
    }

    public void Delete(string key) => _isChanged |= _values.Remove(key);

    public void DeleteAllBut(IReadOnlyCollection<string> keys)
    {
        foreach (string key in _values.Keys.Except(keys).ToArray())
            Delete(key);
    }

    public void Save()
    {
        if (_isChanged && _writing.IsCompleted)
            _writing = WriteBehind([.. _values]);
    }

    public bool CatchUp()
    {
        _writing.Wait();
        if (_isChanged || _isRefused)
            Write([.. _values]);
        _isChanged = false;
        return !_isRefused;
    }

    Task WriteBehind(KeyValuePair<string, object>[] values)
    {
        _isChanged = false;
        return Task.Run(() => Write(values));
    }

    void Write(KeyValuePair<string, object>[] values)
    {
        ReadOnlySpan<byte> bytes = PrefsText.Write(values, _file);
        try
        {
            if (_damaged == Path.GetFileName(_path))        // it could not be renamed when it was read
                _damaged = SafeFile.PutAside(_path);
            SafeFile.Write(_path, bytes);
            _isRefused = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!_isRefused)
                Log.Error($"{_path} could not be written: {e.Message}");
            _isRefused = true;
        }
    }
}
