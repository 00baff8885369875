using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>The parameters of bloom. 1 is normal.</summary>
public readonly record struct Glow()
{
    const float UsualThreshold = 0.25f, UsualIntensity = 0.75f, UsualBlur = 0.17f;

    /// <summary>The threshold: anything darker does not glow.</summary>
    public float Threshold { get; init; } = 1;

    public float Strength { get; init; } = 1;
    public float Width { get; init; } = 1;
    public float Saturation { get; init; } = 1;

    public static Glow Of(PostProcessing wanted) => new()
    {
        Threshold = wanted.BloomThreshold / UsualThreshold,
        Strength = wanted.UseBloom ? wanted.BloomIntensity / UsualIntensity : 0,
        Width = wanted.BlurSizeLowQuality / UsualBlur,
        Saturation = wanted.BloomSaturation,
    };
}
