namespace Clankdown.Engine;

/// <summary>Atomic writes: a crash at any moment leaves either the old file or the new one, never half of it.</summary>
public static class SafeFile
{
    const string Next = ".new";
    const string Before = ".old";
    const string Damaged = ".damaged";
    const int Tries = 10, Pause = 30;               // milliseconds

    /// <summary>
    /// Replaces a file and keeps the old one as a backup.
    /// Throws an <see cref="IOException"/> or <see cref="UnauthorizedAccessException"/> and changes nothing if that fails.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string next = path + Next;
        File.Delete(next);          // left by a game that was killed; if that belonged to another user, the file cannot be overwritten
        try
        {
            Fill(next, bytes);
        }
        catch (IOException)
        {
            File.Delete(next);      // an incomplete file must not take up room on a full disk
            throw;
        }
        Retry(() =>
        {
            if (File.Exists(path))
                File.Replace(next, path, path + Before, ignoreMetadataErrors: true);    // in one step: there is a file at every moment
            else
                File.Move(next, path);
            return true;
        });
    }

    public static byte[] ReadAll(string path) => Retry(() => File.ReadAllBytes(path));

    /// <summary>
    /// The file, else its backup; null if there is neither. A file that is damaged or cannot be read is renamed to ".damaged" and
    /// reported. It is never overwritten.
    /// </summary>
    public static byte[]? Read(string path, Func<byte[], bool> whole) => Read(path, whole, out _);

    /// <param name="damaged">
    /// The present name of an unreadable file. If it is still the old one, renaming failed, too: call <see cref="PutAside"/> before writing.
    /// </param>
    public static byte[]? Read(string path, Func<byte[], bool> whole, out string? damaged)
    {
        damaged = null;
        return ReadOne(path, whole, ref damaged) ?? ReadOne(path + Before, whole, ref damaged);
    }

    /// <summary>If a player has replaced the file by a link, the file that it leads to. Otherwise writing would replace the link.</summary>
    public static string Follow(string path)
    {
        FileInfo file = new(path);
        try
        {
            return file.LinkTarget == null ? path : file.ResolveLinkTarget(returnFinalTarget: true)!.FullName;
        }
        catch (IOException)             // links that lead in a circle
        {
            return path;
        }
    }

    static void Fill(string path, ReadOnlySpan<byte> bytes)
    {
        using FileStream file = File.Create(path);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    /// <summary>A virus scanner or a backup program may hold a file for a moment.</summary>
    static T Retry<T>(Func<T> work)
    {
        for (int left = Tries; ; left--)
            try
            {
                return work();
            }
            catch (IOException) when (left > 0)
            {
#pragma warning disable RS0030 // waits for another program, so in the system's time
                Thread.Sleep(Pause);
#pragma warning restore RS0030
            }
    }

    static byte[]? ReadOne(string path, Func<byte[], bool> whole, ref string? damaged)
    {
        if (!File.Exists(path))
            return null;
        if (CacheFile.Read(path) is { } bytes && whole(bytes))
            return bytes;

        string name = Path.GetFileName(path);
        try
        {
            name = PutAside(path);
            Log.Error($"{path} is damaged: it is kept as {name}, and the one before it is taken if there is one.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can be neither read nor renamed, and is not written over: {e.Message}");
        }
        damaged ??= name;
        return null;
    }

    /// <summary>Returns its new name.</summary>
    public static string PutAside(string path)
    {
        string aside = Free(path + Damaged);
        File.Move(path, aside);
        return Path.GetFileName(aside);
    }

    static string Free(string path)
    {
        string free = path;
        for (int i = 2; File.Exists(free); i++)
            free = path + i;
        return free;
    }
}
