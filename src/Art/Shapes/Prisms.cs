using System.Numerics;

namespace Clankdown.Art;

/// <summary>Extrusions: outlines pulled up along Y, such as plates, boxes and gears.</summary>
public static class Prisms
{
    /// <summary>Maps points of the outline to the bottom, the top and the sides of the solid.</summary>
    readonly record struct Pull(float Height, Vector2 Taper, Vector2 Push)
    {
        public Vector3 Low(Vector2 p) => new(p.X, -Height / 2, p.Y);
        public Vector3 High(Vector2 p) => new(p.X * Taper.X + Push.X, Height / 2, p.Y * Taper.Y + Push.Y);
        public Vector3 Side(Vector2 p, float share) => Vector3.Lerp(Low(p), High(p), share);
    }

    /// <summary>The top may be scaled (taper) and shifted (push); all edges are bevelled; "corner" cuts the outline's corners.</summary>
    public static void Prism(this MeshBuilder to, IReadOnlyList<Vector2> outline, float height,
        float bevel, float corner, Vector2 taper, Vector2 push, float inset = 0.03f)
    {
        var poly = outline.ToList();
        if (Polygon.Area(poly) < 0)
            poly.Reverse();
        bool bare = to.Detail == Detail.Bare;
        if (bare)
            bevel = corner = 0;
        var (points, flat) = CutCorners(poly, corner);
        bevel = MathF.Min(bevel, height * 0.35f);
        var inner = Insets.Inset(points, bevel);
        Pull pull = new(height, taper, push);
        Sides(to, points, flat, inner, pull, bevel / height, inset);

        bool plain = to.Detail < Detail.Worn || MathF.Abs(Polygon.Area(inner)) < MeshBuilder.SmallFace * MeshBuilder.SmallFace * 1.5f;
        var core = bare ? points : plain ? inner : Insets.Inset(inner, inset);
        var triangles = Polygon.Triangulate(core);
        Cap(to, [.. core.Select(pull.High)], plain ? [] : [.. inner.Select(pull.High)], triangles, Vector3.UnitY);
        Cap(to, [.. core.Select(pull.Low)], plain ? [] : [.. inner.Select(pull.Low)], triangles, -Vector3.UnitY);
    }

    /// <param name="cut">The share of the height that each bevel takes.</param>
    static void Sides(MeshBuilder to, List<Vector2> points, List<bool> flat, List<Vector2> inner, Pull pull, float cut, float inset)
    {
        int count = points.Count;
        Vector3[] normals = [.. points.Select((point, i) => Normal(pull, point, points[(i + 1) % count]))];
        for (int i = 0; i < count; i++)
        {
            int j = (i + 1) % count;
            Vector3 a = pull.Side(points[i], cut), b = pull.Side(points[j], cut);
            Vector3 c = pull.Side(points[j], 1 - cut), d = pull.Side(points[i], 1 - cut);
            Vector3 start = flat[i] ? normals[i] : normals[(i + count - 1) % count], end = flat[i] ? normals[i] : normals[j];
            if (flat[i])
                to.Panel(b, a, d, c, normals[i], inset);
            else
                to.Quad(to.Corner(b, end, 1), to.Corner(a, start, 1), to.Corner(d, start, 1), to.Corner(c, end, 1));
            if (to.Detail == Detail.Bare)
                continue;
            to.Quad(to.Corner(c, end, 1), to.Corner(d, start, 1), to.Corner(pull.High(inner[i]), Vector3.UnitY, 1),
                to.Corner(pull.High(inner[j]), Vector3.UnitY, 1));
            to.Quad(to.Corner(a, start, 1), to.Corner(b, end, 1), to.Corner(pull.Low(inner[j]), -Vector3.UnitY, 1),
                to.Corner(pull.Low(inner[i]), -Vector3.UnitY, 1));
        }
    }

    /// <summary>The normal of the side that starts at a point, from the longer of its two edges, because one may have no length.</summary>
    static Vector3 Normal(Pull pull, Vector2 point, Vector2 next)
    {
        Vector3 a = pull.Low(point), b = pull.Low(next), d = pull.High(point), c = pull.High(next);
        Vector3 along = (b - a).LengthSquared() > (c - d).LengthSquared() ? b - a : c - d;
        return Vector3.Normalize(Vector3.Cross(d + c - (a + b), along));
    }

    /// <param name="border">The outline around the core, where the paint is worn; empty on small faces.</param>
    static void Cap(MeshBuilder to, Vector3[] core, Vector3[] border, IEnumerable<(int, int, int)> triangles, Vector3 up)
    {
        float wear = border is [] && to.Detail == Detail.Worn ? 0.5f : 0;
        ushort[] middle = [.. core.Select(p => to.Corner(p, up, wear))], edge = [.. border.Select(p => to.Corner(p, up, 1))];
        for (int i = 0; i < edge.Length; i++)
            to.Quad(edge[(i + 1) % edge.Length], edge[i], middle[i], middle[(i + 1) % edge.Length]);
        foreach (var (a, b, c) in triangles)
            to.Triangle(middle[a], middle[b], middle[c]);
    }

    /// <summary>Flat sides stay flat, the cuts between them get turning normals.</summary>
    static (List<Vector2> Points, List<bool> Flat) CutCorners(List<Vector2> outline, float corner)
    {
        List<Vector2> points = [];
        List<bool> flat = [];                    // whether the side that starts at this point is a real one, not a cut corner
        for (int i = 0; i < outline.Count; i++)
        {
            Vector2 p = outline[i], before = outline[(i + outline.Count - 1) % outline.Count], after = outline[(i + 1) % outline.Count];
            if (corner <= 0)
            {
                points.Add(p);
                flat.Add(true);
                continue;
            }
            float back = (before - p).Length(), on = (after - p).Length();
            points.Add(p + (before - p) * (MathF.Min(corner, back * 0.35f) / back));
            flat.Add(false);
            points.Add(p + (after - p) * (MathF.Min(corner, on * 0.35f) / on));
            flat.Add(true);
        }
        return (points, flat);
    }

    public static void Box(this MeshBuilder to, Vector3 size, float bevel, Vector2 taper, Vector2 push)
    {
        float x = size.X / 2, z = size.Z / 2;
        bevel = MathF.Min(bevel, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) * 0.3f);
        to.Prism([new(-x, -z), new(x, -z), new(x, z), new(-x, z)], size.Y, bevel, bevel, taper, push);
    }

    public static void Gear(this MeshBuilder to, float radius, float width, int teeth, float hole)
    {
        List<Vector2> outline = [];
        for (int i = 0; i < teeth; i++)
            foreach (var (at, r) in new[] { (-0.30f, 0.84f), (-0.17f, 1f), (0.17f, 1f), (0.30f, 0.84f) })
            {
                float a = (i + at) * MathF.Tau / teeth;
                outline.Add(new Vector2(MathF.Cos(a), MathF.Sin(a)) * radius * r);
            }
        to.Prism(outline, width, width * 0.12f, 0, Vector2.One, Vector2.Zero, radius * 0.06f);
        if (hole > 0)
            to.Lathe([new(0, -width * 0.62f), new(hole, -width * 0.62f), new(hole, width * 0.62f), new(0, width * 0.62f)], 12, width * 0.1f, false);
    }
}
