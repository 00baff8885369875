using System.Numerics;

namespace Clankdown.Game;

/// <content>The robot's own lamps, and a coloured light that blows throw on it.</content>
public sealed partial class AnimationController
{
    public bool m_isPointEffectOn;
    public float m_fPointEffectTime;
    public Light_State LState = Light_State.Light_On;

    Light? EffectLight => IsPlayers ? robotConfiguration?.Player_effect_light : robotConfiguration?.Opponent_effect_light;

    public void SetLightState(Light_State next)
    {
        if (next == LState)
            return;

        LState = next;
        if (robotConfiguration?.LightAnimNames.GetValueOrDefault(next.ToString()) is { } clip)
            myPivot?.Get<ClipPlayer>()?.Play(clip);
    }

    public void ShowPointEffect(float seconds, Vector4 color)
    {
        if (EffectLight is { } light)
            (light.Color, light.Enabled) = (color, true);
        (m_isPointEffectOn, m_fPointEffectTime) = (true, seconds);
    }

    void StepPointEffect()
    {
        if (!m_isPointEffectOn || (m_fPointEffectTime -= Clock.Game.Step) > 0)
            return;

        m_isPointEffectOn = false;
        if (EffectLight is { } light)
            light.Enabled = false;
    }
}
