using System.Runtime.InteropServices;
using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>When the game crashes, keeps all that is needed to find out why, and tells the player where.</summary>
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

    /// <summary>Runs the game; 1 if it crashed.</summary>
    public int Guard(Func<int> game)
    {
        try
        {
            return game();
        }
        catch (Exception e)
        {
            Write(e);
            return 1;
        }
    }

    public void Dispose() => AppDomain.CurrentDomain.UnhandledException -= OnLostThread;

    void OnLostThread(object sender, UnhandledExceptionEventArgs lost) => Write(lost.ExceptionObject);

    void Write(object what)
    {
        string why = $"Clankdown crashed: {(what as Exception)?.GetBaseException().Message}";
        string file = Path.Combine(_log.Folder, $"{LogFile.Stamp}-crash.txt");
        try
        {
            File.WriteAllText(file, $"""
                Clankdown {Options.Version} crashed.
                Seed {_seed}, {RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}, {RuntimeInformation.FrameworkDescription}

                {what}

                The last lines of the log:
                {string.Join('\n', _log.Last)}

                """);
            Alert.Show($"{why}\nThe report is {file}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Alert.Show($"{why}\nThe crash report could not be written: {e.Message}\n{what}");
        }
    }
}
