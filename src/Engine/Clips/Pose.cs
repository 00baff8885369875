using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The pose of a skeleton: the transform of each bone below a node, by its path. Bones keep the model's own transform until a clip moves them.</summary>
public sealed class Pose(Node? root = null)
{
    struct Place
    {
        public string Path;
        public Bone Built, Bone;
        public bool IsMoved;
    }

    readonly Dictionary<string, int> _numbers = [];
    Place[] _places = [];

    public Bone this[string path]
    {
        get
        {
            int number = Number(path);          // may replace the array, so it comes first
            return _places[number].Bone;
        }
        set
        {
            int number = Number(path);
            if (Still?.Contains(path) == true)
                value = value with { Position = _places[number].Built.Position };
            _places[number].Bone = value;
            _places[number].IsMoved = true;
        }
    }

    /// <summary>Bones that always stay at their rest position.</summary>
    internal HashSet<string>? Still { get; set; }

    internal int Count { get; private set; }

    internal string Path(int number) => _places[number].Path;

    internal Bone At(int number) => _places[number].Bone;

    /// <summary>Whether any clip has ever written this bone; all others are left alone.</summary>
    internal bool IsMoved(int number) => _places[number].IsMoved;

    /// <summary>Puts all bones back into their rest pose.</summary>
    internal void Clear()
    {
        for (int i = 0; i < Count; i++)
            _places[i].Bone = _places[i].Built;
    }

    int Number(string path)
    {
        if (_numbers.TryGetValue(path, out int number))
            return number;

        if (Count == _places.Length)
            Array.Resize(ref _places, Math.Max(8, Count * 2));
        Bone built = root?.At(path) is { } node ? new(node.Position, node.Rotation, node.Scale) : Bone.Rest;
        _places[Count] = new() { Path = path, Built = built, Bone = built };
        _numbers[path] = Count;
        return Count++;
    }
}

/// <summary>The transform of a bone, relative to its parent.</summary>
public readonly record struct Bone(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static Bone Rest => new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    public static Bone Mix(Bone from, Bone to, float share) =>
        share >= 1 ? to : new(
            Vector3.Lerp(from.Position, to.Position, share),
            Quaternion.Slerp(from.Rotation, to.Rotation, share),
            Vector3.Lerp(from.Scale, to.Scale, share));
}
