using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Post-processing of a camera's picture: colour grading, tone mapping, bloom, depth of field, god rays, and the frozen picture of a pause.
/// Only used on machines that can afford it.
/// </summary>
public sealed class PostProcessing : LensEffects
{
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
    public float SceneGamma { get; set; } = 1;
    public float SceneBrightness { get; set; } = 1;
    public float fSharpen { get; set; } = 1.5f;

    /// <summary>Depth of field: what lies behind the focus, from 0 at the lens to 1 at the horizon, is blurred; the larger the aperture, the more.</summary>
    public bool UseDOF { get; set; }

    public float DofFocusDistance { get; set; } = 0.5f;
    public float DofApature { get; set; } = 1;

    public bool UseGodRays { get; set; } = true;

    /// <summary>God rays: how strong the sun's rays are; the place decides.</summary>
    public float GodRaysExposure { get; set; } = 2.2f;

    /// <summary>Exposure and tone mapping: adapts to bright and dark places, towards this middle grey, and compresses everything up to this white.</summary>
    public bool UseEyeAdaptation { get; set; }

    public float EyeAdaptationMiddleGrey { get; set; } = 0.35f;
    public float White { get; set; } = 1;

    /// <summary>Barrel distortion, like a cheap lens.</summary>
    public float BarrelPower { get; set; }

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
        (UseDOF, DofFocusDistance, DofApature) = (fight.UseDOF, fight.DofFocusDistance, fight.DofApature);
        (UseGodRays, GodRaysExposure) = (fight.UseGodRays, fight.GodRaysExposure);
    }

    public void EnableDistortion(float power)
    {
        Material.Global.Switch("BARREL_DISTORTION", true);
        BarrelPower = power;
    }

    public void DisableDistortion() => Material.Global.Switch("BARREL_DISTORTION", false);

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
        if (DisablePostProcessing)
            return;

        Material all = Material.Global;
        all.Switch("WITH_EYE_ADAPTATION", UseEyeAdaptation);
        QualityLevel.m_bUseBloom = false;
        if (!IsGameCam)
            return;

        if (Node.Named(LightOfPlace)?.Get<LightSettingLoader>() is { } light)
            GodRaysExposure = light.CurrentGodRaysExposure;
        SwitchFlare();
        all.Switch("WITH_DOF", UseDOF && QualityLevel.m_bUseDof);
        all.Switch("NO_DOF", !UseDOF || !QualityLevel.m_bUseDof);
        all.Switch("WITH_BLOOM", UseBloom && QualityLevel.m_bUseBloom);
        all.Switch("WITH_GOD_RAYS", UseGodRays && QualityLevel.m_bUseGodRays && GodRaysExposure > 0);
        all.Switch("WITH_OTHER", true);
    }

    protected override void OnStep()
    {
        if (DisablePostProcessing || Globals.m_iQualityLevel < (int)EQualityLevel.EQualityLevel_High)
            Enabled = false;
        else
            base.OnStep();
    }

    protected override void OnLateStep()
    {
        if (BarrelPower is 0 or float.NaN)
            DisableDistortion();
        else
            EnableDistortion(BarrelPower);
    }

    sealed class Data
    {
        public bool IsOff;
        public PostProcessing? OfFight;
    }
}
