namespace Clankdown.Tests;

/// <summary>A test that opens the real window. Without a virtual screen it is skipped, and the run says so.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class WindowFactAttribute : FactAttribute
{
    public const string Screen = "/usr/bin/xvfb-run";

    public WindowFactAttribute() => Skip = File.Exists(Screen) ? null : "Install xvfb: this test opens a window.";
}
