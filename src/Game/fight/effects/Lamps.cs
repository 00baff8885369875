using System.Numerics;

namespace Clankdown.Game;

/// <summary>A robot's own lamps, and a coloured light that blows throw on it.</summary>
sealed class Lamps(AnimationController robot)
{
    public Light_State State = Light_State.Light_On;

    /// <summary>The coloured light, and how long it stays.</summary>
    public bool IsLit;
    public float Seconds;

    Light? BlowLight => robot.IsPlayers ? robot.robotConfiguration?.Player_effect_light : robot.robotConfiguration?.Opponent_effect_light;

    public void Switch(Light_State next)
    {
        if (next == State)
            return;

        State = next;
        if (robot.robotConfiguration?.LightAnimNames.GetValueOrDefault(next.ToString()) is { } clip)
            robot.myPivot?.Get<ClipPlayer>()?.Play(clip);
    }

    public void Light(float seconds, Vector4 color)
    {
        if (BlowLight is { } light)
            (light.Color, light.Enabled) = (color, true);
        (IsLit, Seconds) = (true, seconds);
    }

    public void Step()
    {
        if (IsLit && (Seconds -= Clock.Game.Step) <= 0)
            PutOut();
    }

    /// <summary>At the end of its time, or when the robot comes into the ring: it may have left in the middle.</summary>
    public void PutOut()
    {
        IsLit = false;
        BlowLight?.Enabled = false;
    }
}
