namespace Clankdown.Compatibility.Files;

/// <summary>A file in one of the older formats. Its path starts below content/data.</summary>
public sealed record MadeFile(string Path, string Text)
{
    public MadeFile(string path, IEnumerable<string> lines) : this(path, string.Concat(lines.Select(line => line + "\n"))) { }

    /// <summary>The first line of a file whose format allows comments.</summary>
    public static string Note(params string[] tables) => $"# Made from {string.Join(" and ", tables.Select(table => $"content/tables/{table}.csv"))}";
}
