using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Post-processing of a camera's picture: colour grading, bloom, god rays, chromatic aberration, and the frozen picture of a pause.
/// Only used on machines that can afford it.
/// </summary>
public class PostProcessing : Component
{
    const int Percent = 100;

    /// <summary>Behind the picture's right edge.</summary>
    public const float Nowhere = 2;

    const string LightOfPlace = "LightMapData";

    /// <summary>That of the fight's camera, which is used for all pictures.</summary>
    public bool IsGameCam { get; set; }

    /// <summary>The tint of the frozen picture.</summary>
    public Vector4 PauseScreenTint { get; set; } = Vector4.One;

    /// <summary>Bloom: from which brightness on things glow beyond their outline, how strongly, how far and how colourfully.</summary>
    public bool UseBloom { get; set; }

    public float BloomThreshold { get; set; } = 0.25f;
    public float BloomIntensity { get; set; } = 0.75f;
    public float BlurSizeLowQuality { get; set; } = 0.17f;
    public float BloomSaturation { get; set; } = 1;

    public Vector4 SceneColorize { get; set; } = Vector4.One;
    public float SceneSaturation { get; set; } = 1;
    public float SceneGamma { get; set; } = 1;
    public float SceneBrightness { get; set; } = 1;
    public float fSharpen { get; set; } = 1.5f;

    public bool UseGodRays { get; set; } = true;

    /// <summary>God rays: how strong the sun's rays are; the place decides.</summary>
    public float GodRaysExposure { get; set; } = 2.2f;

    /// <summary>Chromatic aberration: how far red and blue are shifted, as a share of the picture.</summary>
    public Vector2 m_vAbbAmt;

    float m_fDistortTime, m_fDistortAmt, m_fSubAmt;

    /// <summary>Freezes the fight behind a menu.</summary>
    public bool m_bIsPaused;

    /// <summary>The share of its width from which on a frozen picture stays clear.</summary>
    public float PauseEnds { get; set; } = Nowhere;

    /// <summary>Switches post-processing off for all cameras.</summary>
    public static ref bool DisablePostProcessing => ref App.State<Data>().IsOff;

    /// <summary>The post-processing of the fight's camera.</summary>
    internal static PostProcessing? OfFight => App.State<Data>().OfFight is { Alive: true } picture ? picture : null;

    /// <summary>A camera of a special takes over the look of the fight.</summary>
    public void CopyValuesFromGameCam()
    {
        if (OfFight is not { } fight)
            return;

        (UseBloom, PauseScreenTint) = (fight.UseBloom, fight.PauseScreenTint);
        (BloomThreshold, BloomIntensity, BlurSizeLowQuality, BloomSaturation) =
            (fight.BloomThreshold, fight.BloomIntensity, fight.BlurSizeLowQuality, fight.BloomSaturation);
        (UseGodRays, GodRaysExposure) = (fight.UseGodRays, fight.GodRaysExposure);
    }

    /// <summary>Colours tremble apart and come together again.</summary>
    public void Distort(float amount, float seconds)
    {
        (m_fDistortTime, m_fDistortAmt) = (seconds, amount / Percent);
        m_fSubAmt = m_fDistortAmt / seconds;
    }

    /// <summary>Once a fight is about to begin, the resolution is that of fights.</summary>
    internal static void ChooseResolution()
    {
        if (!DisablePostProcessing)
            ResolutionManager.SetLowResolution();
    }

    protected override void OnCreate()
    {
        if (IsGameCam)
            App.State<Data>().OfFight = this;
        ChooseResolution();
    }

    protected override void OnStart()
    {
        if (IsGameCam && Node.Named(LightOfPlace)?.Get<LightSettingLoader>() is { } light)
            GodRaysExposure = light.CurrentGodRaysExposure;
    }

    protected override void OnStep()
    {
        if (DisablePostProcessing || Globals.m_iQualityLevel < (int)EQualityLevel.EQualityLevel_High)
            Enabled = false;
        else if (m_fDistortTime > 0)
            Tremble();
    }

    void Tremble()
    {
        m_fDistortTime -= Clock.Game.Step;
        m_vAbbAmt = m_fDistortTime > 0 ? new Vector2(Stray(97), Stray(61)) : Vector2.Zero;
        m_fDistortAmt -= m_fSubAmt * Clock.Game.Step;
    }

    /// <summary>A wandering movement without random numbers: what is drawn must not change how a fight goes.</summary>
    float Stray(float speed) => m_fDistortAmt * MathF.Sin(speed * m_fDistortTime);

    sealed class Data
    {
        public bool IsOff;
        public PostProcessing? OfFight;
    }
}
