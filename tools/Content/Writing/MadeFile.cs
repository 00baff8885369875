namespace Clankdown.Tools;

/// <summary>A data file of the game, generated from the design tables. Its path starts below content/.</summary>
public sealed record MadeFile(string Path, string Text)
{
    public MadeFile(string path, IEnumerable<string> lines) : this(path, string.Concat(lines.Select(line => line + "\n"))) { }

    /// <summary>Whether the file in the content folder is up to date.</summary>
    public bool IsWritten => ContentFolder.Shipped.Text(Path) == Text;

    /// <summary>The first line that differs there.</summary>
    public int Changed => 1 + Text.Split('\n').Zip((ContentFolder.Shipped.Text(Path) ?? "").Split('\n')).TakeWhile(line => line.First == line.Second).Count();

    string Place => System.IO.Path.Combine(ContentFolder.Shipped.Place, Path);

    public void Write()
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Place)!);
        File.WriteAllText(Place, Text);
    }

    /// <summary>The first line of a file whose format allows comments.</summary>
    public static string Note(params string[] tables) =>
        $"# Made from {string.Join(" and ", tables.Select(t => $"content/tables/{t}.csv"))}. Change it there, then: dotnet run --project tools/Content -- write";
}
