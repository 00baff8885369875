namespace Clankdown.Art;

/// <summary>Easing: how a movement arrives at a key.</summary>
public enum Arrival
{
    Smooth,
    Hit,        // faster and faster
    Out,        // at once, then soft
    Linear,
    Cut,        // jumps there
}
