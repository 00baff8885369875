using System.Numerics;

namespace Clankdown.Game;

/// <summary>A simpler post-processing for cameras outside the fight: bloom, radial if wanted, and colour grading.</summary>
public sealed class CustomPP : LensEffects
{
    public float threshhold { get; set; } = 0.25f;
    public float intensity { get; set; } = 0.75f;
    public float blurSize { get; set; } = 1;
    public int blurIterations { get; set; } = 1;

    /// <summary>Draws the bloom radially, from and to these multiples of its place.</summary>
    public bool bUseRadialBlur { get; set; } = true;

    public float fBlurStart { get; set; } = 1;
    public float fBlurWidth { get; set; } = 1.19f;

    public Vector3 SceneColorize { get; set; } = Vector3.One;
    public float fOutGamma { get; set; } = 1;

    /// <summary>The amount of dust on the lens.</summary>
    public float DirtTextureAlpha { get; set; } = 1;

    protected override void OnStart() => SwitchFlare();
}
