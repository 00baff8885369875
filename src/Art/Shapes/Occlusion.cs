using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Clankdown.Art;

/// <summary>Ambient occlusion: darkens vertices that other parts hide from the light. Baked once, when a robot is read.</summary>
public sealed class Occlusion
{
    const int Rays = 40;
    const float Darkest = 0.12f;
    static readonly EightWays[] Directions = [.. Enumerable.Range(0, Rays).Select(OnSphere).Chunk(8).Select(EightWays.Of)];

    /// <summary>Eight rays at a time, in SIMD registers.</summary>
    readonly record struct EightWays(Vector256<float> X, Vector256<float> Y, Vector256<float> Z)
    {
        public static EightWays Of(Vector3[] ways) =>
            new(Vector256.Create([.. ways.Select(w => w.X)]), Vector256.Create([.. ways.Select(w => w.Y)]), Vector256.Create([.. ways.Select(w => w.Z)]));

        public Vector256<float> Dot(Vector3 v) => X * v.X + Y * v.Y + Z * v.Z;
    }

    /// <summary>A triangle, and its bounding sphere.</summary>
    readonly record struct Blocker(Vector3 A, Vector3 AB, Vector3 AC, int Bone, Vector3 Middle, float Radius);

    readonly record struct Corner(Vector3 At, Vector3 Normal, int Bone)
    {
        public static Corner Of(Vertex v) => new(v.Pos, v.Normal, (int)v.Bone);
    }

    readonly float _reach;                              // metres; also the size of a cell
    readonly bool[,] _sees;                             // whether one bone's parts can darken another's
    readonly Blocker[] _blockers;
    readonly Dictionary<(int, int, int), List<int>> _cells = [];

    /// <param name="blockers">The mesh that hides the light. The one with the least detail is fastest, and looks the same.</param>
    /// <param name="rest">Where each bone is in the rest pose.</param>
    public static void Bake(MeshBuilder mesh, MeshBuilder blockers, IReadOnlyList<Vector3> rest, float reach, Func<int, int, bool> sees)
    {
        var occlusion = new Occlusion(blockers, rest, reach, sees);
        Corner[] corners = [.. mesh.Vertices.Select(Corner.Of).Distinct()];         // neighbouring faces share most of them
        var dark = new byte[corners.Length];
        Parallel.For(0, corners.Length, Workers.HalfOfProcessor, () => new List<int>(), (i, _, near) =>
        {
            var (at, normal, bone) = corners[i];
            float open = occlusion.Open(at + rest[bone] + normal * 0.004f, normal, bone, near);
            dark[i] = MeshBuilder.ToByte(Darkest + (1 - Darkest) * open);
            return near;
        }, _ => { });
        Apply(mesh, corners.Zip(dark).ToDictionary(c => c.First, c => c.Second));
    }

    /// <summary>A mesh with less detail has the same vertices.</summary>
    public static void Copy(MeshBuilder from, MeshBuilder to)
    {
        Dictionary<Corner, byte> known = [];
        foreach (Vertex v in from.Vertices)
            known[Corner.Of(v)] = v.Ao;
        Apply(to, known);
    }

    static void Apply(MeshBuilder mesh, Dictionary<Corner, byte> known)
    {
        foreach (ref Vertex v in CollectionsMarshal.AsSpan(mesh.Vertices))
            if (known.TryGetValue(Corner.Of(v), out byte ao))
                v.Ao = ao;
    }

    Occlusion(MeshBuilder blockers, IReadOnlyList<Vector3> rest, float reach, Func<int, int, bool> sees)
    {
        _reach = reach;
        _sees = new bool[rest.Count, rest.Count];
        for (int one = 0; one < rest.Count; one++)
            for (int other = 0; other < rest.Count; other++)
                _sees[one, other] = sees(one, other);
        _blockers = new Blocker[blockers.Indices.Count / 3];
        for (int t = 0; t < _blockers.Length; t++)
        {
            Vertex first = blockers.Vertices[blockers.Indices[t * 3]], second = blockers.Vertices[blockers.Indices[t * 3 + 1]],
                third = blockers.Vertices[blockers.Indices[t * 3 + 2]];
            int bone = (int)first.Bone;                 // a triangle belongs to one bone
            Vector3 a = first.Pos + rest[bone], b = second.Pos + rest[bone], c = third.Pos + rest[bone], middle = (a + b + c) / 3;
            float radius = MathF.Max((a - middle).Length(), MathF.Max((b - middle).Length(), (c - middle).Length()));
            _blockers[t] = new Blocker(a, b - a, c - a, bone, middle, radius);
            Vector3 low = Vector3.Min(a, Vector3.Min(b, c)), high = Vector3.Max(a, Vector3.Max(b, c));
            foreach (var cell in Cells(low, high))
            {
                if (!_cells.TryGetValue(cell, out var list))
                    _cells[cell] = list = [];
                list.Add(t);
            }
        }
    }

    static Vector3 OnSphere(int i)
    {
        float y = 1 - (i + 0.5f) * 2 / Rays, a = i * 2.399963f, r = MathF.Sqrt(1 - y * y);
        return new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r);
    }

    IEnumerable<(int, int, int)> Cells(Vector3 low, Vector3 high)
    {
        int Cell(float v) => (int)MathF.Floor(v / _reach);
        for (int x = Cell(low.X); x <= Cell(high.X); x++)
            for (int y = Cell(low.Y); y <= Cell(high.Y); y++)
                for (int z = Cell(low.Z); z <= Cell(high.Z); z++)
                    yield return (x, y, z);
    }

    /// <summary>How much of the half sphere over a point is free, from 0 to 1. Called thousands of times at once, so it is compiled with full optimisation from the start.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    float Open(Vector3 point, Vector3 normal, int bone, List<int> near)
    {
        near.Clear();                                   // a triangle in two cells is added twice, which does no harm
        foreach (var cell in Cells(point - new Vector3(_reach * 0.7f), point + new Vector3(_reach * 0.7f)))
            if (_cells.TryGetValue(cell, out var list))
                foreach (int t in list)
                    if (CanHide(_blockers[t], point, normal) && _sees[bone, _blockers[t].Bone])
                        near.Add(t);
        float open = 0, total = 0;
        foreach (EightWays ways in Directions)
        {
            Vector256<float> weight = ways.Dot(normal), free = Vector256.Create(_reach);
            weight = Vector256.ConditionalSelect(Vector256.GreaterThan(weight, Vector256.Create(0.05f)), weight, Vector256<float>.Zero);
            foreach (int t in near)
                free = Vector256.Min(free, Distance(point, ways, _blockers[t]));
            open += Vector256.Sum(weight * free);
            total += Vector256.Sum(weight);
        }
        return total > 0 ? open / (total * _reach) : 1;
    }

    /// <summary>Whether a triangle is near enough, above the horizon, and faces the point. A point behind a face is inside that part, where it is never seen.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool CanHide(in Blocker b, Vector3 point, Vector3 normal)
    {
        Vector3 way = b.Middle - point;
        float far = _reach + b.Radius;
        return way.LengthSquared() < far * far
            && Vector3.Dot(way, normal) > -b.Radius
            && Vector3.Dot(point - b.A, Vector3.Cross(b.AB, b.AC)) > 0;
    }

    /// <summary>How far the rays get before they hit the front of a triangle.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<float> Distance(Vector3 from, in EightWays ways, in Blocker b)
    {
        Vector3 s = from - b.A, q = Vector3.Cross(s, b.AB);
        Vector256<float> det = ways.Dot(Vector3.Cross(b.AC, b.AB)), zero = Vector256<float>.Zero;
        Vector256<float> u = ways.Dot(Vector3.Cross(b.AC, s)), v = ways.Dot(q);
        Vector256<float> hits = Vector256.GreaterThan(det, Vector256.Create(1e-9f)) & Vector256.GreaterThanOrEqual(u, zero)
            & Vector256.GreaterThanOrEqual(v, zero) & Vector256.LessThanOrEqual(u + v, det);
        return Vector256.ConditionalSelect(hits, Vector256.Create(Vector3.Dot(b.AC, q)) / det, Vector256.Create(float.MaxValue));
    }
}
