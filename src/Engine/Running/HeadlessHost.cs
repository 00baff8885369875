using System.Collections.Concurrent;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Runs a game without a window, as fast as the processor allows.</summary>
public sealed class HeadlessHost : IHost, IDisposable
{
    readonly ConcurrentQueue<(LogLevel Level, string Text)> _log = [];
    readonly Pace _pace = new();
    ScratchFolder? _scratch;

    /// <summary>All lines of the log.</summary>
    public IReadOnlyCollection<(LogLevel Level, string Text)> Lines => _log;

    public IReadOnlyList<string> Errors => [.. _log.Where(l => l.Level == LogLevel.Error).Select(l => l.Text)];

    /// <summary>The web pages that the game wanted to open.</summary>
    public List<Uri> Pages { get; } = [];

    public bool HasBrowser { get; set; } = true;

    public Vector2 Window { get; set; } = new(1280, 720);

    public Vector2 Monitor { get; set; } = new(1920, 1080);

    /// <summary>Called with each line of the log, from any thread.</summary>
    public Action<LogLevel, string>? Logged { get; init; }

    public string Gpu => "none";

    public string Locale { get; set; } = "en-US";

    /// <summary>Where saves are kept: by default a new empty folder that is deleted with this host.</summary>
    public string Folder
    {
        get => field ??= (_scratch = new()).Place;
        init;
    }

    public bool FullScreen { get; set; }

    /// <summary>Steps until the condition holds; false on a time-out. Without a condition it steps for that time.</summary>
    public bool Run(App app, float seconds, Func<bool>? until = null)
    {
        double from = app.Real.Now;
        while (app.Real.Since(from) < seconds)
        {
            if (until?.Invoke() == true)
                return true;
            Step(app);
        }
        return until == null || until();
    }

    /// <summary>
    /// One step, at this speed (times real time) or as fast as possible.
    /// Never faster than real time while the game waits for a worker, so that time-outs mean what they say.
    /// </summary>
    public void Step(App app, Hands hands = default, double? speed = null)
    {
        _pace.Wait(app.IsExpecting ? Math.Min(1, speed ?? 1) : speed);
        app.Step(hands);
    }

    public void Resize(Vector2 window) => Window = window;

    public Task<bool> OpenPage(Uri address)
    {
        Pages.Add(address);
        return Task.FromResult(HasBrowser);
    }

    public Task<byte[]> TakePicture() => Task.FromResult<byte[]>([]);

    public void Log(LogLevel level, string text)
    {
        _log.Enqueue((level, text));
        Logged?.Invoke(level, text);
    }

    public void Dispose() => _scratch?.Dispose();
}
