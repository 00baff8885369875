namespace Clankdown.Engine;

public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        using (FileStream f = File.Create(path + ".new")) { f.Write(bytes); f.Flush(true); }
        if (File.Exists(path)) File.Copy(path, path + ".old", true);
        File.Move(path + ".new", path, true);
    }
    public static byte[]? Read(string path, Func<byte[], bool> whole)
    {
        foreach (string p in new[] { path, path + ".old" })
            if (File.Exists(p)) { byte[] b = File.ReadAllBytes(p); if (whole(b)) return b; File.Copy(p, p + ".damaged", true); }
        return null;
    }
}
