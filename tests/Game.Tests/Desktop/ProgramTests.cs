using System.Diagnostics;
using Clankdown.Desktop;
using SkiaSharp;

namespace Clankdown.Tests;

public sealed class ProgramTests
{
    /// <summary>Starts the game, ends it by a signal after its first picture, and answers with its exit code.</summary>
    const string PlayAndEnd = """ "$@" 2>"$0"/said & while kill -0 $! && ! grep -qs "First frame" "$0"/logs/*; do sleep 0.1; done; kill -TERM $!; wait $! """;

    /// <summary>Who has started it by a double click reads no terminal, but the messages of the desktop.</summary>
    [Fact]
    public void Without_a_screen_the_game_tells_the_terminal_and_the_desktop_and_ends_before_it_opens_a_window()
    {
        if (!OperatingSystem.IsLinux())
            return;                                     // elsewhere there always is one

        using ScratchFolder folder = new();
        string told = Path.Combine(folder.Place, "told"), desktop = Path.Combine(folder.Place, "notify-send");
        File.WriteAllText(desktop, $"#!/bin/sh\nprintf '%s\\n' \"$3\" >'{told}'\n");
        File.SetUnixFileMode(desktop, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        ProcessStartInfo start = new("dotnet", [typeof(Options).Assembly.Location, "--data-dir", folder.Place]) { RedirectStandardError = true };
        start.Environment.Remove("DISPLAY");
        start.Environment["PATH"] = folder.Place;
        using Process game = Process.Start(start)!;
        string said = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.NotEqual("", said);
        Assert.Equal(1, game.ExitCode);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(told) && File.ReadAllText(told) == said, TimeSpan.FromMinutes(1)));
    }

    [WindowFact]
    public void What_keeps_the_game_from_beginning_is_told()
    {
        using ScratchFolder folder = new();
        using (Folders.Below(folder.Place).Hold())
            Assert.Contains("already running with the saves in", Refusal(""));
        Assert.Contains("needs a graphics driver with OpenGL", Refusal("-extension GLX"));

        string Refusal(string screen)
        {
            // asks for the game's own exit code: that of the virtual screen is sometimes another, when a game ends at once
            ProcessStartInfo start = new(WindowFactAttribute.Screen, ["-a", "-s", $"-screen 0 640x360x24 {screen}", "sh", "-c", "\"$@\"; echo \"Exit code $?\" >&2", "sh",
                "dotnet", typeof(Options).Assembly.Location, "--data-dir", folder.Place, "--size", "320x180", "--mute"]);
            start.RedirectStandardError = true;
            using Process game = Process.Start(start)!;
            string said = game.StandardError.ReadToEnd();
            game.WaitForExit();
            Assert.Contains("Exit code 1\n", said);
            return said;
        }
    }

    [WindowFact]
    public void A_game_that_is_ended_from_a_terminal_ends_well_and_has_told_its_seed()
    {
        using ScratchFolder folder = new();
        using Process game = Process.Start(WindowFactAttribute.Screen, ["-a", "-s", "-screen 0 640x360x24", "sh", "-c", PlayAndEnd, folder.Place,
            "dotnet", typeof(Options).Assembly.Location, "--data-dir", folder.Place, "--size", "320x180", "--mute", "--seed", "7"]);
        bool hasEnded = game.WaitForExit(TimeSpan.FromMinutes(3));
        if (!hasEnded)
            game.Kill(entireProcessTree: true);
        Assert.True(hasEnded);
        Assert.Equal(0, game.ExitCode);
        Assert.Contains("Seed 7\n", File.ReadAllText(Directory.GetFiles(Path.Combine(folder.Place, "logs")).Single()));
        Assert.DoesNotContain("Seed 7", File.ReadAllText(Path.Combine(folder.Place, "said")));          // the terminal hears of mistakes only
    }

    [WindowFact]
    public void A_fight_from_the_command_line_is_as_asked_and_ends_with_its_picture()
    {
        using ScratchFolder folder = new();
        string picture = Path.Combine(folder.Place, "fight.png");
        using Process game = Process.Start(WindowFactAttribute.Screen, ["-a", "-s", "-screen 0 640x360x24", "dotnet", typeof(Options).Assembly.Location,
            "--data-dir", folder.Place, "--size", "320x180", "--mute", "--verbose", "--quality", "medium", "--fight", "khan", "tyrant", "--arena", "dojo", "--picture", picture, "4"]);
        Assert.True(game.WaitForExit(TimeSpan.FromMinutes(3)));
        Assert.Equal(0, game.ExitCode);
        using SKBitmap seen = SKBitmap.Decode(picture);
        Assert.Equal((320, 180), (seen.Width, seen.Height));
        Assert.True(seen.Pixels.Distinct().Count() > 5000, "Nothing is to be seen.");
        string log = File.ReadAllText(Directory.GetFiles(Path.Combine(folder.Place, "logs")).Single());
        Assert.DoesNotContain("Error:", log);
        Assert.Contains("Scene dojo", log);
        Assert.True(File.Exists(Path.Combine(folder.Place, "trial", "settings.txt")));
    }

    [Fact]
    public void The_warm_up_finds_the_menu_and_comes_through_a_fight()
    {
        using ScratchFolder folder = new();
        List<Exception> failures = [];
        Preloader preloader = new(folder.Place, failures.Add);
        preloader.GoOn();
        Assert.True(preloader.Done.Wait(TimeSpan.FromMinutes(3)));
        Assert.Empty(failures);
    }
}
