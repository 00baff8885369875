using System.Numerics;

namespace Clankdown.Game;

/// <summary>What all post-processing has in common: colour grading, dust and chromatic aberration, which a blow can make tremble.</summary>
public abstract class LensEffects : Component
{
    const string WithFlare = "WITH_LENS_FLARE", ChromaticAberration = "USE_CHROMATIC_ABERRATION";
    const int Percent = 100;

    public float SceneSaturation { get; set; } = 1;

    /// <summary>How visible dust on the lens is around bright lamps; 0: not at all.</summary>
    public float FlareMultiplier { get; set; } = 2;

    /// <summary>Chromatic aberration: how far red and blue are shifted, as a share of the picture.</summary>
    public Vector2 m_vAbbAmt;

    float m_fDistortTime, m_fDistortAmt, m_fSubAmt;

    /// <summary>Colours tremble apart and come together again.</summary>
    public void Distort(float amount, float seconds)
    {
        (m_fDistortTime, m_fDistortAmt) = (seconds, amount / Percent);
        m_fSubAmt = m_fDistortAmt / seconds;
        Material.Global.Switch(ChromaticAberration, true);
        Material.Global.Switch(WithFlare, true);
    }

    protected void SwitchFlare()
    {
        Material.Global.Switch(WithFlare, FlareMultiplier > 0);
        Material.Global.Switch("WITHOUT_LENS_FLARE", FlareMultiplier <= 0);
    }

    protected override void OnStep()
    {
        if (Debug.DebugLogEnabled && App.Current.Input.Pressed(Key.C))
            Distort(amount: 5, seconds: 1);
        if (m_fDistortTime <= 0)
            return;

        m_fDistortTime -= Clock.Game.Step;
        m_vAbbAmt = m_fDistortTime > 0 ? new Vector2(Stray(97), Stray(61)) : Vector2.Zero;
        m_fDistortAmt -= m_fSubAmt * Clock.Game.Step;
        Material.Global.Switch(ChromaticAberration, m_fDistortTime > 0);
    }

    /// <summary>A wandering movement without random numbers: what is drawn must not change how a fight goes.</summary>
    float Stray(float speed) => m_fDistortAmt * MathF.Sin(speed * m_fDistortTime);
}
