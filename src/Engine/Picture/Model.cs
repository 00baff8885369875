namespace Clankdown.Engine;

/// <summary>A solid thing to be seen at its node, by the path of its recipe.</summary>
public sealed class Model : Component
{
    public string Path { get; set; } = "";

    public List<Material> Materials { get; } = [];

    /// <summary>Its first material, made when it is first asked for.</summary>
    public Material Material
    {
        get
        {
            if (Materials.Count == 0)
                Materials.Add(new(Path));
            return Materials[0];
        }
    }
}
