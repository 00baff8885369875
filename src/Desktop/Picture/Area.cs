using System.Numerics;

namespace Clankdown.Desktop.Picture;

/// <summary>A rectangle, given by two opposite corners.</summary>
readonly record struct Area(Vector2 Low, Vector2 High)
{
    public static readonly Area Nothing = new(new(float.MaxValue), new(float.MinValue));

    public Vector2 Middle => (Low + High) / 2;

    /// <summary>Width times height.</summary>
    public float Size => MathF.Max(0, High.X - Low.X) * MathF.Max(0, High.Y - Low.Y);

    public Area With(Vector2 point) => new(Vector2.Min(Low, point), Vector2.Max(High, point));

    public Area With(Area other) => new(Vector2.Min(Low, other.Low), Vector2.Max(High, other.High));

    public Area Within(Area other) => new(Vector2.Max(Low, other.Low), Vector2.Min(High, other.High));

    public Area Wider(Vector2 room) => new(Low - room, High + room);

    public bool Touches(Area other) => Low.X < other.High.X && other.Low.X < High.X && Low.Y < other.High.Y && other.Low.Y < High.Y;

    public bool Holds(Area other) => Low.X <= other.Low.X && Low.Y <= other.Low.Y && High.X >= other.High.X && High.Y >= other.High.Y;
}
