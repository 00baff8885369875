using System.Numerics;

namespace Clankdown.Game;

/// <summary>A robot's own lamps, and a coloured light from the blows that hit it.</summary>
public sealed class Lamps : Component
{
    public Light_State State { get; private set; } = Light_State.Light_On;

    /// <summary>How long the coloured light stays.</summary>
    public float Seconds { get; private set; }

    AnimationController Robot => field ??= Node.Own<AnimationController>();
    Light? BlowLight => Robot.IsPlayers ? Robot.robotConfiguration.Player_effect_light : Robot.robotConfiguration.Opponent_effect_light;

    public void Switch(Light_State next)
    {
        if (next == State)
            return;

        State = next;
        Robot.robotConfiguration.Pelvis?.Get<ClipPlayer>()?.Play(Robot.robotConfiguration.LightAnimNames[next.ToString()]);
    }

    public void Light(float seconds, Vector4 color)
    {
        BlowLight?.Color = color;
        BlowLight?.Enabled = true;
        Seconds = seconds;
    }

    /// <summary>The robot comes into the ring; it may have left in the middle of a flash.</summary>
    protected override void OnEnable() => PutOut();

    protected override void OnStep()
    {
        if (Seconds <= 0 || !Robot.Fight.IsRunning)
            return;

        Seconds -= Clock.Game.Step;
        if (Seconds <= 0)
            PutOut();
    }

    void PutOut()
    {
        Seconds = 0;
        BlowLight?.Enabled = false;
    }
}
