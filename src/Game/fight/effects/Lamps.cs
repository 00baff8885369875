using System.Numerics;

namespace Clankdown.Game;

/// <summary>A robot's own lamps, and a coloured light from the blows that hit it.</summary>
public sealed class Lamps(AnimationController robot) : Component
{
    double _switched;

    public Light_State State { get; private set; } = Light_State.Light_On;

    /// <summary>How long the robot's lamps have been in this state.</summary>
    public float Age => Clock.Game.Since(_switched);

    /// <summary>How long the coloured light stays.</summary>
    public float Seconds { get; private set; }

    Light BlowLight => Node.Find<Light>("effect_light");

    public void Switch(Light_State next)
    {
        if (next != State)
            (State, _switched) = (next, Clock.Game.Now);
    }

    public void Light(float seconds, Vector4 color)
    {
        BlowLight.Color = color;
        BlowLight.Enabled = true;
        Seconds = seconds;
    }

    /// <summary>The robot comes into the ring; it may have left in the middle of a flash.</summary>
    protected override void OnEnable() => PutOut();

    protected override void OnStep()
    {
        if (Seconds <= 0 || !robot.Fight.IsRunning)
            return;

        Seconds -= Clock.Game.Step;
        if (Seconds <= 0)
            PutOut();
    }

    void PutOut()
    {
        Seconds = 0;
        BlowLight.Enabled = false;
    }
}

/// <summary>What the lights on a robot do.</summary>
public enum Light_State
{
    Light_Glow,
    Light_On,
    Light_Off,
}
