using System.Diagnostics;
using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void Without_a_screen_the_game_says_so_and_ends_before_it_opens_a_window()
    {
        if (!OperatingSystem.IsLinux())
            return;                                     // elsewhere there always is one

        using ScratchFolder folder = new();
        ProcessStartInfo start = new("dotnet", [typeof(Options).Assembly.Location, "--data-dir", folder.Place]) { RedirectStandardError = true };
        start.Environment.Remove("DISPLAY");
        start.Environment["PATH"] = "";                 // else it sends the desktop a message, too
        using Process game = Process.Start(start)!;
        string said = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.NotEqual("", said);
        Assert.Equal(1, game.ExitCode);
    }
}
