using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Post-processing for cameras outside the fight, with names of its own.</summary>
public sealed class CustomPP : PostProcessing
{
    public CustomPP() => UseBloom = true;

    public float threshhold { get => BloomThreshold; set => BloomThreshold = value; }
    public float intensity { get => BloomIntensity; set => BloomIntensity = value; }
    public float fOutGamma { get => SceneGamma; set => SceneGamma = value; }

    /// <summary>The shape of the bloom, which is the same for all cameras.</summary>
    public float blurSize = 1, fBlurStart = 1, fBlurWidth = 1.19f, DirtTextureAlpha = 1;

    public int blurIterations = 1;
    public bool bUseRadialBlur = true;

    public new Vector3 SceneColorize { get => base.SceneColorize.AsVector3(); set => base.SceneColorize = new(value, 1); }
}
