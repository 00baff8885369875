using System.Globalization;
using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Lists what was changed by hand in the content since the last commit. No rule finds a number that is wrong but plausible; who has changed it sees it at once.</summary>
static partial class LatestChanges
{
    const int Most = 20;
    const int Longest = 60;             // signs of a line: those around the first one that differs
    const string Folder = "content", Data = "content/data/";

    /// <summary>They follow from the design tables, whose own changes are listed. Null: the tables have mistakes.</summary>
    static readonly Lazy<HashSet<string>?> Made = new(ListMade);

    static string Root => Path.GetDirectoryName(ContentFolder.Shipped.Place)!;

    public static void Print()
    {
        string[] changes = [.. Find(Root)];
        if (changes.Length > 0)
            Console.WriteLine("Changed since the last commit; is each of them meant?");
        foreach (string change in changes.Take(Most))
            Console.WriteLine($"  {change}");
        if (changes.Length > Most)
            Console.WriteLine($"  and {changes.Length - Most} more: git diff HEAD -- {Folder}");
    }

    /// <summary>One line for each place.</summary>
    /// <param name="root">Where the folder "content" lies.</param>
    public static IEnumerable<string> Find(string root) => Read(Git.Changes(root, Folder));

    /// <summary>What would be listed if this text stood in a file of the content.</summary>
    public static IEnumerable<string> Find(string file, string text) => Read(Git.Changes(Root, $"{Folder}/{file}", text));

    static IEnumerable<string> Read(string diff)
    {
        string file = "";
        foreach (Match part in FileOrHunk().Matches(diff))
            if (part.Groups["old"].Success)
                file = (part.Groups["new"].Value is "/dev/null" or "-" ? part.Groups["old"] : part.Groups["new"]).Value.TrimEnd('\t');
            else if (!(Made.Value?.Contains(file) ?? file.StartsWith(Data, StringComparison.Ordinal)))
                foreach (string change in Hunk(part, file))
                    yield return change;
    }

    static IEnumerable<string> Hunk(Match hunk, string file)
    {
        string[] before = Lines('-'), now = Lines('+');
        int both = Math.Min(before.Length, now.Length);
        int row = int.Parse(hunk.Groups["row"].ValueSpan, CultureInfo.InvariantCulture) + (now.Length == 0 ? 1 : 0);        // git names the line above a lost one
        for (int i = 0; i < both; i++)
        {
            if (now[i] == before[i])
                continue;               // only the end of the line is another

            int same = now[i].Zip(before[i]).TakeWhile(pair => pair.First == pair.Second).Count();
            yield return $"{file}:{row + i}: {Quote(now[i], same)}, was {Quote(before[i], same)}";
        }
        if (before.Length > both)
            yield return $"{file}:{row + both}: gone: {Quote(before[both..])}";
        if (now.Length > both)
            yield return $"{file}:{row + both}: new: {Quote(now[both..])}";

        string[] Lines(char sign) => [.. hunk.Groups["lines"].Value.Split('\n').Where(line => line.StartsWith(sign)).Select(line => line[1..].TrimEnd('\r'))];
    }

    static string Quote(string[] lines) => Quote(lines[0], 0) + (lines.Length > 1 ? $" and {lines.Length - 1} more" : "");

    static string Quote(string line, int differsAt)
    {
        int from = Math.Clamp(differsAt - Longest / 3, 0, Math.Max(0, line.Length - Longest)), to = Math.Min(line.Length, from + Longest);
        return $"\"{(from > 0 ? "…" : "")}{line[from..to]}{(to < line.Length ? "…" : "")}\"";
    }

    static HashSet<string>? ListMade()
    {
        try
        {
            return [.. WriteCommand.Files(new(ContentFolder.Shipped)).Select(file => $"{Folder}/{file.Path}")];
        }
        catch (Exception)
        {
            return null;
        }
    }

    [GeneratedRegex(@"^(?:--- (?<old>.*)\n\+\+\+ (?<new>.*)|@@ -\S+ \+(?<row>\d+)\S* @@.*\n(?<lines>(?:[-+\\].*\n)*))", RegexOptions.Multiline)]
    private static partial Regex FileOrHunk();
}
