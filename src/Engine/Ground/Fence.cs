using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A closed convex line on the ground that holds in whoever stands inside.</summary>
public sealed class Fence : Component
{
    /// <summary>Corners in the scene's X and Z, in either direction round.</summary>
    public Vector2[] Corners { get; set; } = [];

    protected internal override void OnCreate() => Stage.State<List<Fence>>().Add(this);

    protected internal override void OnDestroy() => Stage.State<List<Fence>>().Remove(this);
}
