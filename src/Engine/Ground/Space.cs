using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Collision detection, seen from above: heights do not count. There is no physics engine: clips and rules move the robots.</summary>
public static class Space
{
    /// <summary>
    /// Whether a collider of this layer blocks a mover of this radius. Bodies that overlap already may move apart, but not further together.
    /// </summary>
    public static bool Stops(Node mover, Vector3 way, float radius, string layer)
    {
        Vector2 from = Ground(mover.World), step = Ground(way);
        if (step == default)
            return false;

        foreach (Capsule solid in App.State<List<Capsule>>())
            if (solid.Active && solid.Radius > 0 && solid.Node.Layer == layer && !solid.Node.IsIn(mover) && Meets(solid, from, step, radius))
                return true;
        foreach (Fence fence in App.State<List<Fence>>())
            if (fence.Active && fence.Node.Layer == layer && Leaves(fence, from, step, radius))
                return true;
        return false;
    }

    static bool Meets(Capsule solid, Vector2 from, Vector2 step, float radius)
    {
        Vector2 to = Ground(solid.Node.World) - from;
        float share = Math.Clamp(Vector2.Dot(to, step) / step.LengthSquared(), 0, 1);
        float nearest = (to - step * share).Length();
        return nearest < radius + solid.Radius && nearest < to.Length();
    }

    static bool Leaves(Fence fence, Vector2 from, Vector2 step, float radius)
    {
        return IsPast(from.X, from.X + step.X) || IsPast(from.Y, from.Y + step.Y);

        bool IsPast(float start, float end) => fence.Reach - MathF.Abs(end) < radius && MathF.Abs(end) > MathF.Abs(start);
    }

    static Vector2 Ground(Vector3 place) => new(place.X, place.Z);
}

/// <summary>An upright collider, such as a fighter's pushbox, that <see cref="Space.Stops"/> finds; with a radius of 0 it has no effect.</summary>
public sealed class Capsule : Component
{
    public float Radius { get; set; }

    protected internal override void OnCreate() => App.State<List<Capsule>>().Add(this);

    protected internal override void OnDestroy() => App.State<List<Capsule>>().Remove(this);
}

/// <summary>The bounds of the ring: a square round the middle of the scene that fighters cannot leave.</summary>
public sealed class Fence : Component
{
    /// <summary>Half of its side, in metres.</summary>
    public float Reach { get; set; }

    protected internal override void OnCreate() => App.State<List<Fence>>().Add(this);

    protected internal override void OnDestroy() => App.State<List<Fence>>().Remove(this);
}
