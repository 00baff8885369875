using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Environment variables for a native library on Linux.</summary>
static partial class LibrarySettings
{
    /// <summary>The player's own settings take precedence. Call it early: libraries may read them on other threads later.</summary>
    public static void Suggest(string name, string value)
    {
        if (OperatingSystem.IsLinux())
            _ = Set(name, value, 0);
    }

    /// <summary>The runtime's own method only reaches the game's code.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Set(string name, string value, int overwrite);
}
