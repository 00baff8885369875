using System.Numerics;

namespace Clankdown.Engine;

public sealed class HeadlessHost : IHost
{
    readonly List<string> _errors = [];
    public IReadOnlyList<string> Errors => _errors;
    public List<Uri> Pages { get; } = [];
    public Vector2 Window { get; set; } = new(1280, 720);
    public string Gpu => "none";
    public string Folder { get; init; } = Path.GetTempPath();
    /// <summary>Steps until the condition holds; false when the game's time for it is up.</summary>
    public bool Run(App app, float seconds, Func<bool>? until = null)
    {
        double from = app.Real.Now;
        var watch = System.Diagnostics.Stopwatch.StartNew(); double ahead = 0;
        while (app.Real.Since(from) < seconds)
        {
            if (until?.Invoke() == true) return true;
            if (Web.IsBusy) { if (ahead > watch.Elapsed.TotalSeconds) { Thread.Sleep(1); continue; } ahead += 1 / 60.0; }
            else { watch.Restart(); ahead = 0; }
            app.Step();
        }
        return until == null;
    }
    public bool FullScreen { get; set; }
    public void OpenPage(Uri address) => Pages.Add(address);
    public Task<byte[]> TakePicture(params Camera[] cameras) => Task.FromResult(Array.Empty<byte>());
    public void Log(LogLevel level, string text) { if (level == LogLevel.Error) _errors.Add(text); }
}
