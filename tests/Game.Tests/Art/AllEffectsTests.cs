using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class AllEffectsTests
{
    [Fact]
    public void Effects_end_cost_little_and_hide_nothing_for_long() => Assert.NoMistakes(EffectCheck.Run([]));
}
