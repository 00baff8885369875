using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// What happens to a camera's picture before it is shown: colours, glow, the sun's rays, and the frozen picture of a pause.
/// Only machines that can afford it do this.
/// </summary>
public sealed class PostProcessing : LensEffects
{
    const string LightOfPlace = "LightMapData";

    /// <summary>The fight's camera: it decides what all pictures have.</summary>
    public bool IsGameCam { get; set; }

    /// <summary>Laid over the frozen picture.</summary>
    public Vector4 PauseScreenTint { get; set; } = Vector4.One;

    /// <summary>Bright things shine beyond their outline: from which brightness on, how strongly, how far and how colourfully.</summary>
    public bool UseBloom { get; set; }

    public float BloomThreshold { get; set; } = 0.25f;
    public float BloomIntensity { get; set; } = 0.75f;
    public float BlurSizeLowQuality { get; set; } = 0.17f;
    public float BloomSaturation { get; set; } = 1;

    public Vector4 SceneColorize { get; set; } = Vector4.One;
    public float SceneGamma { get; set; } = 1;
    public float SceneBrightness { get; set; } = 1;
    public float fSharpen { get; set; } = 1.5f;

    /// <summary>What lies behind the focus, from 0 at the lens to 1 at the horizon, is blurred; the more, the wider the lens is open.</summary>
    public bool UseDOF { get; set; }

    public float DofFocusDistance { get; set; } = 0.5f;
    public float DofApature { get; set; } = 1;

    public bool UseGodRays { get; set; } = true;

    /// <summary>How strong the sun's rays are; the place knows.</summary>
    public float GodRaysExposure { get; set; } = 2.2f;

    /// <summary>The picture gets used to bright and dark places: it comes to rest at the middle grey, and white is as bright as it bears.</summary>
    public bool UseEyeAdaptation { get; set; }

    public float EyeAdaptationMiddleGrey { get; set; } = 0.35f;
    public float White { get; set; } = 1;

    /// <summary>Bends the picture outwards, as a cheap lens does.</summary>
    public float BarrelPower { get; set; }

    /// <summary>The fight stands still behind a menu.</summary>
    public bool m_bIsPaused;

    /// <summary>Switches the effects off for all cameras.</summary>
    public static ref bool DisablePostProcessing => ref App.State<Data>().IsOff;

    /// <summary>The effects of the fight's camera.</summary>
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

    /// <summary>Once a fight is on its way, the picture is drawn as finely as fights are.</summary>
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
