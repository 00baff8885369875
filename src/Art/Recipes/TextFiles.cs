using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Files of the content folder, on any thread.</summary>
static class TextFiles
{
    public static bool Has(this ContentFolder folder, string file) => folder.File(file, _ => true) == file;

    /// <summary>A table with names in its first line; a mistake in it ends the reading.</summary>
    public static DataFile Table(this ContentFolder folder, string file) =>
        new("content/" + file, folder.Text(file) ?? throw new RecipeError($"content/{file}", "the file is missing"), mistake => throw new FormatException(mistake));
}
