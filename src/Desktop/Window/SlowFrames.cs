using System.Diagnostics;
using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>A small profiler of frame times: logs each frame that took noticeably long (a stutter), and what the time was spent on.</summary>
sealed class SlowFrames(LogFile log)
{
    const int Longest = 50;         // milliseconds

    long? _shown;
    long _woken, _stepped, _drawn;
    TimeSpan _collected;

    /// <summary>The main loop has woken up, as steps are due.</summary>
    public void Wake() => _woken = Stopwatch.GetTimestamp();

    /// <summary>The game has run them.</summary>
    public void Step() => _stepped = Stopwatch.GetTimestamp();

    /// <summary>The frame has been sent to the graphics card.</summary>
    public void Draw() => _drawn = Stopwatch.GetTimestamp();

    /// <summary>The frame is on the screen, or the last one has stayed there.</summary>
    public void Show(App app)
    {
        long now = Stopwatch.GetTimestamp();
        long drawn = _drawn > _stepped ? _drawn : now;
        TimeSpan collected = GC.GetTotalPauseDuration();
        if (log.IsVerbose && _shown is { } last && Milliseconds(last, now) > Longest && !Raylib.IsWindowMinimized())
            log.Write(LogLevel.Debug, $"Slow frame: {Milliseconds(last, now):0} ms (waiting {Milliseconds(last, _woken):0}, steps {Milliseconds(_woken, _stepped):0},"
                + $" drawing {Milliseconds(_stepped, drawn):0}, showing {Milliseconds(drawn, now):0}; garbage collection {(collected - _collected).TotalMilliseconds:0})"
                + $" in {app.Scene} {MainMenuContoller.Instance?.Page?.Node.Name}");
        (_shown, _collected) = (now, collected);
    }

    static double Milliseconds(long from, long to) => Stopwatch.GetElapsedTime(from, to).TotalMilliseconds;
}
