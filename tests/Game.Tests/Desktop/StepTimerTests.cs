using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class StepTimerTests
{
    /// <summary>Else a player whose computer was busy for a second would find the fight a second further.</summary>
    [Fact]
    public void A_stall_slows_the_game_down_and_does_not_make_it_leap()
    {
        StepTimer timer = new();
        Thread.Sleep(300);
        int[] steps = [.. Enumerable.Range(0, 8).Select(_ => timer.Take())];
        Assert.Equal(5, steps[0]);
        Assert.InRange(steps.Sum(), 5, 12);                 // nor does it catch up afterwards
    }
}
