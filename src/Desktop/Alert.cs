using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>An error message in a window: after a double click, nobody sees what a program prints.</summary>
static partial class Alert
{
    const uint ErrorIcon = 0x10, ParentProcess = uint.MaxValue, DiskFile = 1, Pipe = 3;

    static readonly int[] StandardStreams = [-10, -11, -12];
    static readonly string[] ScriptOfMac = ["-e", "on run words", "-e", "display alert \"Clankdown\" message (item 1 of words)", "-e", "end run"];

    /// <summary>On Windows, a program with a window has no console: it writes to that of its parent process.</summary>
    public static void JoinTerminal()
    {
        if (!OperatingSystem.IsWindows())
            return;

        (int Stream, nint Handle)[] handles = [.. StandardStreams.Select(stream => (stream, GetStdHandle(stream)))];
        var redirected = Array.FindAll(handles, to => GetFileType(to.Handle) is DiskFile or Pipe);
        _ = AttachConsole(ParentProcess);
        foreach ((int stream, nint handle) in redirected)       // attaching has undone a "> FILE"
            SetStdHandle(stream, handle);
    }

    public static void Show(string text)
    {
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows() && GetConsoleWindow() == 0)
            _ = MessageBox(0, text, "Clankdown", ErrorIcon);
        else if (OperatingSystem.IsMacOS() && Environment.GetEnvironmentVariable("TERM") == null)
            Process.Start("/usr/bin/osascript", [.. ScriptOfMac, text]).WaitForExit();
        else if (OperatingSystem.IsLinux() && Console.IsErrorRedirected)
            Notify(text);
    }

    static void Notify(string text)
    {
        try
        {
            Process.Start("notify-send", ["--", "Clankdown", text]);
        }
        catch (Win32Exception)
        {
            // most desktops have it, but not all
        }
    }

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int stream);

    [LibraryImport("kernel32")]
    private static partial int SetStdHandle(int stream, nint file);

    [LibraryImport("kernel32")]
    private static partial uint GetFileType(nint file);

    [LibraryImport("kernel32")]
    private static partial nint GetConsoleWindow();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint look);
}
