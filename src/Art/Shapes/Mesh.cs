namespace Clankdown.Art;

/// <summary>A finished triangle mesh in main memory. The renderer uploads it when it is first drawn.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public Vertex[] Vertices { get; private set; } = vertices;
    public ushort[] Indices { get; private set; } = indices;

    /// <summary>Frees the main memory, once the graphics card has the mesh.</summary>
    public void Free()
    {
        Vertices = [];
        Indices = [];
    }
}
