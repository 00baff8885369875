namespace Clankdown.Tests;

public sealed class QualityTests : EngineTest
{
    static readonly Machine Phone = new(Processors: 2, SystemMemory: 1000, GraphicsMemory: 200);

    /// <summary>Two processors and 200 MB change nothing; the window counts as 0.59 million pixels.</summary>
    [Theory]
    [InlineData("adreno (tm) 640", 40000, 2, QualityLevel.m_iShaderHighLOD)]
    [InlineData("adreno (tm) 306", 32000, 2, QualityLevel.m_iShaderHighLOD)]
    [InlineData("adreno (tm) 302", 0, 0, QualityLevel.m_iShaderLowLOD)]
    [InlineData("adreno (tm) 225", 520, 2, QualityLevel.m_iShaderMedLOD)]
    [InlineData("powervr sgx 540", 200, 0, QualityLevel.m_iShaderLowLOD)]
    [InlineData("powervr sgx 544mp", 1000, 2, QualityLevel.m_iShaderMedLOD)]
    [InlineData("powervr rogue g6430", 0, 0, QualityLevel.m_iShaderLowLOD)]
    [InlineData("mali-t760", 200, 0, QualityLevel.m_iShaderLowLOD)]
    [InlineData("nvidia tegra 3", 800, 2, QualityLevel.m_iShaderMedLOD)]
    public void A_phone_is_rated_by_the_number_of_its_graphics(string gpu, int pixelRate, int level, int shaderLevel)
    {
        QualityLevel.Machine = Phone;
        QualityLevel.Initialize();

        int rate = QualityLevel.GetPixelRate(gpu);
        Globals.m_iQualityLevel = QualityLevel.GetQualityLevel(rate);
        QualityLevel.AdjustQualitySettings();

        Assert.Equal((pixelRate, level, shaderLevel), (rate, Globals.m_iQualityLevel, QualityLevel.m_iShaderLODLevel));
        Assert.Equal(gpu == "powervr sgx 540", QualityLevel.m_DisableSoundAndVFX);
    }

    [Theory]
    [InlineData("mali-t760", 1, 3000, 0, 10000)]
    [InlineData("nvidia tegra 3", 4, 2000, 0, 10000)]
    [InlineData("adreno 330", 1, 3000, 512, 0)]
    [InlineData("adreno 220", 8, 3000, 512, 1500)]
    [InlineData("adreno 220", 4, 3000, 64, 250)]
    public void Processors_and_memory_count_too(string gpu, int processors, int memory, int graphicsMemory, int expected)
    {
        QualityLevel.Machine = new Machine(processors, memory, graphicsMemory);
        QualityLevel.Initialize();
        QualityLevel.GetQualityLevel(QualityLevel.GetPixelRate(gpu));
        Assert.Equal(expected, QualityLevel.m_iFillRate);
    }

    [Fact]
    public void A_desktop_draws_its_best_until_the_player_wants_it_otherwise()
    {
        QualityLevel.Rate();
        Assert.Equal(2, Globals.m_iQualityLevel);
        QualityLevel.Choose(EQualityLevel.EQualityLevel_Low);
        Assert.Equal(0, Globals.m_iQualityLevel);
        QualityLevel.Rate();
        Assert.Equal(0, Globals.m_iQualityLevel);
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
