namespace Clankdown.Tools;

/// <summary>Finds lines that stand there twice, one right behind the other: copied by mistake, they do a thing twice at the same place.</summary>
static class TwinCheck
{
    const string Generated = "data/";

    /// <summary>What may follow itself: a bar of a song, and the end of a condition in a shader.</summary>
    static readonly string[] Repeatable = ["|", "#endif"];

    /// <summary>One check for each file.</summary>
    public static IEnumerable<Check> Each => Files.Where(file => !file.StartsWith(Generated, StringComparison.Ordinal)).Select(file => new Check(_ => Find(file)));

    /// <summary>All texts of the content folder, each with its ending.</summary>
    public static IEnumerable<string> Files => Directory.EnumerateFiles(ContentFolder.Shipped.Place, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(ContentFolder.Shipped.Place, file).Replace('\\', '/')).Where(file => Path.GetExtension(file) != ".png").Order(StringComparer.Ordinal);

    static IEnumerable<string> Find(string file)
    {
        string before = "";
        foreach (var (row, line) in (ContentFolder.Shipped.Text(file) ?? "").Split('\n').Index())
        {
            if (line == before && line.Trim() != "" && !Repeatable.Any(line.Contains))
                yield return $"content/{file}:{row + 1}: \"{line.Trim()}\" stands there twice";
            before = line;
        }
    }
}
