using System.Numerics;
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
        Node effect = Engine.Content.MakePart(path);
        Assert.True(effect.Own<Particles>().IsPlaying);
        Run(30 * 60);
        Assert.False(effect.Alive);
    }

    /// <summary>The showroom holds its glow; it must not lie in the next ring.</summary>
    [Fact]
    public void Held_effect_ends_at_once_when_it_is_stopped()
    {
        EffectBook book = EffectBook.Of(ContentFolder.Shipped);
        Effect glow = new(book.RecipeOf(book.Find("common_showcase"), "grungy", 1), Spot.In(default), Vector3.UnitX, Spot.In(Vector3.UnitX), lasts: 9, seed: 1);
        glow.Step(0.2f);
        glow.IsHeld = true;
        Assert.False(glow.IsOver);
        glow.Stop();
        Assert.True(glow.IsOver);
    }
}
