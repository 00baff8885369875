using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Raylib's log, with the graphics driver's messages about shaders.</summary>
static unsafe class LibraryLog
{
    static Action<string>? s_listener;

    /// <summary>Runs an action, and passes on each message that is logged meanwhile.</summary>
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
