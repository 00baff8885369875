using System.Collections.Concurrent;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Runs a game without a window, as fast as the processor allows.</summary>
public sealed class HeadlessHost : IHost
{
    readonly ConcurrentQueue<(LogLevel Level, string Text)> _log = [];

    /// <summary>All lines of the log.</summary>
    public IReadOnlyCollection<(LogLevel Level, string Text)> Lines => _log;

    public IReadOnlyList<string> Errors => [.. _log.Where(l => l.Level == LogLevel.Error).Select(l => l.Text)];

    /// <summary>The pages that the game wanted to show.</summary>
    public List<Uri> Pages { get; } = [];

    public Vector2 Window { get; set; } = new(1280, 720);

    public string Gpu => "none";

    /// <summary>Unless given, a new empty one that vanishes with the process.</summary>
    public string Folder
    {
        get => field ??= ScratchFolder.New();
        init;
    }

    public bool FullScreen { get; set; }

    /// <summary>
    /// Steps until the condition holds; false when the game's time for it is up. Without a condition: for that time.
    /// Runs in real time while the web is asked, so that time-outs mean what they say.
    /// </summary>
    public bool Run(App app, float seconds, Func<bool>? until = null)
    {
        double from = app.Real.Now;
        Pace pace = new();
        while (app.Real.Since(from) < seconds)
        {
            if (until?.Invoke() == true)
                return true;
            if (Web.IsBusy)
                pace.WaitForStep();
            else
                pace.Reset();
            app.Step();
        }
        return until == null || until();
    }

    public void OpenPage(Uri address) => Pages.Add(address);

    public Task<byte[]> TakePicture(params Camera[] cameras) => Task.FromResult<byte[]>([]);

    public void Log(LogLevel level, string text) => _log.Enqueue((level, text));
}
