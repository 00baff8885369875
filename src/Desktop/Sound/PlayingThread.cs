using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>
/// The thread on which the sound card asks for samples. On Linux it waits for the sound server, for ever if that has ended meanwhile,
/// and the card cannot be closed before the thread ends. A signal ends the wait.
/// </summary>
static partial class PlayingThread
{
    const int WindowChange = 28;        // a signal that means nothing to whom it does not interrupt
    const int Often = 100;              // ms

    static int _id;

    /// <summary>Called on that thread.</summary>
    public static void Meet()
    {
        if (OperatingSystem.IsLinux())
            Volatile.Write(ref _id, GetThread());
    }

    /// <summary>Does what waits for the thread's end.</summary>
    public static void End(Action close)
    {
        if (!OperatingSystem.IsLinux())
        {
            close();
            return;
        }
        using PosixSignalRegistration heard = PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        using Timer waking = new(static _ => Signal(Environment.ProcessId, Volatile.Read(ref _id), WindowChange), null, Often, Often);
        close();
    }

    [LibraryImport("libc", EntryPoint = "gettid")]
    private static partial int GetThread();

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int Signal(int process, int thread, int signal);
}
