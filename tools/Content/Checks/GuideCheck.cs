using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Checks that the files, folders and headings exist to which README.md and docs refer.</summary>
static partial class GuideCheck
{
    static readonly string[] Places = ["src", "content", "tests", "tools", "docs"];
    static readonly EnumerationOptions Below = new() { RecurseSubdirectories = true };

    public static IEnumerable<string> Find()
    {
        string top = Path.GetDirectoryName(ContentFolder.Shipped.Place)!;
        if (!File.Exists(Path.Combine(top, "README.md")))
            return [];

        string all = string.Join('\n', Places.SelectMany(place => Directory.EnumerateFileSystemEntries(Path.Combine(top, place), "*", Below))
            .Select(path => Path.GetRelativePath(top, path).Replace('\\', '/')).Where(path => !Built().IsMatch(path)).Concat(Places)) + "\n";
        return Directory.EnumerateFiles(Path.Combine(top, "docs"), "*.md").Prepend(Path.Combine(top, "README.md"))
            .SelectMany(guide => Find(guide, Path.GetRelativePath(top, guide).Replace('\\', '/'), all));
    }

    /// <param name="all">The paths of all files and folders, one per line.</param>
    static IEnumerable<string> Find(string guide, string name, string all)
    {
        foreach (var (i, line) in File.ReadLines(guide).Index())
        {
            foreach (Match named in Named().Matches(line))
                if (!Regex.IsMatch(all, Pattern(named.Groups["path"].Value), RegexOptions.Multiline))
                    yield return $"{name}:{i + 1}: there is no {named.Groups["path"].Value}";
            foreach (Match link in Link().Matches(line))
                if (!Leads(guide, link.Groups["path"].Value, link.Groups["chapter"].Value))
                    yield return $"{name}:{i + 1}: the link {link.Groups["path"].Value}{link.Groups["chapter"].Value} leads nowhere";
        }
    }

    /// <summary>The pattern for a path. A word in capitals stands for any name; a file without a folder may be in any.</summary>
    static string Pattern(string path) =>
        (Places.Contains(path.Split('/')[0]) ? "^" : path[0] == '.' ? "" : "(^|/)") + Any().Replace(Regex.Escape(path), "[^/\n]+") + "$";

    static bool Leads(string from, string path, string chapter)
    {
        string to = path == "" ? from : Path.Combine(Path.GetDirectoryName(from)!, path);
        return chapter == "" ? Path.Exists(to)
            : File.Exists(to) && File.ReadLines(to).Any(line => line.StartsWith('#') && AnchorOf(line) == chapter);
    }

    /// <summary>The anchor of a heading: "#a-new-arena" for "## A new arena".</summary>
    static string AnchorOf(string heading) => "#" + Mark().Replace(heading.TrimStart('#').Trim().ToLowerInvariant(), "").Replace(' ', '-');

    [GeneratedRegex(@"(^|/)(obj|bin)(/|$)")]
    private static partial Regex Built();

    [GeneratedRegex(@"`(?<path>(?:src|content|tests|tools|docs)(?:/[\w.-]+)+|[\w.-]*\.(?:cs|csv|xml|txt|fs|vs|band|md))`")]
    private static partial Regex Named();

    [GeneratedRegex(@"\]\((?!\w+:)(?<path>[^)#\s]*)(?<chapter>#[^)\s]*)?")]
    private static partial Regex Link();

    [GeneratedRegex(@"\b[A-Z]{3,}\b(?!\w)")]
    private static partial Regex Any();

    [GeneratedRegex(@"[^\w -]")]
    private static partial Regex Mark();
}
