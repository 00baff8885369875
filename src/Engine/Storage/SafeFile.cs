namespace Clankdown.Engine;

/// <summary>Files that a crash at any moment leaves whole: as they were, or as they were to be.</summary>
public static class SafeFile
{
    const string Next = ".new";
    const string Before = ".old";
    const string Damaged = ".damaged";
    const long MostBytes = 64 << 20;                // no file that this game writes is as large
    const int Tries = 10, Pause = 30;               // milliseconds

    /// <summary>
    /// Replaces a file and keeps the one before.
    /// Throws an <see cref="IOException"/> or <see cref="UnauthorizedAccessException"/> and changes nothing if it cannot.
    /// </summary>
    /// <param name="isPatient">Whether to wait for whoever holds the old file.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isPatient = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string next = path + Next;
        File.Delete(next);          // left by a game that was killed: if another user played it, the file can be deleted but not opened
        try
        {
            Fill(next, bytes);
        }
        catch (IOException)
        {
            File.Delete(next);      // on a full disk half a file would take the room of smaller ones
            throw;
        }
        Patiently(() =>
        {
            if (File.Exists(path))
                File.Replace(next, path, path + Before, ignoreMetadataErrors: true);    // in one step: there is a file at every moment
            else
                File.Move(next, path);
            return true;
        }, isPatient ? Tries : 0);
    }

    /// <summary>All of a file. An <see cref="IOException"/> tells of one that is too large to be this game's: it would take all memory.</summary>
    public static byte[] ReadAll(string path) =>
        new FileInfo(path).Length <= MostBytes ? Patiently(() => File.ReadAllBytes(path), Tries)
        : throw new IOException($"{path} is larger than {MostBytes >> 20} MB.");

    /// <summary>
    /// The file, else the one before it, else one whose writing was cut off at its last step; null if there is none. What is not whole,
    /// or not given back by the disk, is put aside as ".damaged" and reported: it is never written over.
    /// </summary>
    public static byte[]? Read(string path, Func<byte[], bool> whole) => Read(path, whole, out _);

    /// <param name="damaged">
    /// The name that a file has now which could not be read. If it is still the old one, the file could not be put aside either:
    /// whoever writes would lose it. <see cref="PutAside"/> may work later.
    /// </param>
    public static byte[]? Read(string path, Func<byte[], bool> whole, out string? damaged)
    {
        damaged = null;
        return ReadOne(path, whole, ref damaged) ?? ReadOne(path + Before, whole, ref damaged) ?? (damaged == null ? null : ReadNext(path, whole));
    }

    /// <summary>The file itself, where a player has put a link in its place: a link would be replaced by the first writing.</summary>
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
        using (FileStream file = File.Create(path))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        if (!Holds(path, bytes))
            throw new IOException($"{path}: the disk did not keep what was written.");
    }

    static bool Holds(string path, ReadOnlySpan<byte> bytes)
    {
        using FileStream file = File.OpenRead(path);
        Span<byte> part = stackalloc byte[4096];
        while (file.Read(part) is > 0 and var read)
        {
            if (!bytes.StartsWith(part[..read]))
                return false;
            bytes = bytes[read..];
        }
        return bytes.IsEmpty;
    }

    /// <summary>A virus scanner or a backup may hold a file for a moment.</summary>
    static T Patiently<T>(Func<T> work, int tries)
    {
        for (int left = tries; ; left--)
            try
            {
                return work();
            }
            catch (IOException) when (left > 0)
            {
#pragma warning disable RS0030 // it is the machine's time that passes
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

    /// <summary>It takes the place of the one before: the next writing deletes what it finds in its own.</summary>
    static byte[]? ReadNext(string path, Func<byte[], bool> whole)
    {
        if (CacheFile.Read(path + Next) is not { } bytes || !whole(bytes))
            return null;

        try
        {
            File.Move(path + Next, path + Before);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // what is damaged there cannot be put aside: it has been told
        }
        return bytes;
    }

    /// <summary>Answers its new name.</summary>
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
