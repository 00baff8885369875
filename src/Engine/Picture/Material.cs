using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What a surface is told: numbers, pictures and switches by name. What it makes of them, the drawing knows.</summary>
public sealed class Material(string name)
{
    sealed class Shared
    {
        public readonly Material Global = new("");
    }

    /// <summary>Values that apply to all surfaces.</summary>
    public static Material Global => Stage.State<Shared>().Global;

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
