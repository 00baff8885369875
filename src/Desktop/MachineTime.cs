using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>The machine's date and clock. The clock runs on while the machine sleeps: when the lid opens in the morning, it is a new day.</summary>
sealed partial class MachineTime : TimeProvider
{
    const int BootTimeOfLinux = 7, MonotonicOfMac = 6;
    const long NanosecondsOfSecond = 1_000_000_000;

    record struct Moment(nint Seconds, nint Nanoseconds);

    public override long TimestampFrequency => OperatingSystem.IsWindows() ? base.TimestampFrequency : NanosecondsOfSecond;

    /// <summary>A time that runs on while the machine sleeps. Only Windows counts its sleep by itself.</summary>
    public override long GetTimestamp()
    {
        if (OperatingSystem.IsWindows())
            return base.GetTimestamp();

        _ = Read(OperatingSystem.IsMacOS() ? MonotonicOfMac : BootTimeOfLinux, out Moment now);
        return now.Seconds * NanosecondsOfSecond + now.Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment now);
}
