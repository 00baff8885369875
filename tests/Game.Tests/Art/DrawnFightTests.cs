using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class DrawnFightTests
{
    /// <summary>In every tenth fight or so, two robots touch for a moment. Any change of timing makes these other fights.</summary>
    [Fact]
    public void In_most_fights_nobody_jumps_about_or_stands_in_the_rival()
    {
        int fights = Amount.Of(sample: 3, full: 40);
        string[] faults = [.. FightCheck.Run([$"{fights}"])];
        int withFaults = faults.DistinctBy(fault => fault.Split(',')[0]).Count();
        Assert.True(withFaults <= fights / 3, string.Join('\n', faults));
    }
}
