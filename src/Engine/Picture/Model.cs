namespace Clankdown.Engine;

/// <summary>A solid thing to be seen at its node, by the path of its recipe.</summary>
public sealed class Model : Component
{
    public string Path { get; set; } = "";

    public List<Material> Materials { get; } = [];
}
