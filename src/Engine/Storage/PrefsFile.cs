namespace Clankdown.Engine;

/// <summary>Reads and writes the save file behind <see cref="Prefs"/>, "settings.txt" in the host's folder. <see cref="PrefsText"/> is its format.</summary>
sealed class PrefsFile
{
    readonly string _path = SafeFile.Follow(Path.Combine(App.Current.Host.Folder, "settings.txt"));
    readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    readonly MemoryStream _file = new();
    object? _newest;                        // the values that the worker got last: it skips older ones
    int _holds;                             // open transactions
    int _behind;                            // callers that cannot wait for the disk
    Task _writing = Task.CompletedTask;     // by a worker
    bool _isChanged;                        // since the last write that succeeded
    bool _isRefused;                        // the last write has failed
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
        Change();
    }

    public void Delete(string key)
    {
        if (_values.Remove(key))
            Change();
    }

    public void DeleteAllBut(IReadOnlyCollection<string> keys)
    {
        foreach (string key in _values.Keys.Except(keys).ToArray())
            _values.Remove(key);
        Change();
    }

    /// <summary>Retries what could not be written; false while the disk still refuses it.</summary>
    public bool CatchUp()
    {
        _writing.Wait();
        if (_isChanged && _holds == 0)
        {
            Write();
            _writing.Wait();
        }
        return !_isChanged;
    }

    /// <summary>A transaction: collects changes and writes them at once when it is disposed.</summary>
    public IDisposable Hold()
    {
        _holds++;
        return new Scope(() =>
        {
            _holds--;
            if (_holds == 0 && _isChanged)
                Write();
        });
    }

    /// <summary>Until disposed, a worker writes the file.</summary>
    public IDisposable Behind()
    {
        _behind++;
        return new Scope(() =>
        {
            _behind--;
            if (_behind == 0)
                _writing.Wait();
        });
    }

    /// <summary>Autosave: each change is written at once, unless several belong together.</summary>
    void Change()
    {
        _isChanged = true;
        if (_holds == 0)
            Write();
    }

    void Write()
    {
        _isChanged = false;
        KeyValuePair<string, object>[] values = [.. _values];
        if (_behind == 0)
        {
            Write(values);
            return;
        }
        _newest = values;
        _writing = _writing.ContinueWith(_ =>
        {
            if (_newest == values)
                Write(values);
        }, TaskScheduler.Default);
    }

    void Write(KeyValuePair<string, object>[] values)
    {
        ReadOnlySpan<byte> bytes = PrefsText.Write(values, _file);
        try
        {
            if (_damaged == Path.GetFileName(_path))        // it could not be renamed when it was read
                _damaged = SafeFile.PutAside(_path);
            SafeFile.Write(_path, bytes, mayRetry: !_isRefused);       // retrying stops the game for a moment, so only the first time
            _isRefused = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!_isRefused)
                Log.Error($"{_path} could not be written: {e.Message}");
            _isChanged = _isRefused = true;
        }
    }
}
