using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Somebody mistypes one character or line, anywhere in the content, and starts the game.</summary>
public sealed class SlipTests
{
    const float MostUntold = 0.03f;         // measured: 1 in 100; the places drawn change with each edit of the content

    [Fact]
    public void One_slip_never_stops_the_game_and_is_told()
    {
        int count = Amount.Of(sample: 12, full: 150);
        SlipCommand.Report report = SlipCommand.Try(count);
        Assert.Empty(report.Stopping);
        Assert.True(report.Untold.Count <= Math.Max(1, count * MostUntold), string.Join('\n', report.Untold));
    }

    /// <summary>Without any of these lines there was no menu or fight, or the log named no place.</summary>
    [Theory]
    [InlineData("scenes/dojo.xml", "<include scene=\"parts/arena\"/>")]
    [InlineData("scenes/parts/arena.xml", "<InitGame/>")]
    [InlineData("scenes/GameMenu.xml", "<MainMenuContoller/>")]
    [InlineData("scenes/GameMenu.xml", "<node name=\"MenuController\">")]
    [InlineData("aliases.txt", "data/data/ = data/")]
    [InlineData("aliases.txt", "Prefabs/ = screens/parts/")]
    [InlineData("aliases.txt", "robots_ab/{robot}/animation/{list}/{clip} = clips/common")]
    public void A_fight_begins_without_a_line_and_its_file_is_named(string file, string lost)
    {
        string text = ContentFolder.Shipped.Text(file)!;
        string line = text.Split('\n').Last(line => line.Contains(lost));
        SlipTrial.Prepare();
        SlipTrial trial = SlipTrial.Run(new Slip(file, 1, line, "", text.Replace(line + "\n", "")), told => told.Contains($"content/{file}:"));
        Assert.Null(trial.Stopped);
        Assert.Contains(trial.Told, told => told.StartsWith($"content/{file}:", StringComparison.Ordinal));
    }
}
