namespace Clankdown.Art;

/// <summary>A finished triangle mesh in main memory. The renderer uploads it when it is first drawn.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public Vertex[] Vertices { get; private set; } = vertices;
    public ushort[] Indices { get; private set; } = indices;

    /// <summary>Frees the main memory: the graphics card has it now.</summary>
    public void Leave() => (Vertices, Indices) = ([], []);
}
