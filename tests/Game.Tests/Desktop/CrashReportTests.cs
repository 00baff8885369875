/*
 * Lets parts of a game fail in different ways and reads the report that CrashReport leaves in the
 * log's folder. Guard runs the game and returns its exit code, Fail tells of a failure that the
 * game outlives, and a thread outside Guard crashes in a process of its own. Each test demands
 * exactly one crash file.
 */
using System.Diagnostics;
using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class CrashReportTests : EngineTest
{
    [Fact]
    public void The_first_part_of_the_game_that_fails_is_reported_and_one_notice_names_the_report()
    {
        using LogFile log = new(Host.Folder);
        using CrashReport report = new(log, seed: 7);
        int code = report.Guard(() =>
        {
            // The second failure may well follow from the first, so only the first one makes a
            // report; both are logged, hence the 2 at the end.
            report.Fail("garage: ", new InvalidOperationException("no wallet"));
            report.Fail("shop: ", new InvalidOperationException("no wallet either"));
            return 0;
        });

        string file = Assert.Single(Directory.GetFiles(Host.Folder, "*-crash.txt"));
        Assert.Contains("garage: System.InvalidOperationException: no wallet", File.ReadAllText(file));
        Assert.Contains("Seed 7", File.ReadAllText(file));
        App.Load("GameMenu");
        Until(() => Node.Named("achievement_notification")?.All<Label>().SingleOrDefault()?.Text.Contains(Path.GetFileName(file)) == true);
        // The code is 1 although the game returned 0, because a part of it had failed.
        Assert.Equal((1, 2), (code, log.Errors.Count));
    }

    [Fact]
    public void A_crash_ends_with_an_error_and_names_a_report_that_says_why()
    {
        List<string> told = [];
        using LogFile log = new(Host.Folder);
        using CrashReport report = new(log, seed: 7) { Tell = told.Add };
        log.Write(LogLevel.Info, "the last that was done");
        Assert.Equal(1, report.Guard(() => throw new InvalidOperationException("no ring")));

        string file = Assert.Single(Directory.GetFiles(Host.Folder, "*-crash.txt"));
        Assert.Contains($"no ring\nThe report is {file}", Assert.Single(told));
        Assert.All((string[])["InvalidOperationException: no ring", "Seed 7", "the last that was done"], text => Assert.Contains(text, File.ReadAllText(file)));
    }

    /// <summary>Nobody can catch it there, and it ends the game.</summary>
    [Fact]
    public void A_crash_beside_the_game_is_reported_too()
    {
        // Starts this test assembly as a program, with the method's name and the folder as its
        // arguments. An exception that no thread catches ends the whole process, which would be
        // the test run itself.
        ProcessStartInfo start = new("dotnet", [typeof(CrashReportTests).Assembly.Location, nameof(LoseThread), Host.Folder]) { RedirectStandardInput = true, RedirectStandardError = true };
        using Process game = Process.Start(start)!;
        // Read to its end before waiting: a child that fills the pipe would otherwise never exit.
        game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Contains("InvalidOperationException: no loudspeaker", File.ReadAllText(Assert.Single(Directory.GetFiles(Host.Folder, "*-crash.txt"))));
    }

    /// <summary>For a process of its own.</summary>
    internal static void LoseThread(string folder)
    {
        using LogFile log = new(folder);
        using CrashReport report = new(log, seed: 7) { Tell = _ => { } };
        Thread beside = new(() => throw new InvalidOperationException("no loudspeaker"));
        beside.Start();
        // Keeps the log and the report open until the other thread has crashed.
        beside.Join();
    }
}
