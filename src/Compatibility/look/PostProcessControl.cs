using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Switches parts of the picture on and off while the game runs, to find out what costs time.</summary>
public sealed class PostProcessControl : Component
{
    public bool enableBloom, enableDOF, enableGodRays;
    public bool enablePostProcess = true;

    PostProcessing[]? pp;
    SceneColorController[]? scc;
    Node? water;

    public void Initialize()
    {
        pp = [.. App.Current.Top.All<PostProcessing>()];
        scc = [.. App.Current.Top.All<SceneColorController>()];
        if (PostProcessing.OfFight is not { } fight)
            return;

        (enableBloom, enableGodRays) = (fight.UseBloom, fight.UseGodRays);
        SetGodRays(enableGodRays);
        SetBloom(enableBloom);
    }

    public void SetDOF(bool on) => Set("WITH_DOF", on, picture => picture.UseDOF = on);
    public void SetGodRays(bool on) => Set("WITH_GOD_RAYS", on, picture => picture.UseGodRays = on);
    public void SetBloom(bool on) => Set("WITH_BLOOM", on, picture => picture.UseBloom = on);

    public void SetPostProcess(bool on)
    {
        foreach (PostProcessing picture in pp ?? [])
            picture.Enabled = on;
    }

    public void SetSCC(bool on)
    {
        if (scc == null)
            return;

        Material.Global.Switch("WITH_OTHER", on);
        foreach (SceneColorController colors in scc)
            colors.Enabled = on;
    }

    public void SetWater(bool on)
    {
        water ??= Node.Named("Water");
        water?.On = on;
    }

    public void AddSlider(string label, float least, float most) { }

    protected override void OnStart() => Node.Survives = true;
    protected override void OnDisable() => (pp, scc, water) = (null, null, null);

    void Set(string keyword, bool on, Action<PostProcessing> set)
    {
        Material.Global.Switch(keyword, on);
        if (enablePostProcess)
            Array.ForEach(pp ?? [], set);
    }
}

/// <summary>Post-processing for cameras outside the fight, with names of its own.</summary>
public sealed class CustomPP : PostProcessing
{
    public float threshhold { get; set; } = 0.25f;
    public float intensity { get; set; } = 0.75f;
    public float fOutGamma { get; set; } = 1;
    public Vector3 SceneColorize { get; set; } = Vector3.One;

    /// <summary>The shape of the bloom, which is the same for all cameras.</summary>
    public float blurSize = 1, fBlurStart = 1, fBlurWidth = 1.19f, DirtTextureAlpha = 1;
    public int blurIterations = 1;
    public bool bUseRadialBlur = true;
}

/// <summary>Chooses the graphics quality again at the scene's start.</summary>
public sealed class QualityCheck : Component
{
    protected override void OnCreate() => QualityLevel.Initialize();
}
