using System.Runtime.InteropServices;

namespace Clankdown.Desktop;

/// <summary>Whether there is an audio device to play sounds on.</summary>
static partial class SoundCard
{
    const string MillisecondsAhead = "50";      // about as long as a frame takes to reach the screen

    /// <summary>Whether there is a sound card. Without this check, Linux prints a page of errors if there is none.</summary>
    public static bool IsThere
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return CountDevices() > 0;
            if (!OperatingSystem.IsLinux() || Has("PULSE_SERVER") || Has("ALSA_CONFIG_PATH"))
                return true;
            string? user = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR");
            if (user != null && (File.Exists(Path.Combine(user, "pulse/native")) || File.Exists(Path.Combine(user, "pipewire-0"))))
                return true;
            return Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();
        }
    }

    /// <summary>Asks the Linux sound server for a longer buffer than the usual 25 ms: a little more latency, but no buffer underrun when all cores are busy.</summary>
    public static void WorkAhead() => LibrarySettings.Suggest("PULSE_LATENCY_MSEC", MillisecondsAhead);

    static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport("winmm", EntryPoint = "waveOutGetNumDevs")]
    private static partial uint CountDevices();
}
