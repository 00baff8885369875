namespace Clankdown.Desktop.Tools;

/// <summary>Stands in for git where there is none: copies of texts, as they were when the game last started.</summary>
static class KeptTexts
{
    /// <summary>For each file all lines from the first to the last one that differ. None before there are copies.</summary>
    public static IEnumerable<(string File, int Row, string[] Before, string[] Now)> Changes(string root, string folder, string copies)
    {
        if (!Directory.Exists(Path.Combine(copies, folder)))
            yield break;

        foreach (string file in Texts(root, folder).Union(Texts(copies, folder)).Order(StringComparer.Ordinal))
        {
            string[] before = Lines(Path.Combine(copies, file)), now = Lines(Path.Combine(root, file));
            int start = before.Zip(now).TakeWhile(line => line.First == line.Second).Count();
            int end = before[start..].Reverse().Zip(now[start..].Reverse()).TakeWhile(line => line.First == line.Second).Count();
            if (start + end < Math.Max(before.Length, now.Length))
                yield return (file, start + 1, before[start..^end], now[start..^end]);
        }
    }

    public static void Renew(string root, string folder, string copies)
    {
        if (Directory.Exists(copies))
            Directory.Delete(copies, recursive: true);
        foreach (string file in Texts(root, folder))
        {
            string copy = Path.Combine(copies, file);
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(Path.Combine(root, file), copy);
        }
    }

    static IEnumerable<string> Texts(string root, string folder) => Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories)
        .Where(file => Path.GetExtension(file) != ".png").Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'));

    static string[] Lines(string file) => File.Exists(file) ? File.ReadAllLines(file) : [];
}
