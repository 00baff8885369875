using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Checks whether a window can open at all. On Linux this has to come first: without a screen the window's library crashes without a message.</summary>
static unsafe class Display
{
    const string Library = "libX11.so.6", TableOfAccents = "XCOMPOSEFILE";

    public static string? Missing { get; } = OperatingSystem.IsLinux() ? Ask() : null;

    /// <summary>The connection stays open: a virtual screen vanishes for a moment when its last one closes, and the next window would not find it.</summary>
    static string? Ask()
    {
        if (!NativeLibrary.TryLoad(Library, out nint x11))
            return $"{Library} is missing: the game needs a desktop with X11 or Xwayland (on Debian and Ubuntu the packages libx11-6 and libgl1).";

        LibrarySettings.Suggest(TableOfAccents, "/dev/null");       // the window would read for 30 ms how accents are typed: nothing is typed here
        nint screen = ((delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay"))(0);
        return screen == 0 ? "No screen answers: the game needs a desktop with X11 or Xwayland." : null;
    }
}
