using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A rectangle, given by two opposite corners.</summary>
public readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area Nothing = new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Middle => (Low + High) / 2;

    public Vector2 Size => High - Low;

    /// <summary>Width times height; 0 if it is empty.</summary>
    public float Surface => MathF.Max(0, Size.X) * MathF.Max(0, Size.Y);

    public Area With(Vector2 point) => new(Vector2.Min(Low, point), Vector2.Max(High, point));

    public Area Within(Area other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    public Area Wider(Vector2 room) => new(Low - room, High + room);

    public bool Touches(Area other) => Low.X < other.High.X && other.Low.X < High.X && Low.Y < other.High.Y && other.Low.Y < High.Y;

    public bool Holds(Vector2 point) => Low.X <= point.X && Low.Y <= point.Y && High.X >= point.X && High.Y >= point.Y;

    public bool Holds(Area other) => Holds(other.Low) && Holds(other.High);

    /// <summary>The bounding box on the screen of a box that is given in a node's own units.</summary>
    public static Area Of(Matrix4x4 node, Vector2 center, Vector2 size)
    {
        Area all = Nothing;
        foreach (Vector2 side in (ReadOnlySpan<Vector2>)[new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)])
        {
            Vector3 corner = Vector3.Transform(new Vector3(center + side * size, 0), node);
            all = all.With(new Vector2(corner.X, corner.Y));
        }
        return all;
    }
}
