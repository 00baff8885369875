using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Makes one mesh of many, with a bone for each: the whole is drawn at once, and every part still follows its own node.</summary>
public sealed class MeshMerger : Component
{
    /// <summary>The parts, in the order of their bones; none given means all on this node and below.</summary>
    public MeshFilter[] meshFilters { get; set; } = [];

    /// <summary>Materials of the merged mesh; if none is given, those of the first part.</summary>
    public Material[] materials { get; set; } = [];

    public Mesh? Merged { get; private set; }

    protected override void OnStart()
    {
        if (meshFilters is [])
            meshFilters = [.. Node.All<MeshFilter>()];
        if (materials is [])
            materials = [.. meshFilters.FirstOrDefault()?.Node.Get<Model>()?.Materials ?? []];

        List<Vertex> vertices = [];
        List<ushort> indices = [];
        for (int bone = 0; bone < meshFilters.Length; bone++)
        {
            int before = vertices.Count;
            indices.AddRange(meshFilters[bone].mesh.Indices.Select(index => (ushort)(index + before)));
            vertices.AddRange(meshFilters[bone].mesh.Vertices.Select(vertex => vertex with { Bone = bone }));
            meshFilters[bone].Node.Get<Model>()?.Enabled = false;
        }
        Merged = new([.. vertices], [.. indices]);
    }
}
