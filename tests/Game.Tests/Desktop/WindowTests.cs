using System.Diagnostics;

namespace Clankdown.Tests;

/// <summary>Real windows, each in a process of its own: the window's library knows only one, on the first thread.</summary>
public sealed class WindowTests
{
    /// <summary>Somebody is at the mouse and the keyboard.</summary>
    [WindowFact]
    public void What_hands_do_at_the_window_reaches_the_game() =>
        Assert.Equal(string.Join('\n', Visitor.Acts.Select(act => $"{act.Does}: {act.IsHeard}")), Open(nameof(Visitor.VisitWindow)));

    /// <summary>Returns what it prints.</summary>
    static string Open(string window)
    {
        using ScratchFolder folder = new();
        ProcessStartInfo start = new(WindowFactAttribute.Screen,
            ["-a", "-s", $"-screen 0 {Visitor.Monitor}x24", "dotnet", typeof(Visitor).Assembly.Location, window, folder.Place])
        { RedirectStandardOutput = true, RedirectStandardInput = true };
        using Process opened = Process.Start(start)!;
        string told = opened.StandardOutput.ReadToEnd();
        opened.WaitForExit();
        return told.Trim();
    }
}
