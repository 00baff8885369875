using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Where the graphics driver and other libraries take their memory.</summary>
static partial class SystemHeap
{
    const int MostHeaps = -8;

    /// <summary>Linux would give each thread a heap of its own, and what one has freed no other could use: 20 to 30 MB of a fight.</summary>
    public static void Share()
    {
        if (OperatingSystem.IsLinux())
            _ = SetOption(MostHeaps, 1);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
