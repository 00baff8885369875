using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Teaches a running game to read robots, their clips and effects by the paths that its code asks for.</summary>
public static class ArtContent
{
    public static void Register()
    {
        Content.Reads<Clip>(".txt", path => ReadClip(Content.Folder, path));
        Content.Reads<Action<Node>>(".txt", path => Template(Content.Folder, path));
    }

    static Clip ReadClip(ContentFolder folder, string path)
    {
        string asset = path[(path.LastIndexOf('/') + 1)..];
        return asset.StartsWith("spcam", StringComparison.Ordinal) ? CameraClip.Read(folder, asset) : RobotClip.Read(folder, asset);
    }

    static Action<Node> Template(ContentFolder folder, string path)
    {
        if (folder.File(path, _ => true) == EffectBook.NamesFile)
            return EffectTemplate.Read(folder, path);
        Roster.Entry robot = Roster.Of(folder)[path[(path.LastIndexOf('/') + 1)..]];
        return root => RobotTemplate.Build(root, robot);
    }
}
