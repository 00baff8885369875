using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Reads text files of the content folder, on any thread.</summary>
static class TextFiles
{
    public static bool Has(this ContentFolder folder, string file) => folder.File(file, _ => true) == file;
}
