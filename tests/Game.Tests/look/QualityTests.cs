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

    [Fact]
    public void The_fight_is_drawn_in_whole_pixels_of_a_share_of_the_window()
    {
        Host.Window = new(1366, 768);
        Assert.Equal((1092, 614), (ResolutionManager.LowResolutionWidth, ResolutionManager.LowResolutionHeight));
        ResolutionManager.SetScaleFactor(1, 0.5f);
        Assert.Equal(0.8f, ResolutionManager.xScaleFactor);
        ResolutionManager.SetScaleFactor(0.5f, 0.5f);
        Host.Window = new(1920, 1080);
        Assert.Equal((960, 540), (ResolutionManager.LowResolutionWidth, ResolutionManager.LowResolutionHeight));
    }
}
