using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A point light at its node.</summary>
public sealed class Light : Component
{
    /// <summary>Red, green and blue; the fourth number is the strength.</summary>
    public Vector4 Color { get; set; } = Vector4.One;

    /// <summary>How far it reaches, in metres.</summary>
    public const float Range = 5;
}
