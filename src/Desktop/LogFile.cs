using System.Globalization;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>The log file of one run; only the newest few are kept (log rotation). Its size is limited, as an error may occur in every step. Thread-safe.</summary>
public sealed class LogFile : IDisposable
{
    const int FilesKept = 10;
    const int LinesKept = 60;
    const long MaxBytes = 8 << 20;

    readonly Lock _lock = new();
    readonly StreamWriter _file;
    readonly Queue<string> _last = new(LinesKept);
    readonly List<string> _errors = [];
    bool _isFull;

    public LogFile(string folder)
    {
        Folder = Directory.CreateDirectory(folder).FullName;
        foreach (string old in Directory.GetFiles(folder, "*.txt").OrderDescending(StringComparer.Ordinal).Skip(FilesKept - 1))
            Delete(old);
        _file = new(Path.Combine(folder, $"{Stamp}-{Environment.ProcessId}.txt")) { AutoFlush = true };
        Write(LogLevel.Info, $"Clankdown {Options.Version}, {Environment.OSVersion}");
    }

    public string Folder { get; }

    public static string Stamp => DateTime.Now.ToString("yyyy-MM-dd_HH.mm.ss", CultureInfo.InvariantCulture);

    /// <summary>The newest lines, the oldest first.</summary>
    public IReadOnlyList<string> Last
    {
        get
        {
            lock (_lock)
                return [.. _last];
        }
    }

    public IReadOnlyList<string> Errors
    {
        get
        {
            lock (_lock)
                return [.. _errors];
        }
    }

    /// <summary>Whether debug messages are written, too.</summary>
    public bool IsVerbose { get; init; }

    public void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Debug && !IsVerbose)
            return;

        string line = $"{DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {level}: {text}";
        lock (_lock)
        {
            if (_last.Count == LinesKept)
                _last.Dequeue();
            _last.Enqueue(line);
            if (_isFull)
                return;
            Write(line);
            if (level == LogLevel.Error)
                _errors.Add(text);
        }
        if (level == LogLevel.Error)
            Console.Error.WriteLine(text);
    }

    public void Dispose()
    {
        try
        {
            _file.Dispose();
        }
        catch (IOException)
        {
            // the disk is full: the last lines are lost
        }
    }

    static void Delete(string old)
    {
        try
        {
            File.Delete(old);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // it is open in another program, or belongs to another user: it stays
        }
    }

    void Write(string line)
    {
        try
        {
            _isFull = _file.BaseStream.Position > MaxBytes;
            _file.WriteLine(_isFull ? "This log is full; later lines are missing." : line);
        }
        catch (IOException)
        {
            _isFull = true;     // the disk is full
        }
    }
}
