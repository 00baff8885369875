namespace Clankdown.Desktop;

/// <summary>Where this player's files are stored: a data directory for each purpose.</summary>
/// <param name="Saves">Progress and settings.</param>
/// <param name="Cache">Things that can be made again: sounds and pictures.</param>
/// <param name="Pictures">The player's screenshots. Created with the first one.</param>
public sealed record Folders(string Saves, string Logs, string Cache, string Pictures)
{
    const string Name = "Clankdown";

    /// <summary>File locking: a running game keeps this open.</summary>
    public string Held => Path.Combine(Saves, "running");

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
            string local = Path.Combine(Place(Environment.SpecialFolder.LocalApplicationData), Name);
            return new(Path.Combine(Place(Environment.SpecialFolder.ApplicationData), Name), Path.Combine(local, "logs"), Path.Combine(local, "cache"), pictures);
        }
        if (OperatingSystem.IsMacOS())
        {
            string library = Path.Combine(home, "Library");
            return new(Path.Combine(library, "Application Support", Name), Path.Combine(library, "Logs", Name), Path.Combine(library, "Caches", Name), pictures);
        }
        string name = Name.ToLowerInvariant();
        return new(
            Path.Combine(Given("XDG_DATA_HOME") ?? Path.Combine(home, ".local", "share"), name),
            Path.Combine(Given("XDG_STATE_HOME") ?? Path.Combine(home, ".local", "state"), name),
            Path.Combine(Given("XDG_CACHE_HOME") ?? Path.Combine(home, ".cache"), name),
            pictures);
    }

    /// <summary>Creates them all; returns why one of them cannot be used, and what to do.</summary>
    public string? Make()
    {
        foreach (string folder in (string[])[Saves, Logs, Cache])
            try
            {
                Directory.CreateDirectory(folder);
                new FileStream(Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose).Dispose();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return $"Clankdown cannot write to {folder}: {e.Message.TrimEnd('.')}. Make the folder writable, or choose another one with --data-dir FOLDER.";
            }
        return null;
    }

    /// <summary>
    /// Makes this game the single instance on its saves: two would overwrite each other's progress. Null if another game has them.
    /// </summary>
    public IDisposable? Hold()
    {
        foreach (FileAccess access in (FileAccess[])[FileAccess.Write, FileAccess.Read])
            try
            {
                return new FileStream(Held, FileMode.OpenOrCreate, access, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException)
            {
                return null;
            }
            catch (UnauthorizedAccessException)
            {
                // left by another user's game, such as root's: it can still be read
            }
        return null;
    }

    /// <summary>Also refuses a missing one, which would be created empty, wherever the game was started.</summary>
    static string Place(Environment.SpecialFolder folder) => Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>A relative path counts as not given.</summary>
    static string? Given(string variable) => Environment.GetEnvironmentVariable(variable) is { } folder && Path.IsPathRooted(folder) ? folder : null;
}
