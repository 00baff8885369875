using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// What carries quads to the graphics card. Raylib sends them at each new window of a list, and after 256 changes of texture. With its one buffer the driver
/// would have to finish each time what it has got so far, in the middle of a picture.
/// </summary>
sealed unsafe class Buffers : IDisposable
{
    const int Count = 6, Quads = 2048;      // a picture seldom needs more

    readonly RenderBatch* _batch = (RenderBatch*)NativeMemory.Alloc((nuint)sizeof(RenderBatch));

    public Buffers() => *_batch = Rlgl.LoadRenderBatch(Count, Quads);

    /// <summary>All that is drawn from now on goes through them.</summary>
    public void Begin() => Rlgl.SetRenderBatchActive(_batch);

    public void End() => Rlgl.SetRenderBatchActive(null);

    public void Dispose()
    {
        Rlgl.UnloadRenderBatch(*_batch);
        NativeMemory.Free(_batch);
    }
}
