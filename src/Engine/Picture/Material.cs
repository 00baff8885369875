using System.Numerics;

namespace Clankdown.Engine;

public sealed class Material(string name)
{
    sealed class Shared { public readonly Material It = new(""); }
    public static Material Global => App.State<Shared>().It;
    public string Name => name;
    public Dictionary<string, Vector4> Values { get; } = [];
    public Dictionary<string, string> Pictures { get; } = [];
    public HashSet<string> Keywords { get; } = [];
}
