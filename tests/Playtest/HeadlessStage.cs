using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>No window: as fast as possible, or as fast as asked.</summary>
sealed class HeadlessStage(string folder, double? speed) : IStage
{
    readonly HeadlessHost _host = new() { Folder = folder };

    public double? Speed { private get; set; } = speed;

    public IHost Host => _host;

    public IReadOnlyList<string> Errors => _host.Errors;

    public void Step(App app, Hands hands) => _host.Step(app, hands, Speed);

    public void Resize(int width, int height) => _host.Window = new(width, height);

    public TimeSpan LongestPause() => default;

    public bool Picture(App app, string file) => false;

    public void Dispose() { }
}
