using Clankdown.Art;

namespace Clankdown.Compatibility;

/// <summary>
/// Makes one mesh of many, with a bone for each: the whole can be drawn at once, and every part still follows its own node.
/// The window draws each part by its own recipe, so the parts stay visible until the merged mesh is drawn.
/// </summary>
public sealed class MeshMerger : Component
{
    /// <summary>The parts, in the order of their bones; none given means all on this node and below.</summary>
    public MeshFilter[] meshFilters { get; set; } = [];

    /// <summary>Materials of the merged mesh; if none is given, those of the first part.</summary>
    public Material[] materials { get; set; } = [];

    /// <summary>Null when there are more points than one mesh can number.</summary>
    public Mesh? Merged { get; private set; }

    /// <summary>What the bones follow.</summary>
    public IEnumerable<Node> Bones => meshFilters.Select(part => part.Node);

    protected override void OnStart()
    {
        if (meshFilters is [])
            meshFilters = [.. Node.All<MeshFilter>()];
        if (materials is [])
            materials = [.. meshFilters.FirstOrDefault()?.Node.Get<Model>()?.Materials ?? []];

        List<Vertex> vertices = [];
        List<int> indices = [];
        for (int bone = 0; bone < meshFilters.Length; bone++)
        {
            int before = vertices.Count;
            indices.AddRange(meshFilters[bone].mesh.Indices.Select(index => index + before));
            vertices.AddRange(meshFilters[bone].mesh.Vertices.Select(vertex => vertex with { Bone = bone }));
        }
        if (vertices.Count <= ushort.MaxValue + 1)
            Merged = new([.. vertices], [.. indices.Select(index => (ushort)index)]);
        else
            Log.Warning($"{Node.Name} cannot be merged: {vertices.Count} points are too many for one mesh");
    }
}

/// <summary>A mesh that belongs to its node.</summary>
public sealed class MeshFilter : Component
{
    public Mesh mesh { get; set; } = new([], []);

    public Vector3 Least => mesh.Vertices.Aggregate(new Vector3(float.MaxValue), (least, vertex) => Vector3.Min(least, vertex.Pos));
    public Vector3 Most => mesh.Vertices.Aggregate(new Vector3(float.MinValue), (most, vertex) => Vector3.Max(most, vertex.Pos));
}
