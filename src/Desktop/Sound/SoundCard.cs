namespace Clankdown.Desktop;

/// <summary>Whether there is anything to play sounds on.</summary>
static class SoundCard
{
    /// <summary>Whether there is a sound card. On Linux a missing one is best found out here: the system's library would print a page of errors.</summary>
    public static bool IsThere =>
        !OperatingSystem.IsLinux()
        || Has("PULSE_SERVER") || Has("ALSA_CONFIG_PATH")
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { } user
            && (File.Exists(Path.Combine(user, "pulse/native")) || File.Exists(Path.Combine(user, "pipewire-0")))
        || Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any();

    static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
