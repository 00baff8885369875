using System.Numerics;

namespace Clankdown.Game;

/// <summary>Colour grading: blends the colours of the frame towards this camera's settings. Only visible in high quality.</summary>
public sealed class SceneColorController : Component
{
    public float m_fSceneSaturation { get; set; }
    public float m_fSceneGamma { get; set; }
    public Vector4 m_cSceneColor { get; set; }
    public float m_fTransitionSpeed { get; set; } = 1;

    protected override void OnLateStep()
    {
        if (Node.Get<Camera>() is { Enabled: false })
            return;

        float share = Math.Clamp(Clock.Game.Step * m_fTransitionSpeed, 0, 1);
        Blend("_SceneSaturation", new(m_fSceneSaturation));
        Blend("_Gamma", new(m_fSceneGamma));
        Blend("_SceneColor", m_cSceneColor);

        void Blend(string name, Vector4 towards)
        {
            Dictionary<string, Vector4> values = Material.Global.Values;
            values[name] = Vector4.Lerp(values.GetValueOrDefault(name), towards, share);
        }
    }
}
