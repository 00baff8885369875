/*
 * Sweeps a ring of corners along a curve and joins each ring to the one before, which gives a tube
 * with open ends. The curve is a Catmull-Rom spline, so it passes through each given point.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>Hoses, ropes and neon tubes.</summary>
public static class Cables
{
    /// <summary>A smooth curve through the given points, ribbed when "ribs" is not 0.</summary>
    public static void Cable(this MeshBuilder to, IReadOnlyList<Vector3> points, float radius, float ribs)
    {
        bool bare = to.Detail == Detail.Bare;
        int sides = bare ? 5 : 7, steps = bare ? 3 : 7, total = (points.Count - 1) * steps;
        Vector3 P(int i) => points[Math.Clamp(i, 0, points.Count - 1)];
        ushort[] last = [];
        Vector3 side = Vector3.Zero;
        for (int k = 0; k <= total; k++)
        {
            // The last step stays in the final span, with t = 1: for 3 points and 7 steps, k = 14
            // gives i = 1.
            int i = Math.Min(k / steps, points.Count - 2);
            float t = k / (float)steps - i;
            Vector3 a = P(i - 1), b = P(i), c = P(i + 1), d = P(i + 2);
            Vector3 bend = 2 * a - 5 * b + 4 * c - d, twist = 3 * b - a - 3 * c + d;
            Vector3 at = 0.5f * (2 * b + (c - a) * t + bend * t * t + twist * t * t * t);
            // The tiny offset keeps a curve that stands still, as between equal points, from
            // normalizing a zero vector to NaN.
            Vector3 way = Vector3.Normalize(0.5f * (c - a + 2 * bend * t + 3 * twist * t * t) + new Vector3(1e-5f, 0, 0));
            if (side == Vector3.Zero)
                side = MathF.Abs(way.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX;
            // Carried over from the last ring and only turned square to the new direction, so that
            // the tube does not twist.
            side = Vector3.Normalize(side - way * Vector3.Dot(side, way));
            Vector3 other = Vector3.Cross(way, side);
            float r = radius * (1 + (k % 2 == 0 ? ribs : -ribs));
            var ring = new ushort[sides + 1];
            for (int s = 0; s <= sides; s++)
            {
                float angle = s * MathF.Tau / sides;
                Vector3 n = side * MathF.Cos(angle) + other * MathF.Sin(angle);
                ring[s] = to.Corner(at + n * r, n, ribs > 0 && k % 2 == 0 ? 0.5f : 0);
            }
            if (k > 0)
                to.Strip(last, ring);
            last = ring;
        }
    }
}
