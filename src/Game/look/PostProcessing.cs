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

    /// <summary>Whether this belongs to the fight's camera, whose settings apply to all frames.</summary>
    public bool IsGameCam { get; set; }

    /// <summary>The tint of the frozen frame.</summary>
    public Vector4 PauseScreenTint { get; set; } = Vector4.One;

    /// <summary>Freezes the fight behind a menu.</summary>
    public bool m_bIsPaused;

    /// <summary>Where the frozen part of the frame ends, as a share of its width.</summary>
    public float PauseEnds { get; set; } = Nowhere;

    /// <summary>Switches post-processing off for all cameras.</summary>
    public static ref bool DisablePostProcessing => ref App.State<Data>().IsOff;

    /// <summary>The post-processing of the fight's camera.</summary>
    internal static PostProcessing? OfFight => App.State<Data>().OfFight is { Alive: true } picture ? picture : null;

    /// <summary>Gives the camera of a special the same look as the fight's camera.</summary>
    public void CopyValuesFromGameCam()
    {
        if (OfFight is { } fight)
            PauseScreenTint = fight.PauseScreenTint;
    }

    /// <summary>Called when a fight is about to begin.</summary>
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

    protected override void OnStep()
    {
        if (DisablePostProcessing || !QualityLevel.IsHigh)
            Enabled = false;
    }

    sealed class Data
    {
        public bool IsOff;
        public PostProcessing? OfFight;
    }
}
