using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>How bright things shine beyond their outline. 1 is as usual.</summary>
public readonly record struct Glow()
{
    const float UsualThreshold = 0.25f, UsualIntensity = 0.75f, UsualBlur = 0.17f;

    /// <summary>What is darker does not shine.</summary>
    public float Threshold { get; init; } = 1;

    public float Strength { get; init; } = 1;
    public float Width { get; init; } = 1;
    public float Saturation { get; init; } = 1;

    /// <summary>How often it is blurred once more.</summary>
    public int Rounds { get; init; }

    /// <summary>Draws it outwards from the middle, to this multiple of its place.</summary>
    public float Outwards { get; init; } = 1;

    public static Glow Of(PostProcessing wanted) => new()
    {
        Threshold = wanted.BloomThreshold / UsualThreshold,
        Strength = wanted.UseBloom ? wanted.BloomIntensity / UsualIntensity : 0,
        Width = wanted.BlurSizeLowQuality / UsualBlur,
        Saturation = wanted.BloomSaturation,
    };

    public static Glow Of(CustomPP wanted) => new()
    {
        Threshold = wanted.threshhold / UsualThreshold,
        Strength = wanted.intensity / UsualIntensity,
        Width = wanted.blurSize,
        Rounds = wanted.blurIterations - 1,
        Outwards = wanted.bUseRadialBlur ? wanted.fBlurWidth / wanted.fBlurStart : 1,
    };
}
