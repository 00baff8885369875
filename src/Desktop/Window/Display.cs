using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Checks whether a window can open at all. Without this check, Raylib crashes without a message on a Linux system that has no display.</summary>
static unsafe class Display
{
    const string Library = "libX11.so.6", ComposeFile = "XCOMPOSEFILE";

    /// <summary>An error message if no window can open, or null.</summary>
    public static string? Missing { get; } = OperatingSystem.IsLinux() ? Connect() : null;

    /// <summary>The connection stays open: a virtual display restarts when its last connection closes, and the window would not find it.</summary>
    static string? Connect()
    {
        if (!NativeLibrary.TryLoad(Library, out nint x11))
            return $"{Library} is missing: the game needs a desktop with X11 or Xwayland (on Debian and Ubuntu the packages libx11-6 and libgl1).";

        LibrarySettings.Suggest(ComposeFile, "/dev/null");      // saves 30 ms: the table of key sequences for accents is not needed
        var openDisplay = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        return openDisplay(0) == 0 ? "No display was found: the game needs a desktop with X11 or Xwayland." : null;
    }
}
