namespace Clankdown.Engine;

/// <summary>Caching on the disk, for files that can be made again. A reader gets the whole file or nothing. A file that cannot be written is only logged.</summary>
public static class CacheFile
{
    /// <summary>Null if there is none, or it cannot be read.</summary>
    public static byte[]? Read(string path)
    {
        try
        {
            return File.Exists(path) ? SafeFile.ReadAll(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            string unfinished = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}";
            try
            {
                File.WriteAllBytes(unfinished, bytes);
                File.Move(unfinished, path, overwrite: true);
            }
            finally
            {
                File.Delete(unfinished);        // it only exists after a failure, and must not pile up on a full disk
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be kept, and will have to be made again: {e.Message}");
        }
    }
}
