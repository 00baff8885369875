using System.Globalization;
using System.Text.RegularExpressions;
using Clankdown.Engine;

namespace Clankdown.Desktop.Tools;

/// <summary>
/// What was changed by hand in the content since the last commit, or without git since the game last started.
/// No rule finds a number that is wrong but plausible; who has changed it sees it at once.
/// </summary>
sealed partial class LatestChanges
{
    const int MostInTerminal = 5, MostInLog = 200;
    const int Longest = 60;             // signs of a line: those around the first one that differs
    const string Folder = "content", LastStart = "src/Desktop/obj/last-start";

    readonly bool _hasGit;

    /// <param name="root">Where the folder "content" lies.</param>
    /// <param name="made">The files that follow from the design tables. Null: after a change in a table, all of content/data.</param>
    public LatestChanges(string root, IReadOnlySet<string>? made = null)
    {
        string? diff = Git.Changes(root, Folder);
        _hasGit = diff != null;
        (string File, string)[] all = [.. diff != null ? Read(diff) : KeptTexts.Changes(root, Folder, Path.Combine(root, LastStart)).SelectMany(Compare)];
        bool hasTables = all.Any(place => place.File.StartsWith("content/tables/", StringComparison.Ordinal));
        Places = [.. all.Where(place => !(made?.Contains(place.File) ?? hasTables && place.File.StartsWith("content/data/", StringComparison.Ordinal)))];
    }

    /// <summary>Each with its line, what stands there now, and what stood there.</summary>
    public IReadOnlyList<(string File, string What)> Places { get; }

    /// <summary>What would be listed if this text stood in a file of the content.</summary>
    public static IEnumerable<string> Of(string file, string text) =>
        Read(Git.Changes(Path.GetDirectoryName(ContentFolder.Shipped.Place)!, $"{Folder}/{file}", text) ?? "").Select(place => place.What);

    /// <summary>Tells whoever starts the game from its sources, while it opens its window: all in the log, and in the terminal a few that are newer than the last start.</summary>
    public static void Tell(LogFile log) => Task.Run(() =>
    {
        try
        {
            Tell(Path.GetDirectoryName(ContentFolder.Shipped.Place)!, changes => log.Write(LogLevel.Info, changes), Console.WriteLine);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log.Write(LogLevel.Info, $"What has changed in the content is not known: {e.Message}");
        }
    });

    public static void Tell(string root, Action<string> log, Action<string> terminal)
    {
        string last = Path.Combine(root, LastStart), mark = Path.Combine(last, "mark");
        if (!Directory.Exists(Path.GetDirectoryName(last)))
            return;                     // a player's copy

        LatestChanges changes = new(root);
        DateTime start = File.GetLastWriteTimeUtc(mark);
        (string File, string)[] latest = [.. changes.Places.Where(place => !changes._hasGit || IsNewer(Path.Combine(root, place.File)))];
        if (changes.Places.Count > 0)
            log(changes.Summary(changes.Places, MostInLog));
        if (latest.Length > 0)
            terminal(changes.Summary(latest, MostInTerminal));

        if (!changes._hasGit)
            KeptTexts.Renew(root, Folder, last);
        Directory.CreateDirectory(last);
        File.WriteAllText(mark, "started");         // its time comes from the same clock as that of the files, which is a little behind others

        bool IsNewer(string file) => !File.Exists(file) || File.GetLastWriteTimeUtc(file) >= start;
    }

    public string Summary(IReadOnlyCollection<(string File, string What)> places, int most) =>
        $"Changed since {(_hasGit ? "the last commit" : "the game last started")}; is each of them meant?"
        + string.Concat(places.Take(most).Select(place => $"\n  {place.What}"))
        + (places.Count <= most ? "" : $"\n  and {places.Count - most} more{(_hasGit ? $": git diff HEAD -- {Folder}" : "")}");

    static IEnumerable<(string File, string What)> Read(string diff)
    {
        string file = "";
        foreach (Match part in FileOrHunk().Matches(diff))
            if (part.Groups["old"].Success)
                file = (part.Groups["new"].Value is "/dev/null" or "-" ? part.Groups["old"] : part.Groups["new"]).Value.TrimEnd('\t');
            else
            {
                string[] before = Lines(part, '-'), now = Lines(part, '+');
                int row = int.Parse(part.Groups["row"].ValueSpan, CultureInfo.InvariantCulture) + (now.Length == 0 ? 1 : 0);        // git names the line above a lost one
                foreach (var place in Compare((file, row, before, now)))
                    yield return place;
            }
    }

    static string[] Lines(Match hunk, char sign) => [.. hunk.Groups["lines"].Value.Split('\n').Where(line => line.StartsWith(sign)).Select(line => line[1..].TrimEnd('\r'))];

    static IEnumerable<(string File, string What)> Compare((string File, int Row, string[] Before, string[] Now) part)
    {
        var (file, row, before, now) = part;
        int both = Math.Min(before.Length, now.Length);
        for (int i = 0; i < both; i++)
        {
            if (now[i] == before[i])
                continue;               // only the end of the line is another

            int same = now[i].Zip(before[i]).TakeWhile(pair => pair.First == pair.Second).Count();
            yield return (file, $"{file}:{row + i}: {Quote(now[i], same)}, was {Quote(before[i], same)}");
        }
        if (before.Length > both)
            yield return (file, $"{file}:{row + both}: gone: {Quote(before[both..])}");
        if (now.Length > both)
            yield return (file, $"{file}:{row + both}: new: {Quote(now[both..])}");
    }

    static string Quote(string[] lines) => Quote(lines[0], 0) + (lines.Length > 1 ? $" and {lines.Length - 1} more" : "");

    static string Quote(string line, int differsAt)
    {
        int from = Math.Clamp(differsAt - Longest / 3, 0, Math.Max(0, line.Length - Longest)), to = Math.Min(line.Length, from + Longest);
        return $"\"{(from > 0 ? "…" : "")}{line[from..to]}{(to < line.Length ? "…" : "")}\"";
    }

    [GeneratedRegex(@"^(?:--- (?<old>.*)\n\+\+\+ (?<new>.*)|@@ -\S+ \+(?<row>\d+)\S* @@.*\n(?<lines>(?:[-+\\].*\n)*))", RegexOptions.Multiline)]
    private static partial Regex FileOrHunk();
}
