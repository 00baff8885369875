using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>What the window's library logs: also what the graphics driver says of a shader.</summary>
static unsafe class LibraryLog
{
    static Action<string>? s_listener;

    /// <summary>Passes on every message at once, as long as something runs.</summary>
    public static void Listen(Action<string> listener, Action during)
    {
        s_listener = listener;
        Raylib.SetTraceLogCallback(&Hear);
        during();
        Raylib.SetTraceLogCallback(null);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values) => s_listener!(Logging.GetLogMessage((nint)text, (nint)values));
}
