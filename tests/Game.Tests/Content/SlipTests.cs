using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Somebody mistypes one character or line, anywhere in the content, and starts the game.</summary>
public sealed class SlipTests
{
    const float MostUntold = 0.02f;         // the share that nobody is told of

    [Fact]
    public void One_slip_never_stops_the_game_and_is_told()
    {
        int count = Amount.Of(sample: 12, full: 400);
        SlipCommand.Report report = SlipCommand.Try(count);
        Assert.Empty(report.Stopping);
        Assert.True(report.Untold.Count <= Math.Max(1, count * MostUntold), string.Join('\n', report.Untold));
    }
}
