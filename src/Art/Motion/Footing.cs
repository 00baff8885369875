namespace Clankdown.Art;

/// <summary>How far forward hips and feet are, in legs.</summary>
public readonly record struct Footing(float Hips, float Left, float Right)
{
    public static Footing Of(Movement movement, float time) => new(movement.Hips(time).Forward, movement.Foot(0, time).Forward, movement.Foot(1, time).Forward);
}
