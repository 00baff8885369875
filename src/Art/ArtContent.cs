using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Registers the readers for robots, their clips and effects.</summary>
public static class ArtContent
{
    public static void Register()
    {
        Content.Reads<Clip>(".txt", (path, _) => ReadClip(ContentFolder.Shipped, path));
        Content.Reads<Action<Node>>(".txt", (path, _) => EffectTemplate.Read(ContentFolder.Shipped, path));
        Content.Reads<Action<Node>>(".csv", (path, _) => ReadRobot(ContentFolder.Shipped, path));
    }

    static Clip ReadClip(ContentFolder folder, string path)
    {
        string asset = path[(path.LastIndexOf('/') + 1)..];
        return asset.StartsWith("spcam", StringComparison.Ordinal) ? CameraClip.Read(folder, asset) : RobotClip.Read(folder, asset);
    }

    /// <summary>The rules need only the table of all robots: they can fight with a robot whose recipe is missing.</summary>
    static Action<Node> ReadRobot(ContentFolder folder, string path)
    {
        Roster.Entry robot = Roster.Of(folder)[path[(path.LastIndexOf('/') + 1)..]];
        return root => RobotTemplate.Build(root, robot);
    }
}
