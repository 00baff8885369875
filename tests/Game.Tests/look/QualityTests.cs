/*
 * Checks that the first initialization picks High when the player has chosen nothing, and that a
 * second one keeps a chosen Low.
 */
namespace Clankdown.Tests;

public sealed class QualityTests : EngineTest
{
    [Fact]
    public void A_graphics_card_draws_its_best_until_the_player_wants_it_otherwise()
    {
        QualityLevel.Initialize();
        Assert.Equal(Quality.High, QualityLevel.Now);
        QualityLevel.Choose(Quality.Low);
        Assert.Equal(Quality.Low, QualityLevel.Now);
        QualityLevel.Initialize();
        Assert.Equal(Quality.Low, QualityLevel.Now);
    }
}
