using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>
/// Where the processor draws, textures lie in the program's own memory, and the system hands out new memory page by page while a picture waits: a fiftieth of a
/// second for a large texture. So a worker touches blocks ahead, and each is given back just before a texture is made, which takes its place.
/// Only the thread that draws takes and returns them: others may have a heap of their own.
/// </summary>
sealed unsafe class TouchedMemory : IDisposable
{
    const int Block = 12 * 1024 * 1024, Blocks = 2;     // as much as the largest picture of the interface takes; a new screen may need two at once
    const int Pause = 100;                              // milliseconds: the picture that takes a block needs the processor itself

    readonly Queue<Task<nint>> _blocks = [];

    public TouchedMemory() => Touch();

    /// <summary>Whether pages may open at any moment.</summary>
    public bool IsNeeded
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                SystemHeap.Keep();
                Touch();
            }
            else
                Dispose();
        }
    } = true;

    /// <summary>Makes a texture in a place that is ready.</summary>
    public T Place<T>(Func<T> make)
    {
        if (_blocks.TryPeek(out Task<nint>? block) && block.IsCompleted)
            Free(_blocks.Dequeue());
        T made = make();
        Touch();
        return made;
    }

    public void Dispose()
    {
        foreach (Task<nint> block in _blocks)
            block.ContinueWith(Free, TaskScheduler.Default);
        _blocks.Clear();
    }

    static void Free(Task<nint> block) => NativeMemory.Free((void*)block.Result);

    void Touch()
    {
        while (IsNeeded && _blocks.Count < Blocks)
        {
            void* block = NativeMemory.Alloc(Block);
            _blocks.Enqueue(Task.Delay(Pause).ContinueWith(_ =>
            {
                NativeMemory.Clear(block, Block);
                return (nint)block;
            }, TaskScheduler.Default));
        }
    }
}
