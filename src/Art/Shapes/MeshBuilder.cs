using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Collects vertices and triangles into one mesh. The shapes themselves are in Prisms, Lathes, Cables and Blobs.
/// Sharp edges get a thin strip whose normals turn from one face to the next: it catches the light like a rounded edge
/// and is marked for paint wear.
/// </summary>
public sealed class MeshBuilder
{
    public const float SmallFace = 0.05f;                // metres; below this a face gets no ring of worn paint

    public readonly List<Vertex> Vertices = [];
    public readonly List<ushort> Indices = [];
    public Surface Surface;
    public Matrix4x4 Transform = Matrix4x4.Identity;    // from the shape to its bone
    public int Bone;
    public bool Mirror;                                 // whether to build the mirror image on the other side
    public Detail Detail = Detail.Worn;
    public float Farthest = 1e6f;                       // metres: the largest distance of a vertex from its bone

    public Mesh ToMesh() => new([.. Vertices], [.. Indices]);

    /// <summary>Makes a mesh of only those parts that hang on the chosen bones.</summary>
    public Mesh ToMesh(Func<int, bool> isMeant)
    {
        int[] places = new int[Vertices.Count];
        int count = 0;
        for (int i = 0; i < places.Length; i++)
            places[i] = isMeant((int)Vertices[i].Bone) ? count++ : -1;
        Vertex[] vertices = new Vertex[count];
        for (int i = 0; i < places.Length; i++)
            if (places[i] >= 0)
                vertices[places[i]] = Vertices[i];
        return new(vertices, [.. Indices.Where(i => places[i] >= 0).Select(i => (ushort)places[i])]);
    }

    /// <summary>Adds a vertex; "edge" says how much of the paint is rubbed off there.</summary>
    public ushort Corner(Vector3 p, Vector3 n, float edge = 0)
    {
        p = Vector3.Transform(p, Transform);
        n = Vector3.Normalize(Vector3.TransformNormal(n, Transform));
        if (Mirror)
        {
            p.X = -p.X;
            n.X = -n.X;
        }
        Vector3 a = Vector3.Abs(n);
        Vector2 uv = new(p.X, p.Y);
        if (a.X > a.Y && a.X > a.Z)
            uv = new(p.Z, p.Y);
        else if (a.Y > a.Z)
            uv = new(p.X, p.Z);
        if (!(p.Length() <= Farthest))                  // also catches NaN
            throw new InvalidOperationException($"a corner is more than {Farthest} m away");
        if (Vertices.Count >= ushort.MaxValue)
            throw new InvalidOperationException("more than 65535 vertices in one mesh");

        Surface m = Surface;
        Vertices.Add(new Vertex
        {
            Pos = p,
            Normal = n,
            Uv = uv + new Vector2(Bone * 0.37f, Bone * 0.61f),
            Bone = Bone,
            R = m.R,
            G = m.G,
            B = m.B,
            Edge = ToByte(edge),
            Rough = ToByte(m.Rough),
            Metal = ToByte(m.Metal),
            Wear = ToByte(m.Wear),
            Ao = 255,
            Pattern = (byte)m.Pattern,
            Glow = ToByte(m.Glow / 8),
            Sway = (byte)m.Sway,
            Coat = ToByte(m.Coat),
        });
        return (ushort)(Vertices.Count - 1);
    }

    public static byte ToByte(float share) => (byte)Math.Clamp(share * 255 + 0.5f, 0, 255);

    /// <summary>Adds a triangle. Its winding follows the normals, so that it is right for mirrored parts, too.</summary>
    public void Triangle(ushort a, ushort b, ushort c)
    {
        Vertex va = Vertices[a], vb = Vertices[b], vc = Vertices[c];
        Vector3 face = Vector3.Cross(vb.Pos - va.Pos, vc.Pos - va.Pos);
        if (face.LengthSquared() < 1e-16f)
            return;

        bool flip = Vector3.Dot(face, va.Normal + vb.Normal + vc.Normal) < 0;
        Indices.Add(a);
        Indices.Add(flip ? c : b);
        Indices.Add(flip ? b : c);
    }

    public void Quad(ushort a, ushort b, ushort c, ushort d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Joins two rows of corners, the lower one first.</summary>
    public void Strip(ushort[] low, ushort[] high)
    {
        for (int s = 0; s + 1 < low.Length; s++)
            Quad(low[s + 1], low[s], high[s], high[s + 1]);
    }

    /// <summary>A flat convex polygon.</summary>
    public void Fan(ReadOnlySpan<Vector3> points, Vector3 normal)
    {
        var at = new ushort[points.Length];
        for (int i = 0; i < at.Length; i++)
            at[i] = Corner(points[i], normal);
        for (int i = 2; i < at.Length; i++)
            Triangle(at[0], at[i - 1], at[i]);
    }

    /// <summary>A flat four-cornered face: worn along its border, clean inside.</summary>
    public void Panel(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 n, float inset)
    {
        float w = MathF.Min((b - a).Length(), (c - d).Length()), h = MathF.Min((d - a).Length(), (c - b).Length());
        if (Detail < Detail.Worn || MathF.Min(w, h) < SmallFace)
        {
            float e = Detail < Detail.Worn ? 0 : 0.5f;
            Quad(Corner(a, n, e), Corner(b, n, e), Corner(c, n, e), Corner(d, n, e));
            return;
        }
        float s = MathF.Min(inset / MathF.Max(w, 1e-4f), 0.4f), t = MathF.Min(inset / MathF.Max(h, 1e-4f), 0.4f);
        Vector3 At(float u, float v) => Vector3.Lerp(Vector3.Lerp(a, b, u), Vector3.Lerp(d, c, u), v);
        ushort a0 = Corner(a, n, 1), b0 = Corner(b, n, 1), c0 = Corner(c, n, 1), d0 = Corner(d, n, 1);
        ushort a1 = Corner(At(s, t), n), b1 = Corner(At(1 - s, t), n), c1 = Corner(At(1 - s, 1 - t), n), d1 = Corner(At(s, 1 - t), n);
        Quad(a0, b0, b1, a1);
        Quad(b0, c0, c1, b1);
        Quad(c0, d0, d1, c1);
        Quad(d0, a0, a1, d1);
        Quad(a1, b1, c1, d1);
    }
}
