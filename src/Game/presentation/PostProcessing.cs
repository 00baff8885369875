using System.Numerics;

namespace Clankdown.Game;

/// <summary>What happens to a camera's picture before it is shown: colours, glow, the sun's rays, and the frozen picture of a pause. Only machines that can afford it do this.</summary>
public sealed class PostProcessing : Component
{
    const string GameCamName = "Game Camera";
    const string LightOfPlace = "LightMapData";
    const string WithLensFlare = "WITH_LENS_FLARE", ChromaticAberration = "USE_CHROMATIC_ABERRATION";
    const int Percent = 100;

    /// <summary>The fight's camera: it decides what all pictures have.</summary>
    public bool IsGameCam { get; set; }

    /// <summary>Laid over the frozen picture.</summary>
    public Vector4 PauseScreenTint { get; set; } = Vector4.One;

    public float BloomIntensity { get; set; } = 0.75f;
    public float BloomSaturation { get; set; } = 1;
    public Vector4 SceneColorize { get; set; } = Vector4.One;
    public float SceneGamma { get; set; } = 1;
    public float SceneBrightness { get; set; } = 1;
    public float SceneSaturation { get; set; } = 1;

    /// <summary>0: bright lamps leave no marks on the lens.</summary>
    public float FlareMultiplier { get; set; } = 2;

    public bool UseGodRays { get; set; } = true;

    /// <summary>How strong the sun's rays are; the place knows.</summary>
    public float GodRaysExposure { get; set; } = 2.2f;

    /// <summary>The fight stands still behind a menu.</summary>
    public bool m_bIsPaused;

    /// <summary>How far red and blue stray from their places, as a share of the picture.</summary>
    public Vector2 m_vAbbAmt;

    float m_fDistortTime, m_fDistortAmt, m_fSubAmt;

    /// <summary>Off for all cameras.</summary>
    public static ref bool DisablePostProcessing => ref App.State<Data>().IsOff;

    public void OnPause() => m_bIsPaused = true;
    public void OnResume() => m_bIsPaused = false;

    /// <summary>Colours tremble apart and come together again.</summary>
    public void Distort(float amount, float seconds)
    {
        (m_fDistortTime, m_fDistortAmt) = (seconds, amount / Percent);
        m_fSubAmt = m_fDistortAmt / seconds;
        Material.Global.Switch(ChromaticAberration, true);
        Material.Global.Switch(WithLensFlare, true);
    }

    /// <summary>A camera of a special takes over the look of the fight.</summary>
    public void CopyValuesFromGameCam()
    {
        if (Node.Named(GameCamName)?.Get<PostProcessing>() is not { } fight)
            return;

        (BloomIntensity, BloomSaturation, PauseScreenTint) = (fight.BloomIntensity, fight.BloomSaturation, fight.PauseScreenTint);
        (UseGodRays, GodRaysExposure) = (fight.UseGodRays, fight.GodRaysExposure);
    }

    protected override void OnCreate()
    {
        if (!DisablePostProcessing)
            ResolutionManager.SetLowResolution();
    }

    protected override void OnStart()
    {
        if (!IsGameCam || DisablePostProcessing)
            return;

        if (Node.Named(LightOfPlace)?.Get<LightSettingLoader>() is { } light)
            GodRaysExposure = light.CurrentGodRaysExposure;
        Material all = Material.Global;
        all.Switch(WithLensFlare, FlareMultiplier > 0);
        all.Switch("WITHOUT_LENS_FLARE", FlareMultiplier <= 0);
        all.Switch("NO_DOF", true);
        all.Switch("WITH_GOD_RAYS", UseGodRays && GodRaysExposure > 0);
        all.Switch("WITH_OTHER", true);
    }

    protected override void OnStep()
    {
        if (DisablePostProcessing || Globals.m_iQualityLevel < (int)EQualityLevel.EQualityLevel_High)
        {
            Enabled = false;
            return;
        }
        if (m_fDistortTime <= 0)
            return;

        m_fDistortTime -= Clock.Game.Step;
        m_vAbbAmt = m_fDistortTime > 0 ? new Vector2(Stray(97), Stray(61)) : Vector2.Zero;
        m_fDistortAmt -= m_fSubAmt * Clock.Game.Step;
        Material.Global.Switch(ChromaticAberration, m_fDistortTime > 0);
    }

    /// <summary>Not by chance: what is seen must not change how a fight goes.</summary>
    float Stray(float speed) => m_fDistortAmt * MathF.Sin(speed * m_fDistortTime);

    sealed class Data
    {
        public bool IsOff;
    }
}
