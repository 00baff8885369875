using System.Numerics;

namespace Clankdown.Art;

/// <summary>Measured from the finished body. Lengths in metres.</summary>
public sealed partial class Robot
{
    public Vector3[][] Hull { get; private set; } = []; // the outermost points of each bone, for contact with floor and fists
    public (Vector3 Middle, Vector3 Half)[] Box { get; private set; } = [];     // around each hull
    public (Vector3 Middle, Vector3 Half)[] Bulk { get; private set; } = [];    // the same without small parts that stick out
    public readonly float[] Ball = new float[2];        // how far the ball of each foot is in front of its ankle
    public readonly float[] Fist = new float[2];        // from wrist to knuckles
    public readonly float[] Armed = new float[2];       // the same with a drawn weapon
    public readonly float[] Palm = new float[2];        // half the thickness of the hand
    public float FlatBack { get; private set; }         // degrees that the trunk tilts when both hips and back touch the floor
    public float FlatChest { get; private set; }
    public float Outer { get; private set; }            // radius that rivals stay out of
    public float Knee { get; private set; }             // half its thickness
    public float Shin { get; private set; }             // half its thickness
    public float Sole { get; private set; }             // height of the ankle above the floor
    public int? Shield { get; private set; }            // the forearm that carries one
    public float Crown { get; private set; }            // height of the head without small parts that stick out

    /// <summary>The bone of its shield: a loose part on a stiff hinge, or a forearm.</summary>
    public int? Screen
    {
        get
        {
            const float Hinge = 10;                     // cloth and ribbons are softer
            foreach (LoosePart part in LooseParts)
                if (part.Stiff > Hinge && (part.Parent == Rig.Forearm(0) || part.Parent == Rig.Forearm(1)))
                    return part.Bone;
            return Shield;
        }
    }

    /// <summary>Whether this arm carries the <see cref="Screen"/>.</summary>
    public bool HasScreen(int side) =>
        Screen is { } screen && (screen == Rig.Forearm(side) || LooseParts.Exists(part => part.Bone == screen && part.Parent == Rig.Forearm(side)));

    /// <param name="root">The first bone of an arm or a leg.</param>
    public float LimbLength(int root) => root == Rig.Thigh(0) || root == Rig.Thigh(1) ? Leg : Arm;

    /// <summary>Distance from the wrist to the point with which a punch lands.</summary>
    /// <param name="drawn">How far a weapon is drawn, from 0 to 1.</param>
    public float Knuckles(int side, float drawn) => Fist[side] + (Armed[side] - Fist[side]) * drawn;

    void Measure(MeshBuilder bare)
    {
        FindHull(bare);
        FindBulk(bare);
        Crown = Sole - Rest()[Rig.Foot(0)].Y + Rest()[Rig.Head].Y + Bulk[Rig.Head].Middle.Y + Bulk[Rig.Head].Half.Y;
        Shield = FindShield();
        for (int side = 0; side < 2; side++)
        {
            Vector3[] hand = Hull[Rig.Hand(side)];
            Ball[side] = Hull[Rig.Foot(side)].Max(p => p.Z) * 0.62f;
            Palm[side] = MathF.Min(0.13f, hand.Max(p => MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z))));
            Fist[side] = Armed[side] = MathF.Min(0.3f, hand.Max(p => -p.Y));
            foreach (Prop prop in Props)
                if (prop.Drawn && prop.Parent == Rig.Hand(side))
                    Armed[side] = Hull[prop.Bone].Max(p => -p.Y);
        }
        FlatBack = Tilt(-1);
        FlatChest = Tilt(1);
        Outer = Math.Clamp(Hull[Rig.Chest].Max(p => MathF.Abs(p.X)) + 0.14f, 0.44f, 0.56f);
        float middle = Offset[Rig.Foot(0)].Y * 0.4f;
        Shin = MathF.Max(Bulk[Rig.Calf(0)].Half.X, Bulk[Rig.Calf(0)].Half.Z);
        Knee = MathF.Min(0.16f, Hull[Rig.Calf(0)].Where(p => p.Y > middle).DefaultIfEmpty(new(0, 0, 0.06f)).Max(p => MathF.Abs(p.Z)));
    }

    /// <summary>The forearm with a shield is much wider than the other.</summary>
    int? FindShield()
    {
        const float Wider = 2;
        float left = Width(0), right = Width(1);
        return left > right * Wider ? Rig.Forearm(0) : right > left * Wider ? Rig.Forearm(1) : null;

        float Width(int side) => MathF.Max(Box[Rig.Forearm(side)].Half.X, Box[Rig.Forearm(side)].Half.Z);
    }

    void FindHull(MeshBuilder bare)
    {
        int[] ways = [-1, 0, 1];
        Vector3[] directions = [.. from x in ways from y in ways from z in ways where (x, y, z) != default select Vector3.Normalize(new(x, y, z))];
        var farthest = new (float Reach, Vector3 Point)?[Bones, directions.Length];
        foreach (Vertex v in bare.Vertices)
        {
            int bone = Props.Exists(p => p.Bone == (int)v.Bone && !p.Drawn) ? Owner((int)v.Bone) : (int)v.Bone;     // a robot lies on what hangs on its back
            for (int i = 0; i < directions.Length; i++)
            {
                float reach = Vector3.Dot(v.Pos, directions[i]);
                if (farthest[bone, i] is not { } known || known.Reach < reach)
                    farthest[bone, i] = (reach, v.Pos);
            }
        }
        Hull = [.. Enumerable.Range(0, Bones).Select(bone => Enumerable.Range(0, directions.Length)
            .Select(i => farthest[bone, i]).OfType<(float, Vector3 Point)>().Select(f => f.Point).Distinct().ToArray())];
        Box = [.. Hull.Select(hull =>
        {
            Vector3 low = hull.Aggregate(Vector3.Zero, Vector3.Min), high = hull.Aggregate(Vector3.Zero, Vector3.Max);
            return ((low + high) / 2, (high - low) / 2);
        })];
    }

    void FindBulk(MeshBuilder bare)
    {
        List<(Vector3, float)>[] faces = [.. Enumerable.Range(0, Bones).Select(_ => new List<(Vector3, float)>())];
        for (int i = 0; i < bare.Indices.Count; i += 3)
        {
            Vertex a = bare.Vertices[bare.Indices[i]], b = bare.Vertices[bare.Indices[i + 1]], c = bare.Vertices[bare.Indices[i + 2]];
            faces[(int)a.Bone].Add(((a.Pos + b.Pos + c.Pos) / 3, Vector3.Cross(b.Pos - a.Pos, c.Pos - a.Pos).Length()));
        }
        Bulk = [.. faces.Take(Rig.Count).Select(BulkOf)];
    }

    /// <summary>The box that leaves out the outermost tenth of the surface on each side.</summary>
    static (Vector3 Middle, Vector3 Half) BulkOf(List<(Vector3 Middle, float Size)> faces)
    {
        const float Outermost = 0.1f;
        float outside = faces.Sum(f => f.Size) * Outermost;
        float Edge(Func<Vector3, float> way)
        {
            float passed = 0;
            foreach (var (middle, size) in faces.OrderByDescending(f => way(f.Middle)))
            {
                passed += size;
                if (passed >= outside)
                    return way(middle);
            }
            return 0;
        }
        var high = new Vector3(Edge(p => p.X), Edge(p => p.Y), Edge(p => p.Z));
        var low = -new Vector3(Edge(p => -p.X), Edge(p => -p.Y), Edge(p => -p.Z));
        return ((low + high) / 2, (high - low) / 2);
    }

    /// <summary>How far the trunk leans when its hips and its chest both touch a wall behind (-1) or in front (1).</summary>
    float Tilt(float sign)
    {
        Vector3[] rest = Rest();
        Vector3 Outmost(int a, int b) => Hull[a].Select(p => p + rest[a]).Concat(Hull[b].Select(p => p + rest[b])).MaxBy(p => p.Z * sign);
        Vector3 hips = Outmost(Rig.Pelvis, Rig.Spine), chest = Outmost(Rig.Belly, Rig.Chest);
        return Math.Clamp(float.RadiansToDegrees(MathF.Atan2((chest.Z - hips.Z) * sign, chest.Y - hips.Y)), -5, 32);
    }
}
