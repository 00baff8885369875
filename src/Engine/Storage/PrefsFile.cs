namespace Clankdown.Engine;

/// <summary>Reads and writes the save file behind <see cref="Prefs"/>, "settings.txt" in the host's folder. <see cref="PrefsText"/> is its format.</summary>
sealed class PrefsFile
{
    readonly string _path = SafeFile.Follow(Path.Combine(App.Current.Host.Folder, "settings.txt"));
    readonly MemoryStream _file = new();
    Task _writing = Task.CompletedTask;
    volatile bool _isRefused;               // the last write has failed
    string? _damaged;                       // the present name of the file that could not be read

    public PrefsFile()
    {
        if (SafeFile.Read(_path, PrefsText.IsWhole, out _damaged) is not { } bytes)
            return;

        IsOlder = _damaged != null || !File.Exists(_path);
        foreach (var (key, value) in PrefsText.Read(bytes))
            Values[key] = value;
    }

    /// <summary>The new name of the file, if neither it nor its backup could be read.</summary>
    public string? Lost => IsOlder ? null : _damaged;

    /// <summary>Whether the backup was read instead.</summary>
    public bool IsOlder { get; }

    public SortedDictionary<string, object> Values { get; } = new(StringComparer.Ordinal);

    /// <summary>Whether they have changed since the last write began.</summary>
    public bool IsChanged { get; set; }

    public void Save()
    {
        if (IsChanged && _writing.IsCompleted)
            _writing = WriteBehind([.. Values]);
    }

    public bool CatchUp()
    {
        _writing.Wait();
        if (IsChanged || _isRefused)
            Write([.. Values]);
        IsChanged = false;
        return !_isRefused;
    }

    Task WriteBehind(KeyValuePair<string, object>[] values)
    {
        IsChanged = false;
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
