using System.Diagnostics;
using System.Numerics;
using Clankdown.Desktop;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Playtest;

/// <summary>Runs the game in a real window, in real time unless a speed is set.</summary>
sealed class WindowStage : IStage
{
    static readonly TimeSpan TimeOut = TimeSpan.FromSeconds(2);

    static Preloader? _preloader;

    readonly DesktopHost _host;
    TimeSpan _pause;

    public WindowStage((int Width, int Height) size, string folder, double? speed, Action<LogLevel, string>? logged)
    {
        if (DesktopHost.Missing != null)
            throw new Failure($"there is no display: start the command with xvfb-run -a -s \"-screen 0 {size.Width}x{size.Height}x24\"");

        // with the same warm-up as for players, so that the first frames take as long as theirs
        _preloader ??= new(Folders.Below(folder).Cache, e => Console.Error.WriteLine($"Preloading stopped early: {e}"));
        _host = new(size.Width, size.Height, folder) { Shown = _preloader.GoOn, Logged = logged };
        Speed = speed;
    }

    public double? Speed { private get; set; }

    public IHost Host => _host;

    public IReadOnlyList<string> Errors => _host.Errors;

    public void Step(App app, Hands hands)
    {
        long began = Stopwatch.GetTimestamp();
        _host.Step(app, hands, Speed ?? 1);
        TimeSpan pause = Stopwatch.GetElapsedTime(began);
        if (pause > _pause)
            _pause = pause;
    }

    /// <summary>Waits until the window has its new size, so that the next picture has it, too.</summary>
    public void Resize(int width, int height)
    {
        _host.Resize(new(width, height));
        long asked = Stopwatch.GetTimestamp();
        while (_host.Window != new Vector2(width, height) && Stopwatch.GetElapsedTime(asked) < TimeOut)
        {
            Raylib.PollInputEvents();
            Thread.Sleep(1);
        }
    }

    public TimeSpan LongestPause()
    {
        TimeSpan pause = _pause;
        _pause = default;
        return pause;
    }

    public byte[]? Picture(App app) => _host.Picture(app);

    public void Dispose() => _host.Dispose();
}
