using System.Diagnostics;
using Clankdown.Engine;
using Clankdown.Game;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>A small profiler of frame times: logs each stutter, a picture that took noticeably long, and what the time was spent on. A new scene's first steps count, too.</summary>
sealed class SlowPictures(LogFile log)
{
    const int Longest = 50;         // milliseconds

    long? _shown;
    long _woken, _stepped, _drawn;
    TimeSpan _collected;

    /// <summary>Steps are due.</summary>
    public void Wake() => _woken = Stopwatch.GetTimestamp();

    /// <summary>The game has run them.</summary>
    public void Step() => _stepped = Stopwatch.GetTimestamp();

    /// <summary>The picture has been sent to the graphics card.</summary>
    public void Draw() => _drawn = Stopwatch.GetTimestamp();

    /// <summary>The player sees it; or still the last one, where nothing moves: then the time was spent on drawing ahead.</summary>
    public void Show(App app)
    {
        long now = Stopwatch.GetTimestamp();
        long drawn = _drawn > _stepped ? _drawn : now;
        TimeSpan collected = GC.GetTotalPauseDuration();
        if (log.IsVerbose && _shown is { } last && Milliseconds(last, now) > Longest && !Raylib.IsWindowMinimized())
            log.Write(LogLevel.Debug, $"Slow picture: {Milliseconds(last, now):0} ms (waiting {Milliseconds(last, _woken):0}, steps {Milliseconds(_woken, _stepped):0},"
                + $" drawing {Milliseconds(_stepped, drawn):0}, showing {Milliseconds(drawn, now):0}; garbage collection {(collected - _collected).TotalMilliseconds:0})"
                + $" in {app.Scene} {MainMenuContoller.Instance?.CurrentScreenName}");
        (_shown, _collected) = (now, collected);
    }

    static double Milliseconds(long from, long to) => Stopwatch.GetElapsedTime(from, to).TotalMilliseconds;
}
