using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>What the graphics driver says of a shader that it compiles.</summary>
static unsafe class DriverWords
{
    static readonly List<string> Heard = [];

    public static string[] During(Action compile)
    {
        Heard.Clear();
        Raylib.SetTraceLogCallback(&Hear);
        compile();
        Raylib.SetTraceLogCallback(null);
        return [.. Heard];
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values) => Heard.Add(Logging.GetLogMessage((nint)text, (nint)values));
}
