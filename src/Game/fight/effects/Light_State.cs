namespace Clankdown.Game;

/// <summary>What the lights on a robot do.</summary>
public enum Light_State
{
    Light_Glow,
    Light_On,
    Light_Off,
}
