using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>
/// The thread on which the sound card asks for samples. On Linux it waits for the sound server, even if that has ended, and the card
/// cannot be closed before the thread ends. A signal interrupts the wait.
/// </summary>
static partial class PlayingThread
{
    const int WindowChange = 28;        // SIGWINCH, which is ignored by default
    const int Interval = 100;           // ms between two signals

    static int _id;

    /// <summary>Called on that thread, to remember its id.</summary>
    public static void Remember()
    {
        if (OperatingSystem.IsLinux())
            Volatile.Write(ref _id, GetThread());
    }

    /// <summary>Closes the card, and interrupts the thread until it has ended.</summary>
    public static void End(Action close)
    {
        if (!OperatingSystem.IsLinux())
        {
            close();
            return;
        }
        using PosixSignalRegistration heard = PosixSignalRegistration.Create(PosixSignal.SIGWINCH, static _ => { });
        using Timer waking = new(static _ => Signal(Environment.ProcessId, Volatile.Read(ref _id), WindowChange), null, Interval, Interval);
        close();
    }

    [LibraryImport("libc", EntryPoint = "gettid")]
    private static partial int GetThread();

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int Signal(int process, int thread, int signal);
}
