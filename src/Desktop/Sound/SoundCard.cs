using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Whether there is an audio device to play sounds on.</summary>
static partial class SoundCard
{
    const string MillisecondsAhead = "50";      // hardly more than a picture takes to the eye

    /// <summary>Whether there is a sound card. On Linux this is checked first: without one the system's library would print a page of errors.</summary>
    public static bool IsThere =>
        OperatingSystem.IsWindows() ? CountDevices() > 0
        : !OperatingSystem.IsLinux()
        || Has("PULSE_SERVER") || Has("ALSA_CONFIG_PATH")
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } user
            && (File.Exists(Path.Combine(user, "pulse/native")) || File.Exists(Path.Combine(user, "pipewire-0")))
        || Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();

    /// <summary>
    /// Asks the Linux sound server for a longer buffer: a little more audio latency, but no buffer underrun when all cores are busy.
    /// By itself the sound's library would ask for 25 ms.
    /// </summary>
    public static void WorkAhead() => LibrarySettings.Suggest("PULSE_LATENCY_MSEC", MillisecondsAhead);

    static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport("winmm", EntryPoint = "waveOutGetNumDevs")]
    private static partial uint CountDevices();
}
