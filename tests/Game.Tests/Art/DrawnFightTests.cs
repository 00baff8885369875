using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class DrawnFightTests
{
    [Fact]
    public void In_real_fights_nobody_jumps_about_or_stands_in_the_rival() => Assert.NoMistakes(FightCheck.Run([$"{Amount.Of(sample: 3, full: 40)}"]));
}
