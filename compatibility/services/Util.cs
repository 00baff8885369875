using System.Diagnostics.CodeAnalysis;

namespace Clankdown.Compatibility;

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


    // reads whole files

    public static byte[]? ReadAllBytes(string? filePath)
    {
        if (IsFileNotExist(filePath))
        {
            Log.Debug($"{filePath} does not exist.");
            return null;
        }
        return Try(() => SafeFile.ReadAll(filePath!));
    }

    public static byte[]? ReadFile_Bytes(string? filePath, string logPrefix = "QN_Util->>ReadFile_Bytes->>")
    {
        Log.Debug($"{logPrefix}File path : {filePath}");
        return ReadAllBytes(filePath);
    }

    public static string? ReadFile(string? filePath, string logPrefix = "QN_Util->>ReadFile_String->>") => Text(ReadFile_Bytes(filePath, logPrefix));

    /// <summary>A text that ships with the game, trimmed. The path's ending does not matter.</summary>
    public static string? ReadFileFromResourceFolder(string filePath) => Packaged<string>(filePath)?.Trim();

    public static byte[]? ReadFileFromResourceFolder_Bytes(string filePath) => Packaged<byte[]>(filePath);

    static T? Packaged<T>(string filePath) where T : class
    {
        int ending = filePath.LastIndexOf('.');
        string path = ending > 0 ? filePath[..ending] : filePath;
        return Content.Has<T>(path) ? Content.Load<T>(path) : null;
    }

    [return: NotNullIfNotNull(nameof(bytes))]
    internal static string? Text(byte[]? bytes) => bytes == null ? null : ContentFolder.TextOf(bytes);


    // Writes whole files. A crash while writing leaves the old file as it was.

    /// <summary>Writes a file, unless there are no bytes.</summary>
    public static bool WriteFile(string filePath, byte[]? bytes, string logPrefix = "QN_Util->>WriteFile_Bytes->>")
    {
        if (bytes is not { Length: > 0 })
        {
            Log.Debug($"{logPrefix}bytes are null or empty not writing file, path={filePath}");
            return false;
        }
        return Try(() => SafeFile.Write(filePath, bytes), filePath);
    }

    /// <summary>Writes or appends a text. An empty text makes the file empty.</summary>
    public static bool WriteFile(string filePath, string dataToWrite, bool append = false) =>
        Try(() =>
        {
            if (append)
            {
                CreateDirectory(filePath);
                File.AppendAllText(filePath, dataToWrite);
            }
            else
                SafeFile.Write(filePath, Encoding.UTF8.GetBytes(dataToWrite));
        }, filePath);

    /// <summary>Null if there is no file that can be read. A damaged one is renamed, never overwritten.</summary>
    public static T? ReadObjectFromStorage<T>(string fileName) where T : class => ObjectFile.Read<T>(fileName);

    /// <summary>A file in the folder of statistics.</summary>
    public static string CombinePersistancePath(string fileName) => $"{Analytics.Folder}/{fileName}";


    // folders

    /// <summary>Creates the folder that a file belongs in.</summary>
    public static void CreateDirectory(string? filePath)
    {
        string? folder = Path.GetDirectoryName(filePath);
        if (string.IsNullOrEmpty(folder) || Directory.Exists(folder))
            return;

        Try(() => Directory.CreateDirectory(folder));
    }

    /// <summary>Deletes a folder with everything in it.</summary>
    public static bool DeleteFolder(string directoryPath) => Try(() => Directory.Delete(directoryPath, true));


    // times as Unix milliseconds

    /// <summary>Milliseconds of a date, ignoring its time zone.</summary>
    public static long GetMilliSeconds(DateTime dateTime) => (dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>The player's own clock and time zone.</summary>
    public static long GetLocalMilliSeconds() => GetMilliSeconds(Clock.Wall.GetLocalNow().DateTime);

    /// <summary>The time in UTC.</summary>
    public static long GetUnixMilliSeconds() => Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds();

    public static DateTime GetDateFromMillis(double milliseconds) =>
        new DateTime(1970, 1, 1).AddTicks((long)Math.Round(milliseconds, MidpointRounding.AwayFromZero) * TimeSpan.TicksPerMillisecond);

    public static DateTime GetDateFromMillis(string? milliseconds) => GetDateFromMillis(ConvertStringToDouble(milliseconds, 0));

    /// <summary>The last error for each file that could not be written.</summary>
    sealed class Refusals : Dictionary<string, string>;
}
