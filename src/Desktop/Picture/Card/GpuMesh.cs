using Clankdown.Art;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Desktop.Picture;

/// <summary>An indexed triangle mesh on the graphics card (vertex buffer and index buffer).</summary>
sealed unsafe class GpuMesh : IDisposable
{
    const int GlFloat = 0x1406, GlUByte = 0x1401;

    readonly uint _vao, _vertices, _indices;

    public GpuMesh(Mesh mesh)
    {
        _vao = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_vao);
        fixed (Vertex* v = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(v, mesh.Vertices.Length * sizeof(Vertex), false);
        Attribute(0, 3, GlFloat, false, 0);
        Attribute(1, 3, GlFloat, false, 12);
        Attribute(2, 3, GlFloat, false, 24);
        Attribute(3, 4, GlUByte, true, 36);
        Attribute(4, 4, GlUByte, true, 40);
        Attribute(5, 4, GlUByte, true, 44);
        fixed (ushort* i = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(i, mesh.Indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        Triangles = mesh.Indices.Length / 3;
    }

    public int Triangles { get; }

    static void Attribute(uint slot, int size, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(slot, size, type, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(slot);
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_vao);
        Rlgl.DrawVertexArrayElements(0, Triangles * 3, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_vao);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }
}
