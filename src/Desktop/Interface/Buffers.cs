using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Vertex buffers for the interface's quads. Raylib flushes its batch at each new window of a list, and after 256 changes of texture. With one buffer
/// the driver would have to finish each time what it has got so far, in the middle of a picture.
/// </summary>
sealed unsafe class Buffers : IDisposable
{
    const int Count = 6, Quads = 2048;      // a picture seldom needs more

    readonly RenderBatch* _batch = (RenderBatch*)NativeMemory.Alloc((nuint)sizeof(RenderBatch));

    public Buffers() => *_batch = Rlgl.LoadRenderBatch(Count, Quads);

    /// <summary>Everything is drawn through them from now on.</summary>
    public void Begin() => Rlgl.SetRenderBatchActive(_batch);

    public void End() => Rlgl.SetRenderBatchActive(null);

    public void Dispose()
    {
        End();                              // a picture that failed has left them in use: Raylib would write into freed memory
        Rlgl.UnloadRenderBatch(*_batch);
        NativeMemory.Free(_batch);
    }
}
