using System.Numerics;

namespace Clankdown.Engine;

public static class Space
{
    /// <summary>Whether something of this layer stops the mover on its way.</summary>
    public static bool Stops(Node mover, Vector3 way, float radius, string layer)
    {
        Vector3 from = mover.World;
        Vector2 a = new(from.X, from.Z), w = new(way.X, way.Z);
        if (w == default) return false;
        foreach (Component c in App.Current.Schedule.All)
            if (c.Active && c.Node != mover && c.Node.Layer == layer && (c is Capsule o ? Meets(o, a, w, radius) : c is Fence f && Leaves(f, a, w, radius))) return true;
        return false;
    }

    static bool Meets(Capsule o, Vector2 a, Vector2 w, float radius)
    {
        Vector2 to = new Vector2(o.Node.World.X, o.Node.World.Z) - a;
        float share = Math.Clamp(Vector2.Dot(to, w) / w.LengthSquared(), 0, 1), near = (to - w * share).Length();
        return near < radius + o.Radius && near < to.Length();
    }

    static bool Leaves(Fence f, Vector2 a, Vector2 w, float radius)
    {
        for (int i = 0; i < f.Corners.Length; i++)
        {
            Vector2 p = f.Corners[i], side = Vector2.Normalize(f.Corners[(i + 1) % f.Corners.Length] - p), inward = new(-side.Y, side.X);
            float end = Vector2.Dot(a + w - p, inward);
            if (end < radius && end < Vector2.Dot(a - p, inward)) return true;
        }
        return false;
    }
}
