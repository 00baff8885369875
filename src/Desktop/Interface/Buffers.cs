using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Vertex buffers for the interface's quads. Raylib flushes its batch several times in a frame: at each new clipping window, and after 256 changes
/// of texture. With a single buffer, the driver would have to finish drawing each time before the buffer can be filled again.
/// </summary>
sealed unsafe class Buffers : IDisposable
{
    const int Count = 6, Quads = 2048;      // a frame seldom needs more

    readonly RenderBatch* _batch = (RenderBatch*)NativeMemory.Alloc((nuint)sizeof(RenderBatch));

    public Buffers() => *_batch = Rlgl.LoadRenderBatch(Count, Quads);

    /// <summary>Raylib draws with these buffers from now on.</summary>
    public void Begin() => Rlgl.SetRenderBatchActive(_batch);

    public void End() => Rlgl.SetRenderBatchActive(null);

    public void Dispose()
    {
        End();                              // after an error they may still be in use: Raylib would write into freed memory
        Rlgl.UnloadRenderBatch(*_batch);
        NativeMemory.Free(_batch);
    }
}
