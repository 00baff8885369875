using Clankdown.Art;

namespace Clankdown.Tests;

/// <summary>Effects as the rules use them.</summary>
public sealed class EffectTemplateTests : EngineTest
{
    public EffectTemplateTests() => ArtContent.Register();

    [Theory]
    [InlineData("effects/impacts/heavyattack_gold_2")]
    [InlineData("effects/impacts/falleffect1_bronze_0")]
    [InlineData("effects/impacts/Vantrix_jetpack_fire")]
    [InlineData("effects/buff/thug_ways_heal")]
    public void An_effect_plays_at_once_and_ends_itself(string path)
    {
        Node effect = Engine.Content.Make(path)!;
        Assert.True(effect.Get<Particles>()!.IsPlaying);
        Run(30 * 60);
        Assert.False(effect.Alive);
    }
}
