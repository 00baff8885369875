using System.Numerics;

namespace Clankdown.Art;

/// <summary>A robot as its recipe describes it: skeleton and meshes. Made by RobotReader. Robot.Measures.cs has the measures of its body that animation needs.</summary>
public sealed partial class Robot
{
    public string Name = "";
    public readonly Vector3[] Offset = new Vector3[Rig.Count];      // from the parent bone
    public readonly List<Piston> Pistons = [];
    public readonly List<LoosePart> LooseParts = [];
    public readonly List<Prop> Props = [];
    public readonly List<Mark> Marks = [];
    public readonly List<Lamp> Lamps = [];
    public Blade? Blade;
    public float Weight = 1;                            // 1 for an average robot
    public float StanceWidth = 1, Tempo = 1;            // how it plays shared clips: distance of the feet, speed of idle movements
    public int Bones = Rig.Count;                       // with loose parts, marks and props, and two for each piston
    readonly Dictionary<Detail, Mesh> _meshes = [];
    readonly Dictionary<(Detail, int Bone), Mesh> _things = [];     // props that stand in the ring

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

    /// <summary>Whether it was built with this much detail; the simplest version is always there.</summary>
    public bool Has(Detail detail) => _meshes.ContainsKey(detail);

    public Mesh Mesh(Detail detail) => _meshes[detail];

    /// <summary>The mesh of a prop that stands in the ring during a special.</summary>
    public Mesh Mesh(Prop thing, Detail detail) => _things[(detail, thing.Bone)];

    /// <summary>The meshes for drawing it with shadows.</summary>
    public IEnumerable<Mesh> MeshesFor(Detail detail) => [Mesh(detail), Mesh(Detail.Bare)];

    public IEnumerable<Mesh> Meshes => _meshes.Values.Concat(_things.Values);

    /// <summary>Where each bone sits in the rest pose (pelvis at the origin).</summary>
    public Vector3[] Rest()
    {
        var at = new Vector3[Bones];
        for (int i = 0; i < Rig.Count; i++)
            at[i] = Offset[i] + (Rig.Parent[i] < 0 ? Vector3.Zero : at[Rig.Parent[i]]);
        foreach (LoosePart l in LooseParts)
            at[l.Bone] = at[l.Parent] + l.At;
        foreach (Mark m in Marks)
            at[m.Bone] = at[m.Parent] + m.At;
        foreach (Prop p in Props)
            at[p.Bone] = p.Parent == Prop.Ring ? default : at[p.Parent];
        foreach (Piston p in Pistons)
        {
            at[p.Bone] = at[p.BoneA] + p.A;
            at[p.Bone + 1] = at[p.BoneB] + p.B;
        }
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

    int Owner(int bone)
    {
        foreach (LoosePart l in LooseParts)
            if (l.Bone == bone)
                return l.Parent;
        foreach (Mark m in Marks)
            if (m.Bone == bone)
                return m.Parent;
        foreach (Prop p in Props)
            if (p.Bone == bone && p.Parent != Prop.Ring)
                return p.Parent;
        return bone;
    }
}
