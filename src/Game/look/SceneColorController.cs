using System.Numerics;

namespace Clankdown.Game;

/// <summary>Colour grading: blends the colours of the frame towards this camera's settings. Only visible in high quality.</summary>
public sealed class SceneColorController : Component
{
    public float m_fSceneSaturation { get; set; }
    public float m_fSceneGamma { get; set; }
    public Vector4 m_cSceneColor { get; set; }
    public float m_fTransitionSpeed { get; set; } = 1;

    public bool m_bIsSet { get; private set; }

    protected override void OnStart() => m_bIsSet = true;

    protected override void OnLateStep()
    {
        if (Node.Get<Camera>() is { Enabled: false })
            return;

        float share = Math.Clamp(Clock.Game.Step * m_fTransitionSpeed, 0, 1);
        Globals.m_fSceneSaturation = float.Lerp(Globals.m_fSceneSaturation, m_fSceneSaturation, share);
        Globals.m_fSceneGamma = float.Lerp(Globals.m_fSceneGamma, m_fSceneGamma, share);
        Globals.m_cSceneColor = Vector4.Lerp(Globals.m_cSceneColor, m_cSceneColor, share);

        Dictionary<string, Vector4> values = Material.Global.Values;
        values["_SceneSaturation"] = new(Globals.m_fSceneSaturation);
        values["_Gamma"] = new(Globals.m_fSceneGamma);
        values["_SceneColor"] = Globals.m_cSceneColor;
    }
}
