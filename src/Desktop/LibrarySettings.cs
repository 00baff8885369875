using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Environment variables for native libraries on Linux.</summary>
static partial class LibrarySettings
{
    /// <summary>Sets a variable unless the player has set it. Call it early: libraries may read it on other threads later.</summary>
    public static void Suggest(string name, string value)
    {
        if (OperatingSystem.IsLinux())
            _ = Set(name, value, 0);
    }

    /// <summary>.NET's own method does not change what native libraries see.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Set(string name, string value, int overwrite);
}
