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

        static readonly Lazy<Dictionary<string, int>> Frames = new(ReadFrames);

        public PuppetClip(string name) : base(name, Frames.Value.GetValueOrDefault(name[(name.IndexOf('_') + 1)..], UsualFrames) / 30f) =>
            Loops = name.EndsWith("_stance", StringComparison.Ordinal) || name.EndsWith("_upperblock", StringComparison.Ordinal);

        protected override void Write(Pose pose, float time) => pose["Robot"] = pose["Robot"] with { Position = new Vector3(0, 1, 0) };

        /// <summary>All robots fight like brawlers here.</summary>
        static Dictionary<string, int> ReadFrames()
        {
            Dictionary<string, int> frames = [];
            foreach (string[] row in File.ReadLines(Path.Combine(ContentFolder.Shipped.Place, "tables/styles.csv")).Select(line => line.Split(',')))
                if (row[0] is "common" or "brawler")
                    frames[row[1].ToLowerInvariant()] = int.Parse(row[2], Globals.ci);
            return frames;
        }
    }
}
