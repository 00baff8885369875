namespace Clankdown.Tools;

/// <summary>A data file of the game, generated from the design tables. Its path starts below content/.</summary>
public sealed record MadeFile(string Path, string Text)
{
    const string Made = "# Made from ", Change = ". Change it there";

    public MadeFile(string path, IEnumerable<string> lines) : this(path, string.Concat(lines.Select(line => line + "\n"))) { }

    /// <summary>The tables that it is made from. By default those in the note on its first line.</summary>
    public string Source { get; init; } = SourceOf(Text);

    static string SourceOf(string text)
    {
        if (!text.StartsWith(Made, StringComparison.Ordinal))
            return "";
        return text[Made.Length..text.IndexOf(Change, StringComparison.Ordinal)];
    }

    public void Write()
    {
        string place = System.IO.Path.Combine(ContentFolder.Shipped.Place, Path);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(place)!);
        File.WriteAllText(place, Text);
    }

    /// <summary>The first line of a file whose format allows comments.</summary>
    public static string Note(params string[] tables) => $"{Made}{Tables(tables)}{Change}";

    public static string Tables(params string[] tables) => string.Join(" and ", tables.Select(table => $"content/tables/{table}.csv"));
}
