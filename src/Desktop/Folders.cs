namespace Clankdown.Desktop;

/// <summary>Where this player's files are stored: a data directory for each purpose.</summary>
/// <param name="Saves">Progress and settings.</param>
/// <param name="Cache">Robots that were computed once, and can be computed again.</param>
/// <param name="Pictures">The player's screenshots. Created with the first one.</param>
public sealed record Folders(string Saves, string Logs, string Cache, string Pictures)
{
    const string Name = "Clankdown";

    /// <summary>The lock file: a running game keeps it open.</summary>
    public string LockFile => Path.Combine(Saves, "running");

    public static Folders Below(string folder)
    {
        folder = Path.GetFullPath(folder);
        return new(folder, Path.Combine(folder, "logs"), Path.Combine(folder, "cache"), Path.Combine(folder, "pictures"));
    }

    /// <summary>The folders that the operating system suggests.</summary>
    public static Folders OfThisSystem()
    {
        string home = Place(Environment.SpecialFolder.UserProfile);
        string pictures = Path.Combine(Place(Environment.SpecialFolder.MyPictures), Name);
        if (OperatingSystem.IsWindows())
        {
            string saves = Path.Combine(Place(Environment.SpecialFolder.ApplicationData), Name);
            string local = Path.Combine(Place(Environment.SpecialFolder.LocalApplicationData), Name);
            return new(saves, Path.Combine(local, "logs"), Path.Combine(local, "cache"), pictures);
        }
        if (OperatingSystem.IsMacOS())
        {
            string library = Path.Combine(home, "Library");
            return new(
                Path.Combine(library, "Application Support", Name),
                Path.Combine(library, "Logs", Name),
                Path.Combine(library, "Caches", Name),
                pictures);
        }
        string name = Name.ToLowerInvariant();
        return new(
            Path.Combine(Given("XDG_DATA_HOME") ?? Path.Combine(home, ".local", "share"), name),
            Path.Combine(Given("XDG_STATE_HOME") ?? Path.Combine(home, ".local", "state"), name),
            Path.Combine(Given("XDG_CACHE_HOME") ?? Path.Combine(home, ".cache"), name),
            pictures);
    }

    /// <summary>Creates all folders. Returns an error message if one cannot be used, or null.</summary>
    public string? Make()
    {
        foreach (string folder in (string[])[Saves, Logs, Cache])
            try
            {
                Directory.CreateDirectory(folder);
                string probe = Path.Combine(folder, Path.GetRandomFileName());
                new FileStream(probe, FileMode.CreateNew, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose).Dispose();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return $"Clankdown cannot write to {folder}: {e.Message.TrimEnd('.')}. Make the folder writable, or choose another one with --data-dir FOLDER.";
            }
        return null;
    }

    /// <summary>Locks the saves (single instance): two games would overwrite each other's progress. Null if another game has locked them.</summary>
    public IDisposable? Hold()
    {
        foreach (FileAccess access in (FileAccess[])[FileAccess.Write, FileAccess.Read])
            try
            {
                return new FileStream(LockFile, FileMode.OpenOrCreate, access, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException)
            {
                return null;
            }
            catch (UnauthorizedAccessException)
            {
                // left behind by another user's game, such as root's: it can still be opened for reading
            }
        return null;
    }

    /// <summary>The path even if the folder does not exist yet; otherwise it would be "", which is the current directory.</summary>
    static string Place(Environment.SpecialFolder folder) => Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>Null if the variable is not set, or relative, which the standard forbids.</summary>
    static string? Given(string variable) => Environment.GetEnvironmentVariable(variable) is { } folder && Path.IsPathRooted(folder) ? folder : null;
}
