namespace Clankdown.Online;

/// <summary>
/// The toolbox of all that talks to the live services. A missing or broken file, a bad text or a failed conversion gives null, false,
/// 0 or the caller's default, and a line in the log.
/// </summary>
public static partial class Util
{
    /// <summary>An empty file counts as none.</summary>
    public static bool IsFileExist(string? filePath) => !string.IsNullOrEmpty(filePath) && new FileInfo(filePath) is { Exists: true, Length: > 0 };

    public static bool IsFileNotExist(string? filePath) => !IsFileExist(filePath);

    public static long GetFileSize(string? filePath) => IsFileExist(filePath) ? new FileInfo(filePath!).Length : 0;

    public static bool DeleteFile(string filePath) => File.Exists(filePath) && Try(() => File.Delete(filePath));

    /// <summary>Where a name from outside lies in a folder; null when it would lead out of it.</summary>
    public static string? PathBelow(string folder, string name)
    {
        if (name.Contains('\0'))
            return null;        // no path at all

        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) && path.Length > root.Length ? path : null;
    }

    /// <summary>The default when a file or folder did not allow it.</summary>
    internal static T? Try<T>(Func<T> work)
    {
        T? result = default;
        Try(() => { result = work(); });
        return result;
    }

    /// <param name="file">
    /// What is written. The log tells, once for each reason, that it cannot be: also in the game that players have, or nobody finds out why it forgets.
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

    /// <summary>Why each file could not be written the last time.</summary>
    sealed class Refusals : Dictionary<string, string>;
}
