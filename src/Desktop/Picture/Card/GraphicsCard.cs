using System.Runtime.InteropServices;

namespace Clankdown.Desktop.Picture;

/// <summary>The graphics driver's name and functions. Only works once a window is open.</summary>
static unsafe class GraphicsCard
{
    const uint Renderer = 0x1F01;

    static string Library =>
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    /// <summary>The function that finds newer OpenGL functions; on a Mac the library has them all.</summary>
    static string? Guide => OperatingSystem.IsWindows() ? "wglGetProcAddress" : OperatingSystem.IsMacOS() ? null : "glXGetProcAddressARB";

    public static string Name()
    {
        var getString = (delegate* unmanaged<uint, nint>)Find("glGetString");
        string? name = getString == null ? null : Marshal.PtrToStringUTF8(getString(Renderer));
        return name ?? "unknown";
    }

    /// <summary>A function of the driver by its name; 0 if it has none.</summary>
    public static nint Find(string function)
    {
        if (!NativeLibrary.TryLoad(Library, out nint driver))
            return 0;
        if (NativeLibrary.TryGetExport(driver, function, out nint found))
            return found;
        if (Guide is not { } name || !NativeLibrary.TryGetExport(driver, name, out nint guide))
            return 0;

        nint text = Marshal.StringToCoTaskMemUTF8(function);
        found = ((delegate* unmanaged<nint, nint>)guide)(text);
        Marshal.FreeCoTaskMem(text);
        return found;
    }
}
