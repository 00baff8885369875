/*
 * Asks kernel32 for the locale name on Windows and environment variables elsewhere; where the
 * answer is null, Name falls back to "en-US". Nothing is cached, so each read of Name asks again.
 */
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Clankdown.Desktop;

/// <summary>The player's language and country, from the operating system.</summary>
static partial class SystemLocale
{
    const string Default = "en-US";
    const int LongestName = 85;

    /// <summary>Such as "de-AT".</summary>
    public static string Name => (OperatingSystem.IsWindows() ? OfWindows() : OfEnvironment()) ?? Default;

    static unsafe string? OfWindows()
    {
        char* name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 0 ? new(name) : null;
    }

    /// <summary>From the first variable that is set, such as "de_AT.UTF-8".</summary>
    static string? OfEnvironment()
    {
        string? set = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
            .Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value));
        // The pattern is not anchored at its end: "de_AT.UTF-8" gives "de-AT". A value such as "C"
        // or "POSIX" does not match and gives null, as does no value.
        return LanguageAndCountry().Match(set ?? "") is { Success: true } match ? $"{match.Groups[1].Value}-{match.Groups[2].Value}" : null;
    }

    [GeneratedRegex("^([a-z]{2,3})_([A-Z]{2})")]
    private static partial Regex LanguageAndCountry();

    [LibraryImport("kernel32")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int length);
}
