using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Engine;

/// <summary>
/// The file behind <see cref="Prefs"/>, "settings.txt" in the host's folder: a line with the checksum of all others,
/// then a line a value: its kind, its key and itself, with tabs between them.
/// </summary>
sealed class PrefsFile
{
    const string Title = "Clankdown settings 1 ";

    static readonly int HeadLength = Title.Length + SHA256.HashSizeInBytes * 2 + 1;
    static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    readonly string _path = Path.Combine(App.Current.Host.Folder, "settings.txt");
    readonly SortedDictionary<string, object> _values = new(StringComparer.Ordinal);
    readonly MemoryStream _file = new();
    Task _behind = Task.CompletedTask;      // what a worker writes, one after the other
    int _holds;
    int _busy;                              // who cannot wait for the disk
    bool _isChanged;
    bool _isRefused;                        // by the disk

    public PrefsFile()
    {
        bool isNew = !SafeFile.Exists(_path);
        if (SafeFile.Read(_path, IsWhole) is not { } bytes)
        {
            IsLost = !isNew;
            return;
        }
        IsOlder = !File.Exists(_path);
        foreach (string line in Utf8.GetString(bytes).Split('\n').Skip(1))
            if (line.Split('\t') is [var kind, var key, var value])
                _values[Unescape(key)] = Parse(kind, value);
    }

    /// <summary>There was one, but neither it nor the one before could be read.</summary>
    public bool IsLost { get; }

    /// <summary>The one before was read in its place.</summary>
    public bool IsOlder { get; }

    public T Get<T>(string key, T fallback) => _values.GetValueOrDefault(key) is T value ? value : fallback;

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

    public void DeleteAll()
    {
        _values.Clear();
        Change();
    }

    /// <summary>Writes what the disk has refused before; false while it still does.</summary>
    public bool CatchUp()
    {
        if (_isChanged && _holds == 0)
            Write();
        return !_isChanged;
    }

    /// <summary>Until it is disposed, changes wait to be written as one.</summary>
    public IDisposable Hold()
    {
        _holds++;
        return new Scope(() =>
        {
            if (--_holds == 0 && _isChanged)
                Write();
        });
    }

    /// <summary>Until it is disposed, a worker writes.</summary>
    public IDisposable Behind()
    {
        _busy++;
        return new Scope(() =>
        {
            if (--_busy == 0)
                _behind.Wait();
        });
    }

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
        if (_busy > 0)
            _behind = _behind.ContinueWith(_ => Write(values), TaskScheduler.Default);
        else
            Write(values);
    }

    void Write(KeyValuePair<string, object>[] values)
    {
        _file.SetLength(HeadLength);
        _file.Position = HeadLength;
        using (StreamWriter lines = new(_file, Utf8, leaveOpen: true))
            foreach (var (key, value) in values)
            {
                lines.Write(Kind(value));
                lines.Write('\t');
                lines.Write(Escape(key));
                lines.Write('\t');
                lines.Write(Text(value));
                lines.Write('\n');
            }
        Span<byte> bytes = _file.GetBuffer().AsSpan(0, (int)_file.Length);
        Utf8.GetBytes(Head(bytes[HeadLength..]), bytes);
        try
        {
            SafeFile.Write(_path, bytes);
            _isRefused = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!_isRefused)
                Log.Error($"{_path} could not be written: {e.Message}");
            _isChanged = _isRefused = true;
        }
    }

    static bool IsWhole(byte[] bytes) =>
        bytes.Length >= HeadLength && Utf8.GetString(bytes, 0, HeadLength) == Head(bytes.AsSpan(HeadLength));

    static string Head(ReadOnlySpan<byte> lines) => $"{Title}{Convert.ToHexString(SHA256.HashData(lines))}\n";

    static string Kind(object value) => value switch { int => "int", long => "long", float => "float", _ => "text" };

    static string Text(object value) => value is string text ? Escape(text) : ((IFormattable)value).ToString(null, CultureInfo.InvariantCulture);

    static object Parse(string kind, string value) => kind switch
    {
        "int" => int.Parse(value, CultureInfo.InvariantCulture),
        "long" => long.Parse(value, CultureInfo.InvariantCulture),
        "float" => float.Parse(value, CultureInfo.InvariantCulture),
        _ => Unescape(value),
    };

    static string Escape(string text) => text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        StringBuilder plain = new(text.Length);
        for (int i = 0; i < text.Length; i++)
            plain.Append(text[i] != '\\' ? text[i] : text[++i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var c => c });
        return plain.ToString();
    }

    sealed class Scope(Action end) : IDisposable
    {
        Action? _end = end;

        public void Dispose()
        {
            Action? end = _end;
            _end = null;
            end?.Invoke();
        }
    }
}
