using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Insets an outline: a smaller one inside of it. Sides that shrink to nothing disappear. If the outline is too thin for the whole
/// distance, it is moved in less far, so that the result never crosses itself.
/// </summary>
static class Insets
{
    const float Shortest = 1e-5f;                       // metres

    /// <summary>Moves all sides inwards. The number of corners stays the same; those of a side that has disappeared are in one place.</summary>
    public static List<Vector2> Inset(IReadOnlyList<Vector2> outline, float by)
    {
        by = MathF.Min(by, MathF.Sqrt(MathF.Abs(Polygon.Area(outline))) * 0.12f);
        if (by < Shortest)
            return [.. outline];

        for (int attempt = 0; attempt < 8; attempt++, by *= 0.7f)
            if (Shrink(outline, by) is { } inner)
                return inner;
        return [.. outline];
    }

    static List<Vector2>? Shrink(IReadOnlyList<Vector2> p, float by)
    {
        int n = p.Count;
        var way = new Vector2[n];                       // the direction of each side; 0 for one that has disappeared
        for (int i = 0; i < n; i++)
        {
            Vector2 side = p[(i + 1) % n] - p[i];
            if (side.Length() > Shortest)
                way[i] = Vector2.Normalize(side);
        }
        var inner = new List<Vector2>(new Vector2[n]);
        bool changed;
        do
        {
            if (way.Count(w => w != default) < 3)
                return null;
            for (int i = 0; i < n; i++)
                inner[i] = Corner(p, way, i, by);
            changed = false;
            for (int i = 0; i < n; i++)
                if (way[i] != default && Vector2.Dot(inner[(i + 1) % n] - inner[i], way[i]) <= 0)
                {
                    way[i] = default;
                    changed = true;
                }
        }
        while (changed);
        return CrossesItself(inner, way) ? null : inner;
    }

    /// <summary>Where the nearest sides before and behind a corner meet after both have moved inwards.</summary>
    static Vector2 Corner(IReadOnlyList<Vector2> p, Vector2[] way, int i, float by)
    {
        int n = p.Count, before = (i + n - 1) % n, after = i;
        while (way[before] == default)
            before = (before + n - 1) % n;
        while (way[after] == default)
            after = (after + 1) % n;
        Vector2 a = way[before], b = way[after];
        Vector2 inA = new Vector2(-a.Y, a.X) * by, inB = new Vector2(-b.Y, b.X) * by;
        Vector2 endA = p[(before + 1) % n], startB = p[after];
        float turn = a.X * b.Y - a.Y * b.X;
        if (endA == startB || MathF.Abs(turn) < 0.1f)    // one corner, or nearly one line
        {
            Vector2 inward = inA + inB;
            return (endA + startB) / 2 + inward / MathF.Max(Vector2.Dot(inward, inward) / (2 * by * by), 0.35f);     // sharp tips stay short
        }
        Vector2 gap = startB + inB - endA - inA;
        return endA + inA + a * ((gap.X * b.Y - gap.Y * b.X) / turn);
    }

    static bool CrossesItself(List<Vector2> p, Vector2[] way)
    {
        int n = p.Count;
        static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        for (int i = 0; i < n; i++)
            for (int k = i + 1; k < n; k++)
            {
                if (way[i] == default || way[k] == default)
                    continue;
                Vector2 a = p[i], b = p[(i + 1) % n], c = p[k], d = p[(k + 1) % n];
                if (a != d && b != c && Turn(a, b, c) * Turn(a, b, d) < 0 && Turn(c, d, a) * Turn(c, d, b) < 0)
                    return true;
            }
        return false;
    }
}
