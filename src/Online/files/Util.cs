using System.Globalization;

namespace Clankdown.Online;

/// <summary>
/// Helpers for files. They do not throw for a missing or broken file, a bad text or a failed conversion,
/// but log it and return null, false, 0 or the caller's default.
/// </summary>
public static partial class Util
{
    /// <summary>An empty file counts as missing.</summary>
    public static bool IsFileExist(string? filePath) => !string.IsNullOrEmpty(filePath) && new FileInfo(filePath) is { Exists: true, Length: > 0 };

    public static bool IsFileNotExist(string? filePath) => !IsFileExist(filePath);

    /// <summary>The default for what is no number.</summary>
    public static double ConvertStringToDouble(string? value, double defaultValue) =>
        double.TryParse(value, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double number) ? number : defaultValue;

    /// <summary>Returns the result, or the default if a file or folder could not be accessed.</summary>
    internal static T? Try<T>(Func<T> work)
    {
        T? result = default;
        Try(() => { result = work(); });
        return result;
    }

    /// <summary>Returns false if a file or folder could not be accessed.</summary>
    /// <param name="file">The file that is written. A failure is logged once for each reason, in released builds, too.</param>
    internal static bool Try(Action work, string? file = null)
    {
        try
        {
            work();
            if (file != null)
                App.State<Refusals>().Remove(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            if (file == null)
                Log.Debug(e.Message);
            else
                ReportOnce(file, e.Message);
            return false;
        }
    }

    static void ReportOnce(string file, string reason)
    {
        Refusals known = App.State<Refusals>();
        if (known.GetValueOrDefault(file) == reason)
            return;

        known[file] = reason;
        Log.Error($"{file} cannot be written: {reason}");
    }

    /// <summary>The last error for each file that could not be written.</summary>
    sealed class Refusals : Dictionary<string, string>;
}
