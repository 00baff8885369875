using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A closed convex line on the ground that holds in whoever stands inside.</summary>
public sealed class Fence : Component
{
    public Vector2[] Corners { get; set; } = [];     // counter-clockwise
}
