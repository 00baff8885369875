/*
 * Intersects and compares rectangles given by two corners, with a tolerance of 1 in Holds and
 * Meets, so that tiny differences at the edges do not count.
 */
using System.Numerics;

namespace Clankdown.Tools;

/// <summary>A rectangle on the screen.</summary>
readonly record struct ScreenBox(Vector2 Low, Vector2 High)
{
    const float Tolerance = 1;

    public bool IsEmpty => High.X <= Low.X || High.Y <= Low.Y;

    /// <summary>
    /// Without the test for empty, a cut of boxes apart on both axes would have two negative sides
    /// and thus a positive area.
    /// </summary>
    public float Area => IsEmpty ? 0 : (High.X - Low.X) * (High.Y - Low.Y);

    public ScreenBox Cut(ScreenBox by) => new(Vector2.Max(Low, by.Low), Vector2.Min(High, by.High));

    public bool Holds(ScreenBox other) =>
        other.Low.X >= Low.X - Tolerance && other.Low.Y >= Low.Y - Tolerance && other.High.X <= High.X + Tolerance && other.High.Y <= High.Y + Tolerance;

    public bool Meets(ScreenBox other)
    {
        ScreenBox both = Cut(other);
        return both.High.X - both.Low.X > Tolerance && both.High.Y - both.Low.Y > Tolerance;
    }
}
