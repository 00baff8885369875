using System.Runtime.InteropServices;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop;

/// <summary>Writes a crash report after an unhandled exception, or when a part of the game fails for the first time, and tells the player where it is.</summary>
public sealed class CrashReport : IDisposable
{
    readonly LogFile _log;
    readonly int _seed;

    public CrashReport(LogFile log, int seed)
    {
        (_log, _seed) = (log, seed);
        log.Write(LogLevel.Info, $"Seed {seed}");
        AppDomain.CurrentDomain.UnhandledException += OnLostThread;
    }

    /// <summary>Shows the message to the player.</summary>
    public Action<string> Tell { get; init; } = Alert.Show;

    /// <summary>Whether a part of the game has failed.</summary>
    public bool HasFailure { get; private set; }

    /// <summary>Runs the game; returns 1 if it crashed, or if a part of it failed.</summary>
    public int Guard(Func<int> game)
    {
        try
        {
            int code = game();
            return HasFailure ? 1 : code;
        }
        catch (Exception e)
        {
            Crash(e);
            return 1;
        }
    }

    /// <summary>Reports a part of the game that has failed, while the rest goes on. Only the first failure is reported: the same part will probably fail in every step.</summary>
    public void Fail(string where, Exception error)
    {
        _log.Write(LogLevel.Error, $"{where}{error}");
        if (HasFailure)
            return;

        HasFailure = true;
        (string file, string? mistake) = Write("has a fault", $"{where}{error}");
        if (mistake == null)
            App.Post(() => TellOfReport(Path.GetFileName(file)));
    }

    static void TellOfReport(string file) =>
        DropDownNotification.Tell(Texts.Say($"ui_fault_report|{file}"), isUrgent: true, seconds: 12);

    public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OnLostThread;

    void OnLostThread(object sender, UnhandledExceptionEventArgs lost) => Crash(lost.ExceptionObject);

    void Crash(object what)
    {
        string why = $"Clankdown crashed: {(what as Exception)?.GetBaseException().Message}";
        (string file, string? mistake) = Write("crashed", what);
        Tell(mistake == null ? $"{why}\nThe report is {file}" : $"{why}\nThe crash report could not be written: {mistake}\n{what}");
    }

    (string File, string? Mistake) Write(string happened, object what)
    {
        string file = Path.Combine(_log.Folder, $"{LogFile.Stamp}-crash.txt");
        try
        {
            File.WriteAllText(file, $"""
                Clankdown {Options.Version} {happened}.
                Seed {_seed}, {RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}, {RuntimeInformation.FrameworkDescription}

                {what}

                The last lines of the log:
                {string.Join('\n', _log.Last)}

                """);
            return (file, null);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return (file, e.Message);
        }
    }
}
