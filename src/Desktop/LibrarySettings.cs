using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>What Linux libraries read from the environment.</summary>
static partial class LibrarySettings
{
    /// <summary>What the player has set himself counts more. Best called early: libraries may read while others of their threads would write.</summary>
    public static void Suggest(string name, string value)
    {
        if (OperatingSystem.IsLinux())
            _ = Set(name, value, 0);
    }

    /// <summary>The runtime's own call reaches only the game's code.</summary>
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Set(string name, string value, int overwrite);
}
