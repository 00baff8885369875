using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Bounding boxes of nodes on the screen.</summary>
static class BoundingBox
{
    /// <summary>The axis-aligned bounding box of a node's box.</summary>
    public static (Vector2 Low, Vector2 High) Of(Matrix4x4 node, Vector2 center, Vector2 size)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (Vector2 side in (ReadOnlySpan<Vector2>)[new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)])
        {
            Vector3 moved = Vector3.Transform(new Vector3(center + side * size, 0), node);
            Vector2 corner = new(moved.X, moved.Y);
            low = Vector2.Min(low, corner);
            high = Vector2.Max(high, corner);
        }
        return (low, high);
    }

    public static bool Holds(Matrix4x4 node, Vector2 center, Vector2 size, Vector2 point)
    {
        Matrix3x2 plane = new(node.M11, node.M12, node.M21, node.M22, node.M41, node.M42);
        if (!Matrix3x2.Invert(plane, out Matrix3x2 back))
            return false;

        Vector2 off = Vector2.Abs(Vector2.Transform(point, back) - center);
        return off.X <= size.X / 2 && off.Y <= size.Y / 2;
    }

    public static bool Holds((Vector2 Low, Vector2 High) box, Vector2 point) =>
        point.X >= box.Low.X && point.Y >= box.Low.Y && point.X <= box.High.X && point.Y <= box.High.Y;

    public static bool Holds((Vector2 Low, Vector2 High) box, (Vector2 Low, Vector2 High) other) => Holds(box, other.Low) && Holds(box, other.High);
}
