namespace Clankdown.Tests;

public sealed class QualityTests : EngineTest
{
    [Fact]
    public void A_graphics_card_draws_its_best_until_the_player_wants_it_otherwise()
    {
        QualityLevel.Initialize();
        Assert.Equal(EQualityLevel.EQualityLevel_High, QualityLevel.Now);
        QualityLevel.Choose(EQualityLevel.EQualityLevel_Low);
        Assert.Equal(EQualityLevel.EQualityLevel_Low, QualityLevel.Now);
        QualityLevel.Initialize();
        Assert.Equal(EQualityLevel.EQualityLevel_Low, QualityLevel.Now);
    }
}
