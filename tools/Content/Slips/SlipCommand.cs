using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Mistypes one character or line of the content at a time, and starts the game with each. Nothing on the disk is changed.</summary>
static partial class SlipCommand
{
    const int Usual = 100, Workers = 3;

    /// <summary>Answers those that stop the game, and those that somebody should have been told of and was not.</summary>
    public static IEnumerable<string> Run(string[] args)
    {
        Arguments given = new(args, "from only all");
        int count = given.Word(0) is { } word ? Numeral.Count("NUMBER", word, most: 1_000_000) : Usual, first = (int)given.Number("from", 0);
        return Try(count, first, given.Text("only") ?? "", given.Has("all"));
    }

    /// <param name="only">How the files begin that are changed.</param>
    /// <param name="tellsAll">Each is printed with what the game said.</param>
    public static IReadOnlyCollection<string> Try(int count, int first = 0, string only = "", bool tellsAll = false)
    {
        ContentFolder content = ContentFolder.Shipped;
        string[][] kinds = [.. Directory.EnumerateFiles(content.Place, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(content.Place, file).Replace('\\', '/'))
            .Where(file => Path.GetExtension(file) != ".png" && file.StartsWith(only, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal).GroupBy(file => file.Split('/')[0]).Select(kind => kind.ToArray())];
        SlipTrial.Prepare();
        ConcurrentDictionary<int, string> found = [];
        int told = 0, meant = 0, stopped = 0;
        Parallel.For(first, first + count, new() { MaxDegreeOfParallelism = Workers }, seed =>
        {
            Slip slip = Draw(kinds, seed);
            SlipTrial trial = SlipTrial.Run(slip);
            bool isTold = trial.Told.Any(Place().IsMatch);
            string said = string.Concat(trial.Told.Distinct().Take(5).Select(line => $"\n      {line}"));
            if (trial.Stopped != null)
                found[seed] = $"{seed}: {slip}\n    {trial.Stopped}{said}";
            else if (!isTold && !slip.MayBeMeant)
                found[seed] = $"{seed}: {slip}\n    nobody is told where{said}";
            Interlocked.Increment(ref trial.Stopped != null ? ref stopped : ref isTold ? ref told : ref meant);
            if (tellsAll)
                Console.WriteLine(found.GetValueOrDefault(seed, $"{seed}: {slip}\n    {(isTold ? "told" : "may be meant")}{said}"));
        });
        Console.WriteLine($"{count} changes: {told} were told with file and line, {meant - found.Count + stopped} are as good as what stood there, {stopped} stopped the game, "
            + $"{found.Count - stopped} were told to nobody");
        return [.. found.OrderBy(slip => slip.Key).Select(slip => slip.Value)];
    }

    static Slip Draw(string[][] kinds, int seed)
    {
        Random chance = new(seed);
        while (true)
        {
            string[] kind = kinds[chance.Next(kinds.Length)];
            string file = kind[chance.Next(kind.Length)];
            if (Slip.Make(file, ContentFolder.Shipped.Text(file) ?? "", chance) is { } slip)
                return slip;
        }
    }

    [GeneratedRegex(@"content/[^: ]+:\d+: ")]
    private static partial Regex Place();
}
