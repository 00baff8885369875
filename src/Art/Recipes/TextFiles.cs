using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Text of the content folder, line by line, on any thread.</summary>
static class TextFiles
{
    public static bool Has(this ContentFolder folder, string file) => folder.File(file, _ => true) == file;

    public static IEnumerable<string> Lines(this ContentFolder folder, string file)
    {
        using StringReader reader = new(folder.Text(file) ?? throw new FormatException($"content/{file} is missing"));
        while (reader.ReadLine() is { } line)
            yield return line;
    }

    /// <summary>A table with names in its first line; a mistake in it ends the reading.</summary>
    public static DataFile Table(this ContentFolder folder, string file) =>
        new("content/" + file, string.Join('\n', folder.Lines(file)), mistake => throw new FormatException(mistake));
}
