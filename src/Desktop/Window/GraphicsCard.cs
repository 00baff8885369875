/*
 * Asks the system's OpenGL library for its renderer string, through a function pointer looked up
 * by name, and falls back to "unknown" if the library or the function cannot be found.
 */
using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>What the driver says about itself. Only once a window is open.</summary>
static unsafe class GraphicsCard
{
    const uint Renderer = 0x1F01;

    static string Library =>
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    public static string Name()
    {
        if (!NativeLibrary.TryLoad(Library, out nint driver) || !NativeLibrary.TryGetExport(driver, "glGetString", out nint ask))
            return "unknown";
        // glGetString returns null while no context is current, which also gives "unknown".
        return Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(Renderer)) ?? "unknown";
    }
}
