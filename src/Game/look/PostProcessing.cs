using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Post-processing of a camera's frames: sharpening, chromatic aberration, and the frozen frame behind the pause menu.
/// Only used in high quality.
/// </summary>
public class PostProcessing : Component
{
    const int Percent = 100;

    /// <summary>Beyond the right edge of the frame.</summary>
    public const float Nowhere = 2;

    /// <summary>Whether this belongs to the fight's camera, whose settings apply to all frames.</summary>
    public bool IsGameCam { get; set; }

    /// <summary>The tint of the frozen frame.</summary>
    public Vector4 PauseScreenTint { get; set; } = Vector4.One;

    /// <summary>Chromatic aberration: how far red and blue are shifted, as a share of the frame.</summary>
    public Vector2 m_vAbbAmt;

    float _distortTime, _distortAmount, _subAmount;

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

    /// <summary>Shakes the colours apart, less and less until the time is over.</summary>
    public void Distort(float amount, float seconds)
    {
        _distortTime = seconds;
        _distortAmount = amount / Percent;
        _subAmount = _distortAmount / seconds;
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
        else if (_distortTime > 0)
            Tremble();
    }

    void Tremble()
    {
        _distortTime -= Clock.Game.Step;
        m_vAbbAmt = _distortTime > 0 ? new Vector2(Stray(97), Stray(61)) : Vector2.Zero;
        _distortAmount -= _subAmount * Clock.Game.Step;
    }

    /// <summary>An irregular movement without random numbers, because drawing must not change the course of a fight.</summary>
    float Stray(float speed) => _distortAmount * MathF.Sin(speed * _distortTime);

    sealed class Data
    {
        public bool IsOff;
        public PostProcessing? OfFight;
    }
}
