using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Post-processing of a camera's frames: sharpening, and the frozen frame behind the pause menu.
/// Only used in high quality.
/// </summary>
public class PostProcessing : Component
{
    /// <summary>Beyond the right edge of the frame.</summary>
    public const float Nowhere = 2;

    /// <summary>The tint of the frozen frame.</summary>
    public Vector4 PauseScreenTint { get; set; } = new(0.42f, 0.46f, 0.56f, 1);

    /// <summary>Freezes the fight behind a menu.</summary>
    public bool m_bIsPaused;

    /// <summary>Where the frozen part of the frame ends, as a share of its width.</summary>
    public float PauseEnds { get; set; } = Nowhere;

    /// <summary>The post-processing of the fight's camera.</summary>
    internal static PostProcessing? OfFight => GameCamera.InScene?.Node.Get<PostProcessing>();

    protected override void OnCreate() => ResolutionManager.IsLow = true;

    protected override void OnStart() => Enabled = QualityLevel.IsHigh;
}
