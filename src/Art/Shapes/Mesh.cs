namespace Clankdown.Art;

/// <summary>A finished triangle mesh in ordinary memory. The picture uploads it when it is first drawn.</summary>
public sealed class Mesh(Vertex[] vertices, ushort[] indices)
{
    public readonly Vertex[] Vertices = vertices;
    public readonly ushort[] Indices = indices;

    public int Triangles => Indices.Length / 3;
}
