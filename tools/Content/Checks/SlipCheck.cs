using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Finds slips of the hand that look the same in every file: a line that stands there twice, one right behind the other, a line that became a remark, and a number that has lost its point.</summary>
static partial class SlipCheck
{
    const string Generated = "data/", Prose = "texts/";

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
            if (line == before && line.Trim() != "" && !IsRepeatable(file, line))
                yield return $"content/{file}:{row + 1}: \"{line.Trim()}\" stands there twice";
            if (Remark().IsMatch(line))
                yield return $"content/{file}:{row + 1}: \"{line.Trim()}\" counts as a remark; if it is one, write a blank behind the #";
            if (!file.StartsWith(Prose, StringComparison.Ordinal) && Pointless().Match(line) is { Success: true } number)
                yield return $"content/{file}:{row + 1}: \"{number.Value}\" begins with a 0: is a point missing?";
            before = line;
        }
    }

    /// <summary>What may follow itself: a bar of a song, and the end of a condition in a shader.</summary>
    static bool IsRepeatable(string file, string line) => line.Contains(file.StartsWith("songs/", StringComparison.Ordinal) ? "|" : "#endif");

    [GeneratedRegex(@"^#(?!(?:define|if(?:n?def)?|else|elif|endif|include|version)\b)\w")]
    private static partial Regex Remark();

    /// <summary>"09", but neither the colour 000004 nor "10,000".</summary>
    [GeneratedRegex(@"(?<=^|[\s,:;~>@])-?0(?!00\b|\d{5}\b)\d+(?:\.\d*)?(?=$|[\s,;~>@])|(?<="")0\d+(?:\.\d*)?(?=["",\s])")]
    private static partial Regex Pointless();
}
