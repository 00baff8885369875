using System.Numerics;

namespace Clankdown.Art;

/// <summary>How a fighter looks, apart from its movement. In a fight RobotLooks, beside the renderer, decides it.</summary>
/// <param name="Damage">0 as new, 1 hardly standing.</param>
/// <param name="Lamps">The brightness of its own lamps, eyes included; 1 is as built.</param>
/// <param name="Shell">A shimmer over the whole body: its colour and strength.</param>
/// <param name="Rank">Promotions, from 0 to 1: they polish its edges.</param>
/// <param name="Hue">Shifts the hue of its paint, in radians, to tell two robots of the same kind apart.</param>
/// <param name="IsSecret">Only its outline may be seen.</param>
public readonly record struct Looks(float Damage, float Lamps, Vector4 Shell, float Rank, float Hue, bool IsSecret = false)
{
    /// <summary>The tint of secret robots, almost black.</summary>
    public static readonly Vector4 Night = new(0.004f, 0.006f, 0.01f, 1);

    public static readonly Looks New = new(0, 1, default, 0, 0);
}
