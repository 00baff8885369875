using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Where the graphics driver and other libraries take their memory.</summary>
static partial class SystemHeap
{
    const int MostHeaps = -8, LeastOwnPlace = -3;
    const int OwnPlace = 512 * 1024;        // bytes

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

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
