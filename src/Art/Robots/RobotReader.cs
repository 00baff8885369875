using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Parses a robot's recipe, line by line, into its skeleton and its body, a procedural mesh.</summary>
public sealed class RobotReader
{
    const int Sides = 16;                               // of round parts, unless the line says otherwise
    const float Shines = 3;                             // the least glow with which a part counts as a lamp
    const float LongestBone = 1, FarthestPart = 2;      // metres
    const float Farthest = 30;                          // metres; baking the occlusion of anything larger would take too long
    const string Understudy = "bubbles";                // replaces robots whose recipe cannot be read

    readonly Robot _robot = new();
    readonly MeshBuilder[] _body = [.. Enum.GetValues<Detail>().Select(d => new MeshBuilder { Detail = d, Farthest = Farthest })];
    readonly Dictionary<string, Surface> _materials = [];
    readonly Dictionary<string, int> _own = [];         // names that only this robot has, and their bones
    string _on = "Pelvis";                              // the bone that the next parts belong to

    RobotReader() { }

    /// <param name="bakedFolder">Where baked ambient occlusion is cached; null: the robot gets none, because it will not be drawn.</param>
    /// <param name="kept">The levels of detail that will be drawn; null: all. Each takes a few megabytes.</param>
    public static Robot Load(ContentFolder folder, string name, string? bakedFolder, IReadOnlyList<Detail>? kept = null)
    {
        try
        {
            RobotReader reader = Read(folder, name);
            reader._robot.Weight = Roster.Of(folder)[name].Weight;
            string? bakedFile = bakedFolder == null ? null : Path.Combine(bakedFolder, name + ".baked");
            reader._robot.Finish(reader._body, bakedFile, kept ?? Enum.GetValues<Detail>());
            return reader._robot;
        }
        catch (Exception e) when (name != Understudy)
        {
            folder.Report(e as ContentError ?? new($"content/robots/{name}.txt", "there is no whole robot in it", e));
            return Load(folder, Understudy, bakedFolder, kept);
        }
    }

    /// <summary>Reads a recipe only to check it: ambient occlusion, which takes time, is left out.</summary>
    public static RobotReader Read(ContentFolder folder, string name)
    {
        RobotReader reader = new();
        string file = $"robots/{name}.txt";
        foreach (Line line in Line.Read(folder, file, Parts.Options))
            line.ReadBy(reader.Read);
        if (reader._robot.Bones > BonePalette.MaxBones)
            throw new ContentError($"content/{file}",
                $"{reader._robot.Bones} bones, {BonePalette.MaxBones} are possible; each loose part, mark and prop takes one, each piston two");
        return reader;
    }

    void Read(Line line)
    {
        switch (line.Verb)
        {
            case "robot":
                _robot.Name = line.Rest();
                break;
            case "material":
                _materials[line.Word(0)] = RobotMaterials.Read(line);
                break;
            case "bone":
                if (line.Last().Length() > LongestBone)
                    throw line.Error($"no bone is longer than {LongestBone} m");
                _robot.Place(line.Name(without: 3), line.Last());
                break;
            case "manner":
                _robot.StanceWidth = line.Number(0);
                _robot.Tempo = line.Number(1);
                break;
            case "on":
                _on = line.Name();
                Bone(_on);                              // throws if there is none of this name
                break;
            case "trail":
                _robot.Blade = new Blade(Rig.Find(line.Name(without: 3)), line.Last(), line.Vector("to"));
                break;
            case "loose":
                ReadLoosePart(line);
                break;
            case "mark":
                ReadMark(line);
                break;
            case "shield":
                _robot.Shield = Bone(line.Name());
                break;
            case "stowed" or "drawn":
                ReadProp(line);
                break;
            case "piston":
                ReadPiston(line);
                break;
            default:
                ReadPart(line);
                break;
        }
    }

    int Bone(string name) => _own.TryGetValue(name, out int i) ? i : Rig.Find(name);

    Surface Surface(Line line, int word)
    {
        string name = line.Word(word);
        return _materials.TryGetValue(name, out Surface m) ? m : throw line.Error($"no material '{name}'");
    }

    // SHAPE MATERIAL numbers... [options]
    // Parts of bones on the left get a twin on the right. "only": no twin; "twin": one for a bone in the middle, too
    void ReadPart(Line line)
    {
        Surface material = Surface(line, 0);
        if (!_own.ContainsKey(_on) && Parts.Place(line).Translation.Length() > FarthestPart)
            throw line.Error($"no part is more than {FarthestPart} m away from its bone");

        bool only = line.Has("only"), twin = line.Has("twin") || _on.StartsWith("L ");
        Build(_on, mirror: false);
        if (twin && !only)
            Build(Rig.OtherSide(_on), mirror: true);

        void Build(string bone, bool mirror)
        {
            if (material.Glow >= Shines)
                _robot.Lamps.Add(LampAt(line, Bone(bone), mirror, material));
            foreach (MeshBuilder mesh in _body)
            {
                mesh.Surface = material;
                mesh.Bone = Bone(bone);
                mesh.Mirror = mirror;
                Parts.Build(mesh, line, Matrix4x4.Identity, Sides);
            }
        }
    }

    static Lamp LampAt(Line line, int bone, bool mirror, Surface material)
    {
        var (copies, step) = Parts.Copies(line);
        Vector3 at = Parts.Place(line).Translation + step * (copies - 1) / 2;
        return new Lamp(bone, mirror ? at with { X = -at.X } : at, new Vector3(material.R, material.G, material.B) / 255);
    }

    // loose NAME on BONE at x y z to x y z [stiff n] [hangs]
    // The hinge, relative to that bone, and the tip, relative to the hinge. "L" names get a twin.
    void ReadLoosePart(Line line)
    {
        string name = line.Name(), parent = line.Name("on");
        Vector3 hinge = line.Vector("at"), tip = line.Vector("to");
        float stiff = line.Number("stiff", 1);
        bool hangs = line.Has("hangs");
        Add(name, parent, 1);
        if (name.StartsWith("L "))
            Add(Rig.OtherSide(name), Rig.OtherSide(parent), -1);

        void Add(string name, string parent, float side)
        {
            Vector3 at = hinge with { X = hinge.X * side }, to = tip with { X = tip.X * side };
            int on = Bone(parent), bone = _own[name] = _robot.AddBone(on, at);
            _robot.LooseParts.Add(new LoosePart(bone, on, at, to, stiff, hangs));
        }
    }

    // mark NAME on BONE at x y z [spin]         parts that have to be readable on both sides; x y z is their middle
    void ReadMark(Line line)
    {
        int on = Bone(line.Name("on")), bone = _own[line.Name()] = _robot.AddBone(on, line.Vector("at"));
        _robot.Marks.Add(new Mark(bone, on, line.Vector("at"), line.Has("spin")));
    }

    // stowed|drawn NAME on BONE         a weapon on the back, or in the hand. "L" names get a twin.
    // drawn NAME on Ring                a prop that stands where a clip says "prop NAME ..."
    void ReadProp(Line line)
    {
        string name = line.Name(), parent = line.Name("on");
        Add(name, parent);
        if (name.StartsWith("L "))
            Add(Rig.OtherSide(name), Rig.OtherSide(parent));

        void Add(string name, string parent)
        {
            int on = parent == "Ring" ? Prop.Ring : Bone(parent), bone = _own[name] = _robot.AddBone(on, default);
            _robot.Props.Add(new Prop(bone, on, line.Verb == "drawn", name));
        }
    }

    // piston SLEEVE ROD radius BONE x y z to BONE x y z    (bone names without spaces: LForearm = L Forearm). Always on both sides.
    void ReadPiston(Line line)
    {
        string a = Spaced(line.Word(3)), b = Spaced(line.Word(0, "to"));
        Vector3 atA = line.Last(), atB = line.Vector("to", 1);
        Vector3[] rest = _robot.Rest();
        float length = (rest[Rig.Find(b)] + atB - rest[Rig.Find(a)] - atA).Length();
        for (int side = 0; side < 2; side++)
        {
            Vector3 Here(Vector3 v) => side == 0 ? v : v with { X = -v.X };
            int BoneHere(string name) => Rig.Find(side == 0 ? name : Rig.OtherSide(name));
            int boneA = BoneHere(a), boneB = BoneHere(b);
            int first = _robot.AddBone(-1, rest[boneA] + Here(atA));
            _robot.AddBone(-1, rest[boneB] + Here(atB));
            _robot.Pistons.Add(new Piston(first, boneA, Here(atA), boneB, Here(atB), length));
            foreach (MeshBuilder mesh in _body)
                BuildPiston(mesh, Surface(line, 0), Surface(line, 1), line.Number(2), length, first);
        }
    }

    static string Spaced(string bone) => bone.Length > 1 && bone[0] == 'L' && char.IsUpper(bone[1]) ? "L " + bone[1..] : bone;

    /// <summary>Both halves start at their own joint and run along +Y towards the other.</summary>
    static void BuildPiston(MeshBuilder mesh, Surface sleeve, Surface rod, float r, float length, int bone)
    {
        const int Sides = 12;
        float end = length * 0.58f;
        mesh.Mirror = false;
        mesh.Transform = Matrix4x4.Identity;
        mesh.Surface = sleeve;
        mesh.Bone = bone;
        mesh.Lathe([new(0, -r), new(r * 1.1f, -r), new(r * 1.1f, r), new(r, r * 1.4f), new(r, end - r),
            new(r * 1.25f, end - r), new(r * 1.25f, end), new(0, end)], Sides, r * 0.15f, false);
        mesh.Surface = rod;
        mesh.Bone = bone + 1;
        mesh.Lathe([new(0, -r * 0.9f), new(r * 0.95f, -r * 0.9f), new(r * 0.95f, r * 0.9f),
            new(r * 0.5f, r * 1.1f), new(r * 0.5f, length * 0.7f), new(0, length * 0.7f)], Sides, r * 0.1f, false);
    }
}
