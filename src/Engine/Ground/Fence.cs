using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The arena's bounds: a closed convex line on the ground, the edge of the ring, that nobody inside can leave.</summary>
public sealed class Fence : Component
{
    /// <summary>Corners in the scene's X and Z, clockwise or anticlockwise.</summary>
    public Vector2[] Corners { get; set; } = [];

    protected internal override void OnCreate() => Stage.State<List<Fence>>().Add(this);

    protected internal override void OnDestroy() => Stage.State<List<Fence>>().Remove(this);
}
