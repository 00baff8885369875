using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The bounds of the ring: a closed convex line on the ground that fighters cannot cross from inside.</summary>
public sealed class Fence : Component
{
    /// <summary>Corners in the scene's X and Z, clockwise or anticlockwise.</summary>
    public Vector2[] Corners { get; set; } = [];

    protected internal override void OnCreate() => App.State<List<Fence>>().Add(this);

    protected internal override void OnDestroy() => App.State<List<Fence>>().Remove(this);
}
