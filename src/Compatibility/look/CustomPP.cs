using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Post-processing for cameras outside the fight, with names of its own.</summary>
public sealed class CustomPP : PostProcessing
{
    public float threshhold { get => this.BloomThreshold; set => this.BloomThreshold = value; }
    public float intensity { get => this.BloomIntensity; set => this.BloomIntensity = value; }
    public float fOutGamma { get => this.SceneGamma; set => this.SceneGamma = value; }

    /// <summary>The shape of the bloom, which is the same for all cameras.</summary>
    public float blurSize = 1, fBlurStart = 1, fBlurWidth = 1.19f, DirtTextureAlpha = 1;

    public int blurIterations = 1;
    public bool bUseRadialBlur = true;

    public Vector3 SceneColorize { get; set; } = Vector3.One;
}
