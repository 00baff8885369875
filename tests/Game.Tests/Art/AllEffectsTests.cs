using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class AllEffectsTests
{
    [Fact]
    public void Effects_end_and_can_be_drawn_whole() => Assert.NoMistakes(EffectCheck.Run([]));
}
