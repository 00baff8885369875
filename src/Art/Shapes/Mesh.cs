namespace Clankdown.Art;

/// <summary>A finished triangle mesh in ordinary memory. The picture uploads it when it is first drawn.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public Vertex[] Vertices { get; private set; } = vertices;
    public ushort[] Indices { get; private set; } = indices;

    /// <summary>Leaves ordinary memory: somebody else has it now.</summary>
    public void Leave() => (Vertices, Indices) = ([], []);
}
