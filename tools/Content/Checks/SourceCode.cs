using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>The game's source code, for checks that compare it with the content.</summary>
static partial class SourceCode
{
    const string Folder = "src";

    static readonly Lazy<(string Name, string Text)[]> All = new(Read);

    /// <summary>Each file with its path, such as "src/Engine/App.cs". Empty if the source code is not there.</summary>
    public static IReadOnlyList<(string Name, string Text)> Files => All.Value;

    static readonly Lazy<HashSet<string>> Words = new(() =>
        All.Value.SelectMany(file => Word().Matches(file.Text)).Select(word => word.Value).ToHashSet(StringComparer.OrdinalIgnoreCase));

    /// <summary>Whether a word occurs in the code. Also true if the source code is not there.</summary>
    public static bool Has(string word) => Files.Count == 0 || Words.Value.Contains(word);

    static (string, string)[] Read()
    {
        string root = Path.GetDirectoryName(ContentFolder.Shipped.Place)!, code = Path.Combine(root, Folder);
        return !Directory.Exists(code) ? [] : [.. Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => (Path.GetRelativePath(root, file).Replace('\\', '/'), File.ReadAllText(file)))];
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
