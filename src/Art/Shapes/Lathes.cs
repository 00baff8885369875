/*
 * Turns a profile, a line of (radius, height) points, into a solid around the Y axis. Lathe puts
 * the profile in upward order, makes rings with a position and a normal from it, and has Round or
 * Facets join neighbouring rings with strips. Cylinder and Capsule only make profiles and pass
 * them on. The order of the points matters throughout, because Outward tells outside from inside
 * by the direction of travel.
 */
using System.Numerics;

namespace Clankdown.Art;

/// <summary>Lathes: profiles rotated around Y, such as cylinders, capsules and bells.</summary>
public static class Lathes
{
    /// <summary>One circle of the shape.</summary>
    /// <param name="Joined">Whether a surface connects it to the next ring.</param>
    readonly record struct Ring(Vector2 At, Vector2 Normal, float Edge, bool Joined);

    /// <summary>A profile (radius, height). Its sharp corners are bevelled unless "smooth"; up to eight sides stay flat.</summary>
    public static void Lathe(this MeshBuilder to, IReadOnlyList<Vector2> profile, int sides, float bevel, bool smooth, Vector2? squash = null)
    {
        var points = profile.ToList();
        // Outward needs a profile that runs upwards. One whose ends are equally high stays as
        // given: if it runs away from the axis, it faces down.
        if (points[0].Y > points[^1].Y)
            points.Reverse();
        bool bare = to.Detail == Detail.Bare;
        if (bare)
        {
            sides = Math.Max(6, sides / 2);
            bevel = 0;
        }
        List<Ring> rings = smooth ? SmoothRings(points) : BevelledRings(points, bevel, to.Detail);
        Vector2 q = squash ?? Vector2.One;
        if (sides <= 8 && !smooth && !bare)
            Facets(to, rings, sides, q);
        else
            Round(to, rings, sides, q);
    }

    public static void Cylinder(this MeshBuilder to, float bottom, float top, float height, int sides, float bevel, Vector2? squash = null) =>
        to.Lathe([new(0, -height / 2), new(bottom, -height / 2), new(top, height / 2), new(0, height / 2)], sides, bevel, false, squash);

    /// <summary>A rounded bar of the given total length; a ball when that is 0.</summary>
    public static void Capsule(this MeshBuilder to, float radius, float height, int sides, Vector2? squash = null)
    {
        const int Steps = 5;
        List<Vector2> points = [];
        float half = MathF.Max(height / 2 - radius, 0);
        for (int i = 0; i <= Steps; i++)
        {
            float a = i * MathF.PI / (Steps * 2);
            points.Add(new(MathF.Sin(a) * radius, -half - MathF.Cos(a) * radius));
        }
        for (int i = Steps; i >= 0; i--)
        {
            float a = i * MathF.PI / (Steps * 2);
            points.Add(new(MathF.Sin(a) * radius, half + MathF.Cos(a) * radius));
        }
        // Otherwise the widest ring would be there twice, and Outward would normalize a zero
        // vector to NaN. Heights below twice the radius end here, too, as half is then 0.
        if (half == 0)
            points.RemoveAt(Steps + 1);      // both halves meet in one ring
        to.Lathe(points, sides, 0, true, squash);
    }

    static Vector2 Outward(Vector2 a, Vector2 b)
    {
        Vector2 d = Vector2.Normalize(b - a);
        return new Vector2(d.Y, -d.X);
    }

    static List<Ring> SmoothRings(List<Vector2> p)
    {
        List<Ring> rings = [];
        for (int i = 0; i < p.Count; i++)
        {
            Vector2 n = i == 0 ? Outward(p[0], p[1])
                : i == p.Count - 1 ? Outward(p[^2], p[^1])
                : Vector2.Normalize(Outward(p[i - 1], p[i]) + Outward(p[i], p[i + 1]));
            // On the axis all corners of a ring are in one place, so they share one normal,
            // straight down or up.
            if (p[i].X < 1e-4f)
                n = new Vector2(0, i == 0 ? -1 : 1);
            rings.Add(new(p[i], n, 0, i < p.Count - 1));
        }
        return rings;
    }

    /// <summary>
    /// Each segment gets rings of its own with its own flat normal. The bevel is the strip from the
    /// last ring of one segment to the first of the next, across which the normal turns.
    /// </summary>
    static List<Ring> BevelledRings(List<Vector2> p, float bevel, Detail detail)
    {
        List<Ring> rings = [];
        for (int i = 0; i + 1 < p.Count; i++)
        {
            Vector2 a = p[i], b = p[i + 1], d = b - a, n = Outward(a, b);
            float length = d.Length();
            if (length < 1e-5f)
                continue;
            bool first = i == 0, last = i + 2 == p.Count, hasRoom = length > MeshBuilder.SmallFace;
            float worn = hasRoom || detail == Detail.Worn ? 1 : 0;      // a narrow face has no inner rings, so it would look worn all over
            // Shares of the length: for an inner segment of length 0.5 with bevel 0.01, cut is
            // 0.02 and wear 0.05, so its rings are at 0.02, 0.07, 0.93 and 0.98. The profile's two
            // ends are not cut.
            float cut = MathF.Min(bevel, length * 0.3f) / length, cutA = first ? 0 : cut, cutB = last ? 0 : cut;
            float wear = MathF.Min(0.3f, 0.025f / length);
            rings.Add(new(a + d * cutA, n, first ? 0 : worn, true));
            if (hasRoom)
            {
                rings.Add(new(a + d * (cutA + wear), n, 0, true));
                rings.Add(new(b - d * (cutB + wear), n, 0, true));
            }
            rings.Add(new(b - d * cutB, n, last ? 0 : worn, !last));
        }
        return rings;
    }

    static void Round(MeshBuilder to, List<Ring> rings, int sides, Vector2 q)
    {
        ushort[] below = [];
        for (int r = 0; r < rings.Count; r++)
        {
            var (at, normal, edge, _) = rings[r];
            var ring = new ushort[sides + 1];
            for (int s = 0; s <= sides; s++)
            {
                float a = s * MathF.Tau / sides, x = MathF.Cos(a), z = MathF.Sin(a);
                // Dividing the normal by the squash keeps it at right angles to an oval: half as
                // wide in X means twice the X part.
                Vector3 point = new(x * at.X * q.X, at.Y, z * at.X * q.Y), n = new(x * normal.X / q.X, normal.Y, z * normal.X / q.Y);
                ring[s] = to.Corner(point, n, edge);
            }
            if (r > 0 && rings[r - 1].Joined)
                to.Strip(below, ring);
            below = ring;
        }
    }

    /// <summary>
    /// Sides share no corners: each has its own three per ring, all with that side's normal, so
    /// that the light breaks at the edges.
    /// </summary>
    static void Facets(MeshBuilder to, List<Ring> rings, int sides, Vector2 q)
    {
        float inner = MathF.Cos(MathF.PI / sides);      // the middle of a flat side is nearer to the axis than its corners
        for (int s = 0; s < sides; s++)
        {
            // With 4 sides the middles are at 90, 180, 270 and 360 degrees, so a box is in line
            // with the axes, its sides 0.707 of the radius from Y.
            float middle = (s + 1f) * MathF.Tau / sides, step = MathF.PI / sides;
            ushort[] below = [];
            for (int r = 0; r < rings.Count; r++)
            {
                var (at, normal, edge, _) = rings[r];
                var n = new Vector3(MathF.Cos(middle) * normal.X, normal.Y, MathF.Sin(middle) * normal.X);
                Vector3 At(float a, float radius) => new(MathF.Cos(a) * radius * q.X, at.Y, MathF.Sin(a) * radius * q.Y);
                ushort[] ring =
                [
                    to.Corner(At(middle - step, at.X), n, MathF.Max(edge, 0.75f)),
                    to.Corner(At(middle, at.X * inner), n, edge),
                    to.Corner(At(middle + step, at.X), n, MathF.Max(edge, 0.75f)),
                ];
                if (r > 0 && rings[r - 1].Joined)
                    to.Strip(below, ring);
                below = ring;
            }
        }
    }
}
