using System.Numerics;

namespace Clankdown.Art;

/// <summary>A robot as its recipe describes it: skeleton and meshes. Made by RobotReader.</summary>
public sealed class Robot
{
    public string Name = "";
    public readonly List<Vector3> Offset = [.. new Vector3[Rig.Count]];        // of each bone, from its parent
    public readonly List<Piston> Pistons = [];
    public readonly List<LoosePart> LooseParts = [];
    public readonly List<Prop> Props = [];
    public readonly List<Mark> Marks = [];
    public readonly List<Lamp> Lamps = [];
    public Blade? Blade;
    public float Weight = 1;                            // 1 for an average robot
    public float StanceWidth = 1, Tempo = 1;            // how it plays shared clips: distance of the feet, speed of idle movements
    public int? Shield;                                 // the bone of the shield with which it guards: a forearm, or a part on one
    readonly List<int> _parents = [.. Rig.Parent];
    readonly Dictionary<Detail, Mesh> _meshes = [];
    readonly Dictionary<(Detail, int Bone), Mesh> _things = [];     // props that stand in the ring

    // measured from the finished body, lengths in metres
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
    public float Crown { get; private set; }            // height of the head without small parts that stick out

    /// <summary>How many it has, with those of loose parts, marks and props, and two for each piston.</summary>
    public int Bones => Offset.Count;

    public float Leg => -(Offset[Rig.Calf(0)].Y + Offset[Rig.Foot(0)].Y);
    public float Arm => -(Offset[Rig.Forearm(0)].Y + Offset[Rig.Hand(0)].Y);

    /// <summary>A two-metre fighter; a recipe moves only the joints that differ. Arms and legs hang straight down.</summary>
    public Robot()
    {
        Place("Spine", new(0, 0.10f, 0));
        Place("Spine1", new(0, 0.13f, 0));
        Place("Spine2", new(0, 0.15f, 0));
        Place("Neck", new(0, 0.24f, 0));
        Place("Head", new(0, 0.08f, 0));
        Place("L Clavicle", new(0.05f, 0.16f, 0));
        Place("L UpperArm", new(0.17f, 0, 0));
        Place("L Forearm", new(0, -0.31f, 0));
        Place("L Hand", new(0, -0.29f, 0));
        Place("L Thigh", new(0.12f, -0.04f, 0));
        Place("L Calf", new(0, -0.46f, 0));
        Place("L Foot", new(0, -0.44f, 0));
    }

    /// <summary>Moves a joint, and its twin on the other side.</summary>
    public void Place(string bone, Vector3 offset)
    {
        Offset[Rig.Find(bone)] = offset;
        if (bone.StartsWith("L "))
            Offset[Rig.Find(Rig.OtherSide(bone))] = offset with { X = -offset.X };
    }

    /// <summary>Adds a bone for a part that only this robot has, and returns its number.</summary>
    public int AddBone(int parent, Vector3 offset)
    {
        _parents.Add(parent);
        Offset.Add(offset);
        return Bones - 1;
    }

    /// <summary>Whether it was built with this much detail; the simplest version is always there.</summary>
    public bool Has(Detail detail) => _meshes.ContainsKey(detail);

    public Mesh Mesh(Detail detail) => _meshes[detail];

    /// <summary>The mesh of a prop that stands in the ring during a special.</summary>
    public Mesh Mesh(Prop thing, Detail detail) => _things[(detail, thing.Bone)];

    public IEnumerable<Mesh> Meshes => _meshes.Values.Concat(_things.Values);

    /// <summary>Where each bone sits in the rest pose (pelvis at the origin).</summary>
    public Vector3[] Rest()
    {
        var at = new Vector3[Bones];
        for (int i = 0; i < Bones; i++)
            at[i] = Offset[i] + (_parents[i] < 0 ? Vector3.Zero : at[_parents[i]]);
        return at;
    }

    /// <summary>Makes the final meshes: bakes ambient occlusion, or loads it from a file, and measures the body.</summary>
    /// <param name="bakedFile">null: without ambient occlusion.</param>
    /// <param name="kept">The levels of detail that will be drawn.</param>
    public void Finish(IReadOnlyList<MeshBuilder> body, string? bakedFile, IEnumerable<Detail> kept)
    {
        const float Reach = 0.22f;                       // metres; parts farther away do not darken each other
        MeshBuilder bare = body[(int)Detail.Bare], worn = body[(int)Detail.Worn];
        if (bakedFile != null)
            BakedOcclusion.Apply(bakedFile, body, () =>
            {
                Occlusion.Bake(worn, bare, Rest(), Reach, Darkens);
                Occlusion.Copy(worn, body[(int)Detail.Bevelled]);
            });
        HashSet<int> things = [.. Props.Where(prop => prop.Parent == Prop.Ring).Select(prop => prop.Bone)];
        foreach (Detail detail in kept)
        {
            MeshBuilder all = body[(int)detail];
            _meshes[detail] = all.ToMesh(bone => !things.Contains(bone));
            foreach (int thing in things)
                _things[(detail, thing)] = all.ToMesh(bone => bone == thing);
        }
        Sole = -worn.Vertices.Where(v => (int)v.Bone == Rig.Foot(0)).Min(v => v.Pos.Y);
        Measure(bare);
    }

    /// <summary>Whether one bone's parts darken another's: only neighbours do, because arms move away from the chest, and props can disappear.</summary>
    bool Darkens(int a, int b)
    {
        if (a != b && Props.Exists(p => p.Bone == b))
            return false;

        (a, b) = (Owner(a), Owner(b));
        if (a >= Rig.Count || b >= Rig.Count)
            return a == b;

        return a == b || Rig.Parent[a] == b || Rig.Parent[b] == a || a <= Rig.Head && b <= Rig.Head;
    }

    /// <summary>The bone of the body that carries this one; itself if it is one of them, or stands in the ring.</summary>
    int Owner(int bone) => bone >= Rig.Count && _parents[bone] >= 0 ? _parents[bone] : bone;


    // what animation needs to know of its body

    /// <summary>The forearm that carries its shield.</summary>
    public int? ShieldArm => Shield is { } shield ? Owner(shield) : null;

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
        var knee = Hull[Rig.Calf(0)].Where(p => p.Y > middle).DefaultIfEmpty(new(0, 0, 0.06f));
        Knee = MathF.Min(0.16f, knee.Max(p => MathF.Abs(p.Z)));
    }

    void FindHull(MeshBuilder bare)
    {
        int[] ways = [-1, 0, 1];
        Vector3[] directions = [.. from x in ways from y in ways from z in ways where (x, y, z) != default select Vector3.Normalize(new(x, y, z))];
        var farthest = new (float Reach, Vector3 Point)?[Bones, directions.Length];
        foreach (Vertex v in bare.Vertices)
        {
            int bone = (int)v.Bone;
            if (Props.Exists(p => p.Bone == (int)v.Bone && !p.Drawn))           // a robot lies on what hangs on its back
                bone = Owner(bone);
            for (int i = 0; i < directions.Length; i++)
            {
                float reach = Vector3.Dot(v.Pos, directions[i]);
                if (farthest[bone, i] is not { } known || known.Reach < reach)
                    farthest[bone, i] = (reach, v.Pos);
            }
        }
        Hull = new Vector3[Bones][];
        for (int bone = 0; bone < Bones; bone++)
        {
            List<Vector3> points = [];
            for (int i = 0; i < directions.Length; i++)
                if (farthest[bone, i] is var (_, point) && !points.Contains(point))
                    points.Add(point);
            Hull[bone] = [.. points];
        }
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
