using Clankdown.Art;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws all billboards of a frame in one draw call.</summary>
sealed unsafe class QuadBatch : IDisposable
{
    const int GlFloat = 0x1406;

    readonly uint _vao, _vertices, _indices;

    public QuadBatch()
    {
        _vao = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_vao);
        _vertices = Rlgl.LoadVertexBuffer(null, Quads.Capacity * 4 * sizeof(QuadVertex), true);
        uint slot = 0;
        int at = 0;
        foreach (int size in (int[])[3, 3, 4, 3])                       // place, texture coordinates with kind, colour, body
        {
            Rlgl.SetVertexAttribute(slot, size, GlFloat, false, sizeof(QuadVertex), at);
            Rlgl.EnableVertexAttribute(slot);
            slot++;
            at += size * sizeof(float);
        }
        int[] corners = [0, 1, 2, 0, 2, 3];
        ushort[] indices = [.. Enumerable.Range(0, Quads.Capacity * 6).Select(i => (ushort)(i / 6 * 4 + corners[i % 6]))];
        fixed (ushort* p = indices)
            _indices = Rlgl.LoadVertexBufferElement(p, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Draw(Gpu gpu, Quads quads)
    {
        if (quads.Count == 0)
            return;

        fixed (QuadVertex* p = quads.Vertices)
            Rlgl.UpdateVertexBuffer(_vertices, p, quads.Count * 4 * sizeof(QuadVertex), 0);
        Rlgl.EnableVertexArray(_vao);
        Rlgl.DrawVertexArrayElements(0, quads.Count * 6, null);
        gpu.Count(quads.Count * 2);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_vao);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }
}
