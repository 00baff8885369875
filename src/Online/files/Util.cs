namespace Clankdown.Online;

/// <summary>
/// Helpers for everything that talks to the live services. A missing or broken file, a bad text or a failed conversion gives null, false,
/// 0 or the caller's default, and a line in the log.
/// </summary>
public static partial class Util
{
    /// <summary>An empty file counts as missing.</summary>
    public static bool IsFileExist(string? filePath) => !string.IsNullOrEmpty(filePath) && new FileInfo(filePath) is { Exists: true, Length: > 0 };

    public static bool IsFileNotExist(string? filePath) => !IsFileExist(filePath);

    public static bool DeleteFile(string filePath) => File.Exists(filePath) && Try(() => File.Delete(filePath));

    /// <summary>The path of a file in a folder, for a name from outside; null if it would lead out of the folder.</summary>
    public static string? PathBelow(string folder, string name)
    {
        if (name.Contains('\0'))
            return null;        // no path at all

        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) && path.Length > root.Length ? path : null;
    }

    /// <summary>Runs it, and returns the default if a file or folder did not allow it.</summary>
    internal static T? Try<T>(Func<T> work)
    {
        T? result = default;
        Try(() => { result = work(); });
        return result;
    }

    /// <param name="file">
    /// What is written. The log says, once for each reason, that it failed: also in the released game, or nobody finds out why it forgets.
    /// </param>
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
                Debug.LogException(e);
            else if (App.State<Refusals>() is var told && told.GetValueOrDefault(file) != e.Message)
                Log.Error($"{file} cannot be written: {told[file] = e.Message}");
            return false;
        }
    }

    /// <summary>The last error for each file.</summary>
    sealed class Refusals : Dictionary<string, string>;
}
