using System.Numerics;

namespace Clankdown.Tests;

/// <summary>Robots of bare bones, whose clips have the lengths of the frame data and carry nobody anywhere: the rules of a fight without its art.</summary>
static class Puppets
{
    const string Ending = ".puppet";

    static readonly Lazy<ContentFolder> Made = new(Make);

    static readonly string[] Bones =
    [
        "Robot Neck", "Robot L Clavicle", "Robot R Clavicle", "Robot L Thigh", "Robot R Thigh", "Robot Spine1",
        "Robot L Hand", "Robot R Hand", "Robot L Foot", "Robot R Foot",
    ];

    /// <summary>Gives the running game the shipped data and these robots.</summary>
    public static void Enter()
    {
        Content.Folder = Made.Value;
        Content.Reads<Action<Node>>(Ending, (_, _) => Build);
        Content.Reads<Clip>(Ending, (path, _) => new PuppetClip(path[(path.IndexOf('@') + 1)..]));
    }

    static void Build(Node robot)
    {
        robot.Add<Model>();
        robot.Add<ClipPlayer>();
        Node pelvis = new("Robot", robot) { Position = new Vector3(0, 1, 0) };
        foreach (string bone in Bones)
            _ = new Node(bone, pelvis);
    }

    static ContentFolder Make()
    {
        string folder = Directory.CreateTempSubdirectory("puppets").FullName;
        foreach (string shipped in Directory.EnumerateDirectories(ContentFolder.Shipped.Place))
            Directory.CreateSymbolicLink(Path.Combine(folder, Path.GetFileName(shipped)), shipped);
        File.WriteAllText(Path.Combine(folder, "puppet" + Ending), "");
        File.WriteAllText(Path.Combine(folder, "aliases.txt"), """
            robots_ab/{robot}/fbx/prefab/{robot} = puppet
            robots_ab/{robot}/animation/unique/{clip} = puppet
            robots_ab/{robot}/animation/uniquereaction/{clip} = puppet
            robots/animation/basic/{clip} = puppet
            robots/animation/reaction/{clip} = puppet
            """);
        return new ContentFolder(folder);
    }

    sealed class PuppetClip : Clip
    {
        const int UsualFrames = 30;

        static readonly Lazy<Dictionary<(string Style, string Move), int>> Frames = new(ReadFrames);
        static readonly Lazy<Dictionary<string, string>> Styles = new(ReadStyles);

        public PuppetClip(string name) : base(name, LengthOf(name) / 30f)
        {
            Loops = name.EndsWith("_stance", StringComparison.Ordinal) || name.EndsWith("_upperblock", StringComparison.Ordinal);
            if (name.EndsWith("_lp3", StringComparison.Ordinal))
                Events.Add(new ClipEvent("StartQTE", 8 / 30f, "8_13_0.7_QTESwipeRand"));
            if (name.EndsWith("_sp1", StringComparison.Ordinal))
                Events.Add(new ClipEvent("StartSpecialQTE", 1, "30_66_2.2_QTESpecialTap"));
            if (name.EndsWith("_sp2", StringComparison.Ordinal))
                Events.Add(new ClipEvent("StartSpecialQTE", 1.5f, "45_90_2.2_QTESpecialRand"));
        }

        protected override void Write(Pose pose, float time) => pose["Robot"] = pose["Robot"] with { Position = new Vector3(0, 1, 0) };

        static int LengthOf(string clip)
        {
            string robot = clip.Split('_')[0], move = clip[(clip.IndexOf('_') + 1)..];
            return Frames.Value.GetValueOrDefault((Styles.Value.GetValueOrDefault(robot, "common"), move), UsualFrames);
        }

        static Dictionary<(string, string), int> ReadFrames() =>
            Rows("styles").ToDictionary(row => (row[0], row[1].ToLowerInvariant()), row => int.Parse(row[2], Globals.ci));

        static Dictionary<string, string> ReadStyles() => Rows("roster").ToDictionary(row => row[1], row => row[13]);

        static IEnumerable<string[]> Rows(string table) =>
            File.ReadLines(Path.Combine(ContentFolder.Shipped.Place, $"tables/{table}.csv")).Skip(1).Select(line => line.Split(','));
    }
}
