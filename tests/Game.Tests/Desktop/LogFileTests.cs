using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class LogFileTests
{
    [Fact]
    public void The_oldest_logs_and_crash_reports_make_room_for_a_new_one()
    {
        using ScratchFolder place = new();
        string[] old = [.. Enumerable.Range(10, 14).Select(day => $"2025-12-{day}_20.00.00{(day % 3 == 0 ? "-crash" : "-77")}.txt")];
        foreach (string name in old)
            File.WriteAllText(Path.Combine(place.Place, name), "");
        new LogFile(place.Place).Dispose();
        string[] kept = [.. Directory.GetFiles(place.Place).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)];
        Assert.Equal(old[^9..], kept[..^1]);
        Assert.EndsWith($"-{Environment.ProcessId}.txt", kept[^1]);
    }

    /// <summary>A crash report quotes the last lines, whether the file has room for them or not.</summary>
    [Fact]
    public void A_mistake_in_every_step_fills_its_log_and_not_the_disk()
    {
        using ScratchFolder place = new();
        using (LogFile log = new(place.Place))
        {
            string line = new('x', 1 << 20);
            for (int i = 0; i < 20; i++)
                log.Write(LogLevel.Info, line);
            log.Write(LogLevel.Debug, "a detail");
            log.Write(LogLevel.Info, "the last one");
            Assert.EndsWith("the last one", log.Last[^1]);
            Assert.DoesNotContain(log.Last, said => said.Contains("a detail"));
        }
        FileInfo file = new(Assert.Single(Directory.GetFiles(place.Place)));
        Assert.InRange(file.Length, 8 << 20, 10 << 20);
        Assert.EndsWith("later lines are missing.", File.ReadLines(file.FullName).Last());
    }
}
