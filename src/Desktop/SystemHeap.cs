using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Settings of the system's memory allocator, which the graphics driver and other libraries use. It does nothing on other systems than Linux.</summary>
static unsafe partial class SystemHeap
{
    // what can be set
    const int MostSpare = -1, Growth = -2, LeastOwnPlace = -3, MostHeaps = -8;

    // bytes
    const int Page = 4096;
    const int SmallOwnPlace = 512 * 1024, LargeOwnPlace = 32 * 1024 * 1024;         // the system allows no larger one
    const int UsualGrowth = 128 * 1024, GrowthAhead = 192 * 1024 * 1024;            // a long way through the menus takes as much
    const int Spare = 2 * 1024 * 1024;
    const int Plenty = 1024 * 1024 * 1024;                                          // more than the whole game takes

    const int Gaps = 12, Gap = 8 * 1024 * 1024;                                     // as large as textures of the interface

    // what can be advised
    const int NotNeeded = 4, HugePages = 14;

    static bool _keeps;

    /// <summary>
    /// By default Linux gives each thread a heap of its own, whose freed memory no other can use: 20 to 30 MB of a fight.
    /// Called before the window opens: what its driver takes comes in large pieces, too.
    /// </summary>
    public static void Share()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _ = SetOption(MostHeaps, 1);
        Keep();
    }

    /// <summary>
    /// From now on what is freed stays for the next, and new memory comes in huge pages. By itself the system hands it out in pages of 4 KB, each when
    /// it is first touched. Where the processor draws, textures lie in this memory: then the first picture takes a tenth of a second longer, and each
    /// page of the menu a fiftieth.
    /// </summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux() || _keeps)
            return;

        _keeps = true;
        _ = SetOption(LeastOwnPlace, LargeOwnPlace);
        _ = SetOption(MostSpare, int.MaxValue);
        if (IsPlenty())
            GrowAhead();
    }

    /// <summary>
    /// Gives large things places of their own, which go back to the system when they are freed: beside small ones they would leave gaps. For machines whose
    /// graphics card keeps the textures.
    /// </summary>
    public static void Part()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _ = SetOption(LeastOwnPlace, SmallOwnPlace);
        GiveBack();
    }

    /// <summary>
    /// Gives back to the system what large textures have left, beside the game: fills these gaps, then says that nobody needs what is in there.
    /// Small gaps stay: without them the next pictures would wait for new memory.
    /// </summary>
    public static void GiveBackGaps()
    {
        if (!OperatingSystem.IsLinux() || !_keeps || !IsPlenty())
            return;

        nint[] fillings = [.. Enumerable.Range(0, Gaps).Select(_ => (nint)NativeMemory.Alloc(Gap))];
        Task.Run(() =>
        {
            foreach (nint filling in fillings)
            {
                _ = Advise((void*)((filling + Page) & -Page), Gap - Page * 2, NotNeeded);
                NativeMemory.Free((void*)filling);
            }
        });
    }

    /// <summary>Returns free memory to the system. Threads older than the program have heaps of their own: those do so when they free something.</summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux())
            return;

        _keeps = false;
        _ = SetOption(MostSpare, Spare);
        _ = Trim(0);
    }

    /// <summary>Where a program may only ask for so much, touched or not, growing ahead would take from the game what it needs later.</summary>
    static bool IsPlenty()
    {
        try
        {
            NativeMemory.Free(NativeMemory.Alloc(Plenty));
            return true;
        }
        catch (OutOfMemoryException)
        {
            return false;
        }
    }

    /// <summary>Only memory that the heap already has can be asked to come in huge pages. Until it is touched it costs nothing.</summary>
    static void GrowAhead()
    {
        _ = SetOption(Growth, GrowthAhead);
        void* piece = NativeMemory.Alloc(LargeOwnPlace - Page);                     // more than is left: the heap grows
        _ = SetOption(Growth, UsualGrowth);
        _ = Advise((void*)((nint)piece & -Page), GrowthAhead, HugePages);
        NativeMemory.Free(piece);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(void* start, nint bytes, int advice);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
