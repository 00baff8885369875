using System.Numerics;

namespace Clankdown.Tools;

/// <summary>An upright box on the screen.</summary>
readonly record struct Box(Vector2 Low, Vector2 High)
{
    const float Tolerance = 1;

    public bool IsEmpty => High.X <= Low.X || High.Y <= Low.Y;

    public float Area => IsEmpty ? 0 : (High.X - Low.X) * (High.Y - Low.Y);

    public Box Cut(Box by) => new(Vector2.Max(Low, by.Low), Vector2.Min(High, by.High));

    public bool Holds(Box other) =>
        other.Low.X >= Low.X - Tolerance && other.Low.Y >= Low.Y - Tolerance && other.High.X <= High.X + Tolerance && other.High.Y <= High.Y + Tolerance;

    public bool Meets(Box other) => Cut(other) is var both && both.High.X - both.Low.X > Tolerance && both.High.Y - both.Low.Y > Tolerance;
}
