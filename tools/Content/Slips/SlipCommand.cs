using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;
using Clankdown.Desktop.Tools;

namespace Clankdown.Tools;

/// <summary>Fuzzing: mistypes one character or line of the content at a time, and starts the game with each. Nothing on the disk is changed.</summary>
static partial class SlipCommand
{
    const int Usual = 100;

    internal const int Workers = 3;

    /// <summary>Returns those that stop the game, and those that no rule has found.</summary>
    public static IEnumerable<string> Run(string[] args)
    {
        Arguments given = new(args, "from again only all");
        int count = given.Word(0) is { } word ? Numeral.Count("NUMBER", word, most: 1_000_000) : Usual, first = Seed(given.Text("from") ?? "0");
        IEnumerable<int> seeds = given.List("again")?.Select(Seed) ?? Enumerable.Range(first, count);
        Report report = Try([.. seeds], given.Text("only") ?? "", given.Has("all"));
        return [.. report.Stopping, .. report.Untold, .. report.OnlyListed];
    }

    /// <summary>Not read as a number with a point, which would round it.</summary>
    static int Seed(string word) => int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int seed) ? seed : throw new FormatException($"\"{word}\" is no seed");

    /// <param name="Stopping">Those with which the menu or a fight was not reached.</param>
    /// <param name="OnlyListed">Those that the check only lists as changed since the last commit, though a rule should find them.</param>
    /// <param name="Untold">Those that are not even listed there.</param>
    public sealed record Report(IReadOnlyList<string> Stopping, IReadOnlyList<string> OnlyListed, IReadOnlyList<string> Untold);

    /// <param name="only">What the paths of the files to change begin with.</param>
    /// <param name="tellsAll">Whether to print each slip, with what the game said.</param>
    public static Report Try(IReadOnlyCollection<int> seeds, string only = "", bool tellsAll = false)
    {
        string[][] kinds = [.. SlipCheck.Files.Where(file => file.StartsWith(only, StringComparison.Ordinal)).GroupBy(file => file.Split('/')[0]).Select(kind => kind.ToArray())];
        SlipTrial.Prepare();
        ConcurrentDictionary<int, string> stopping = [], listed = [], untold = [];
        int told = 0;
        Parallel.ForEach(seeds, new ParallelOptions() { MaxDegreeOfParallelism = Workers }, seed =>
        {
            Slip slip = Draw(kinds, seed);
            SlipTrial trial = SlipTrial.Run(slip, Place().IsMatch);
            bool isTold = trial.Told.Any(Place().IsMatch), isListed = isTold || LatestChanges.Of(slip.File, slip.Text).Any(Place().IsMatch);
            string? purpose = trial.Told.Count > 0 ? null : slip.Purpose;
            string what = trial.Stopped ?? (isTold ? "told" : !isListed ? "nobody is told where" : purpose ?? "only listed as changed");
            string said = $"{seed}: {slip}\n    {what}{string.Concat(trial.Told.Distinct().Take(5).Select(line => $"\n      {line}"))}";
            if (trial.Stopped != null)
                stopping[seed] = said;
            else if (isTold)
                Interlocked.Increment(ref told);
            else if (!isListed)
                untold[seed] = said;
            else if (purpose == null)
                listed[seed] = said;
            if (tellsAll)
                Console.WriteLine(said);
        });
        Console.WriteLine($"{seeds.Count} changes: {stopping.Count} stopped the game, {told} were told with file and line. The check only lists the others as changed since the last commit: "
            + $"{seeds.Count - told - stopping.Count - listed.Count - untold.Count} are as good as what stood there, {listed.Count} are not. {untold.Count} were told to nobody");
        return new(InOrder(stopping), InOrder(listed), InOrder(untold));
    }

    static string[] InOrder(ConcurrentDictionary<int, string> found) => [.. found.OrderBy(slip => slip.Key).Select(slip => slip.Value)];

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

    /// <summary>The rules name their tables from the folder content/data.</summary>
    [GeneratedRegex(@"\w[^:\n]*\.\w+:\d+: ")]
    private static partial Regex Place();
}
