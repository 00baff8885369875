using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Where the graphics driver and other libraries take their memory.</summary>
static partial class SystemHeap
{
    const int MostHeaps = -8, LeastOwnPlace = -3, MostSpare = -1;
    const int OwnPlace = 512 * 1024;        // bytes
    const int Piece = 16 * 1024 * 1024, Pieces = 5;
    const int Spare = 2 * 1024 * 1024;      // of each heap

    /// <summary>
    /// Linux would give each thread a heap of its own, and what one has freed no other could use: 20 to 30 MB of a fight.
    /// As much would stay in gaps where a menu's textures were: large things have places of their own, which go back to the system.
    /// </summary>
    public static void Share()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _ = SetOption(MostHeaps, 1);
        _ = SetOption(LeastOwnPlace, OwnPlace);
    }

    /// <summary>
    /// Where the processor draws, textures lie in this memory, and the system hands it out page by page while a picture waits: half a tenth of a second
    /// for a large one. So a worker fetches ahead what the way into the menu takes, and what is freed stays for the next.
    /// </summary>
    public static unsafe void Fetch()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _ = SetOption(LeastOwnPlace, 2 * Piece);
        Keep();
        void*[] pieces = new void*[Pieces];
        for (int i = 0; i < Pieces; i++)
            pieces[i] = NativeMemory.Alloc(Piece);
        Task.Run(() =>
        {
            foreach (void* piece in pieces)
            {
                NativeMemory.Clear(piece, Piece);
                NativeMemory.Free(piece);
            }
        });
    }

    /// <summary>From now on what is freed stays for the next.</summary>
    public static void Keep()
    {
        if (OperatingSystem.IsLinux())
            _ = SetOption(MostSpare, int.MaxValue);
    }

    /// <summary>Gives back to the system what is free. Older threads than the program have heaps of their own: those do so when they free something.</summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _ = SetOption(MostSpare, Spare);
        _ = Trim(0);
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
