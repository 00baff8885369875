using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Spatial navigation: which control an arrow key leads to. Of all boxes, the one with the lowest cost.</summary>
static class SpatialNavigation
{
    const float BesideCost = 3, Astray = 2000;

    /// <summary>How far a box lies in this direction. Boxes in the same row or column come first, then those least to the side.</summary>
    public static float Cost(Area from, Area to, Vector2 way)
    {
        (from, to) = (Turned(from, way), Turned(to, way));
        Vector2 apart = to.Middle - from.Middle;
        if (apart.X <= 1)
            return float.MaxValue;
        if (from.Holds(to))
            return 0;                                      // from a card to a button on it
        if (to.Holds(from))
            return to.High.X - from.High.X;                // and back, when no other button lies between

        float gap = to.Low.X - from.High.X;
        float aside = MathF.Max(0, MathF.Max(to.Low.Y - from.High.Y, from.Low.Y - to.High.Y));
        if (gap < -MathF.Min(from.Size.X, to.Size.X) / 2)
            return float.MaxValue;

        return MathF.Max(0, gap) + (aside > 0 ? Astray : 0) + aside * BesideCost + MathF.Abs(apart.Y) * 0.1f;
    }

    /// <summary>The box, turned as if the direction were to the right.</summary>
    static Area Turned(Area box, Vector2 way)
    {
        if (way.X + way.Y < 0)
            box = new(-box.High, -box.Low);
        return way.X != 0 ? box : new(new(box.Low.Y, box.Low.X), new(box.High.Y, box.High.X));
    }
}
