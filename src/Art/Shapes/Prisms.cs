using System.Numerics;

namespace Clankdown.Art;

/// <summary>Outlines pulled up along Y: plates, boxes, gears.</summary>
public static class Prisms
{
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
        int count = points.Count;
        bevel = MathF.Min(bevel, height * 0.35f);
        var inner = Insets.Inset(points, bevel);
        float half = height / 2, cut = bevel / height;
        Vector3 Low(Vector2 p) => new(p.X, -half, p.Y);
        Vector3 High(Vector2 p) => new(p.X * taper.X + push.X, half, p.Y * taper.Y + push.Y);
        Vector3 Side(Vector2 p, float t) => Vector3.Lerp(Low(p), High(p), t);

        var normals = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            Vector3 a = Low(points[i]), b = Low(points[(i + 1) % count]), d = High(points[i]), c = High(points[(i + 1) % count]);
            Vector3 along = (b - a).LengthSquared() > (c - d).LengthSquared() ? b - a : c - d;
            normals[i] = Vector3.Normalize(Vector3.Cross(d + c - (a + b), along));
        }
        Vector3 Start(int i) => flat[i] ? normals[i] : normals[(i + count - 1) % count];
        Vector3 End(int i) => flat[i] ? normals[i] : normals[(i + 1) % count];

        for (int i = 0; i < count; i++)
        {
            int j = (i + 1) % count;
            Vector3 a = Side(points[i], cut), b = Side(points[j], cut), c = Side(points[j], 1 - cut), d = Side(points[i], 1 - cut);
            if (flat[i])
                to.Panel(b, a, d, c, normals[i], inset);
            else
                to.Quad(to.Corner(b, End(i), 1), to.Corner(a, Start(i), 1), to.Corner(d, Start(i), 1), to.Corner(c, End(i), 1));
            if (bare)
                continue;
            to.Quad(to.Corner(c, End(i), 1), to.Corner(d, Start(i), 1), to.Corner(High(inner[i]), Vector3.UnitY, 1),
                to.Corner(High(inner[j]), Vector3.UnitY, 1));
            to.Quad(to.Corner(a, Start(i), 1), to.Corner(b, End(i), 1), to.Corner(Low(inner[j]), -Vector3.UnitY, 1),
                to.Corner(Low(inner[i]), -Vector3.UnitY, 1));
        }

        bool plain = to.Detail < Detail.Worn || MathF.Abs(Polygon.Area(inner)) < MeshBuilder.SmallFace * MeshBuilder.SmallFace * 1.5f;
        var core = bare ? points : plain ? inner : Insets.Inset(inner, inset);
        var triangles = Polygon.Triangulate(core);
        foreach (bool top in new[] { true, false })
        {
            Vector3 up = top ? Vector3.UnitY : -Vector3.UnitY;
            ushort[] middle = [.. core.Select(p => to.Corner(top ? High(p) : Low(p), up, plain && to.Detail == Detail.Worn ? 0.5f : 0))];
            if (!plain)
            {
                ushort[] border = [.. inner.Select(p => to.Corner(top ? High(p) : Low(p), up, 1))];
                for (int i = 0; i < count; i++)
                    to.Quad(border[(i + 1) % count], border[i], middle[i], middle[(i + 1) % count]);
            }
            foreach (var (a, b, c) in triangles)
                to.Triangle(middle[a], middle[b], middle[c]);
        }
    }

    /// <summary>Flat sides stay flat, the cuts between them get turning normals.</summary>
    static (List<Vector2> Points, List<bool> Flat) CutCorners(List<Vector2> outline, float corner)
    {
        List<Vector2> points = [];
        List<bool> flat = [];                    // is the side that starts at this point a real one?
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
