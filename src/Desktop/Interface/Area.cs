using System.Numerics;

namespace Clankdown.Desktop.Interface;

/// <summary>A part of the picture, in pixels, y down.</summary>
readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area Nothing = new(new(float.MaxValue), new(float.MinValue));

    /// <summary>Its pixels.</summary>
    public float Size => MathF.Max(0, High.X - Low.X) * MathF.Max(0, High.Y - Low.Y);

    public Area With(Vector2 point) => new(Vector2.Min(Low, point), Vector2.Max(High, point));

    public Area Wider(float room) => new(Low - new Vector2(room), High + new Vector2(room));

    public Area Within(Area other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    public bool Touches(Area other) => Low.X < other.High.X && other.Low.X < High.X && Low.Y < other.High.Y && other.Low.Y < High.Y;

    public bool Holds(Area other) => Low.X <= other.Low.X && Low.Y <= other.Low.Y && High.X >= other.High.X && High.Y >= other.High.Y;

    public static Area Around(ReadOnlySpan<Corner> corners)
    {
        Area area = Nothing;
        foreach (ref readonly Corner corner in corners)
            area = area.With(new(corner.X, corner.Y));
        return area;
    }
}
