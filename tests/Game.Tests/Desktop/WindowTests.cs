using System.Diagnostics;

namespace Clankdown.Tests;

/// <summary>Somebody at the mouse and the keyboard of a real window. It is another process: the window's library knows only one, on the first thread.</summary>
public sealed class WindowTests
{
    [WindowFact]
    public void What_hands_do_at_the_window_reaches_the_game()
    {
        using ScratchFolder folder = new();
        ProcessStartInfo start = new(WindowFactAttribute.Screen,
            ["-a", "-s", $"-screen 0 {Visitor.Monitor}x24", "dotnet", typeof(Visitor).Assembly.Location, nameof(Visitor.VisitWindow), folder.Place])
        { RedirectStandardOutput = true, RedirectStandardInput = true };
        using Process visitor = Process.Start(start)!;
        string told = visitor.StandardOutput.ReadToEnd();
        visitor.WaitForExit();
        Assert.Equal(string.Join('\n', Visitor.Acts.Select(act => $"{act.Does}: {act.IsHeard}")), told.Trim());
    }
}
