using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The parameters of a material: numbers, pictures and switches by name. The renderer decides what they do.</summary>
public sealed class Material(string name)
{
    public string Name => name;

    public Dictionary<string, Vector4> Values { get; } = [];

    /// <summary>Paths of pictures.</summary>
    public Dictionary<string, string> Pictures { get; } = [];

    public HashSet<string> Keywords { get; } = [];

    public void Switch(string keyword, bool on)
    {
        if (on)
            Keywords.Add(keyword);
        else
            Keywords.Remove(keyword);
    }
}
