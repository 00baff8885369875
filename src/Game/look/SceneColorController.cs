using System.Numerics;

namespace Clankdown.Game;

/// <summary>Colour grading: blends the colours of the frame towards this camera's settings. Only visible in high quality.</summary>
public sealed class SceneColorController : Component
{
    public float m_fSceneSaturation { get; set; }
    public float m_fSceneGamma { get; set; }
    public Vector4 m_cSceneColor { get; set; }
    public float m_fTransitionSpeed { get; set; } = 1;

    /// <summary>The colours of this frame; null before the first camera with settings.</summary>
    public static ref SceneColors? Now => ref App.State<Data>().Now;

    protected override void OnLateStep()
    {
        if (Node.Get<Camera>() is { Enabled: false })
            return;

        float share = Math.Clamp(Clock.Game.Step * m_fTransitionSpeed, 0, 1);
        SceneColors last = Now.GetValueOrDefault();
        Now = new(
            float.Lerp(last.Saturation, m_fSceneSaturation, share),
            float.Lerp(last.Gamma, m_fSceneGamma, share),
            Vector4.Lerp(last.Tint, m_cSceneColor, share));
    }

    sealed class Data
    {
        public SceneColors? Now;
    }
}

/// <summary>The settings of colour grading.</summary>
public readonly record struct SceneColors(float Saturation, float Gamma, Vector4 Tint);
