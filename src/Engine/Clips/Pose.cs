using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Where the bones stand: as built until a clip writes them.</summary>
public sealed class Pose(Node? root = null)
{
    readonly Dictionary<string, Bone> _built = [];
    internal readonly Dictionary<string, Bone> Written = [];
    internal Bone Built(string path)
    {
        if (!_built.TryGetValue(path, out Bone b)) _built[path] = b = root?.Find(path) is { } n ? new(n.Position, n.Rotation, n.Scale) : new(default, Quaternion.Identity, Vector3.One);
        return b;
    }
    public Bone this[string path] { get => Written.TryGetValue(path, out Bone b) ? b : Built(path); set { Built(path); Written[path] = value; } }
}
