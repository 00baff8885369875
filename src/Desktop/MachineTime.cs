using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>The system clock. Its timestamps include the time that the computer sleeps, so energy recharges meanwhile.</summary>
sealed partial class MachineTime : TimeProvider
{
    const int BootTimeOfLinux = 7, MonotonicOfMac = 6;
    const long NanosecondsPerSecond = 1_000_000_000;

    record struct Moment(nint Seconds, nint Nanoseconds);

    public override long TimestampFrequency => OperatingSystem.IsWindows() ? base.TimestampFrequency : NanosecondsPerSecond;

    /// <summary>Only on Windows do .NET's own timestamps include sleep.</summary>
    public override long GetTimestamp()
    {
        if (OperatingSystem.IsWindows())
            return base.GetTimestamp();

        _ = Read(OperatingSystem.IsMacOS() ? MonotonicOfMac : BootTimeOfLinux, out Moment now);
        return now.Seconds * NanosecondsPerSecond + now.Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment now);
}
