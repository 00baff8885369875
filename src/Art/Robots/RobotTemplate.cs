using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// A robot as nodes, for the rules: the bones of a two-metre robot, and nodes for lamps, but no meshes.
/// </summary>
public static class RobotTemplate
{
    /// <summary>The first child of every robot: its hips.</summary>
    public const string Pelvis = "Robot";

    /// <summary>Height of the hips above the floor, in metres.</summary>
    public const float HipHeight = 1.04f;

    const string Prefix = Pelvis + " ";
    const string Flyer = "vantrix", Flame = "Vantrix_jetpack_fire";
    const float ToeForward = 0.14f;

    static readonly IReadOnlyList<Vector3> Offsets = new Robot().Offset;

    /// <summary>The number of the bone that a node stands for; -1 if it is none.</summary>
    public static int BoneOf(string node)
    {
        if (node == Pelvis)
            return Rig.Pelvis;

        for (int i = 1; i < Rig.Count; i++)
            if (node.Length == Prefix.Length + Rig.Names[i].Length && node.StartsWith(Prefix, StringComparison.Ordinal)
                && node.EndsWith(Rig.Names[i], StringComparison.Ordinal))
                return i;
        return -1;
    }

    /// <summary>Puts the robot's parts below the node.</summary>
    public static void Build(Node root, Roster.Entry robot)
    {
        Model model = root.Add<Model>();
        model.Path = robot.Id;
        model.Materials.Add(new Material($"{robot.Id}_mat"));

        Node[] bones = Bones(root);
        root.Add<ClipPlayer>().Pelvis = bones[Rig.Pelvis];
        new Node("effect_light", bones[Rig.Chest]).Add<Light>().Enabled = false;
        if (robot.Id == Flyer)
            AddFlame(bones[Rig.Chest]);
    }

    /// <summary>Adds the flame of the pack on the robot's back; clips switch it on.</summary>
    static void AddFlame(Node back)
    {
        Node flame = new(Flame, back) { On = false };
        Particles burning = flame.Add<Particles>();
        burning.Path = "effects/impacts/" + Flame;
        burning.Play();
    }

    static Node[] Bones(Node root)
    {
        Node[] bones = new Node[Rig.Count];
        for (int i = 0; i < Rig.Count; i++)
            bones[i] = i == Rig.Pelvis
                ? new Node(Pelvis, root) { Position = new(0, HipHeight, 0) }
                : new Node(Prefix + Rig.Names[i], bones[Rig.Parent[i]]) { Position = Offsets[i] };
        for (int side = 0; side < 2; side++)
            _ = new Node($"{Prefix}{(side == 0 ? "L" : "R")} Toe0", bones[Rig.Foot(side)]) { Position = new(0, 0, ToeForward) };
        return bones;
    }
}
