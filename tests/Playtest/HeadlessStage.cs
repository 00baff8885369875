using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>Runs the game without a window, as fast as possible unless a speed is set.</summary>
sealed class HeadlessStage(string folder, double? speed, Action<LogLevel, string>? logged) : IStage
{
    readonly HeadlessHost _host = new() { Folder = folder, Logged = logged };

    public double? Speed { private get; set; } = speed;

    public IHost Host => _host;

    public IReadOnlyList<string> Errors => _host.Errors;

    public void Step(App app, Hands hands) => _host.Step(app, hands, Speed);

    public void Resize(int width, int height) => _host.Window = new(width, height);

    public TimeSpan LongestPause() => default;

    public byte[]? Picture(App app) => null;

    public void Dispose() { }
}
