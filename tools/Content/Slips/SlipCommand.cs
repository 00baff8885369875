using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Fuzzing: mistypes one character or line of the content at a time, and starts the game with each. Nothing on the disk is changed.</summary>
static partial class SlipCommand
{
    const int Usual = 100;

    internal const int Workers = 3;

    /// <summary>Returns those that stop the game, and those that should have been reported but were not.</summary>
    public static IEnumerable<string> Run(string[] args)
    {
        Arguments given = new(args, "from only all gone");
        int count = given.Word(0) is { } word ? Numeral.Count("NUMBER", word, most: 1_000_000) : Usual, first = (int)given.Number("from", 0);
        string only = given.Text("only") ?? "";
        Report report = Try(count, first, only, given.Has("all"), given.Has("gone"));
        return [.. report.Stopping, .. report.Untold];
    }

    /// <param name="Stopping">Those with which the menu or a fight was not reached.</param>
    /// <param name="Untold">Those that should have been reported but were not.</param>
    public sealed record Report(IReadOnlyList<string> Stopping, IReadOnlyList<string> Untold);

    /// <param name="only">What the paths of the files to change begin with.</param>
    /// <param name="tellsAll">Whether to print each slip, with what the game said.</param>
    /// <param name="loses">Each line is lost once, one after another, in place of slips by chance.</param>
    public static Report Try(int count, int first = 0, string only = "", bool tellsAll = false, bool loses = false)
    {
        string[][] kinds = [.. TwinCheck.Files.Where(file => file.StartsWith(only, StringComparison.Ordinal)).GroupBy(file => file.Split('/')[0]).Select(kind => kind.ToArray())];
        Slip[] lost = loses ? [.. kinds.SelectMany(kind => kind).SelectMany(Lose).Skip(first).Take(count)] : [];
        count = loses ? lost.Length : count;
        SlipTrial.Prepare();
        ConcurrentDictionary<int, string> stopping = [], untold = [];
        int told = 0;
        Parallel.For(first, first + count, new() { MaxDegreeOfParallelism = Workers }, seed =>
        {
            Slip slip = loses ? lost[seed - first] : Draw(kinds, seed);
            SlipTrial trial = SlipTrial.Run(slip, Place().IsMatch);
            bool isTold = trial.Told.Any(Place().IsMatch);
            string? purpose = isTold || trial.Told.Count > 0 ? null : slip.Purpose;
            string what = trial.Stopped ?? (isTold ? "told" : purpose ?? "nobody is told where");
            string said = $"{seed}: {slip}\n    {what}{string.Concat(trial.Told.Distinct().Take(5).Select(line => $"\n      {line}"))}";
            if (trial.Stopped != null)
                stopping[seed] = said;
            else if (isTold)
                Interlocked.Increment(ref told);
            else if (purpose == null)
                untold[seed] = said;
            if (tellsAll)
                Console.WriteLine(said);
        });
        Console.WriteLine($"{count} changes: {told} were told with file and line, {count - told - stopping.Count - untold.Count} are as good as what stood there, "
            + $"{stopping.Count} stopped the game, {untold.Count} were told to nobody");
        return new(InOrder(stopping), InOrder(untold));
    }

    static string[] InOrder(ConcurrentDictionary<int, string> found) => [.. found.OrderBy(slip => slip.Key).Select(slip => slip.Value)];

    static IEnumerable<Slip> Lose(string file)
    {
        string text = ContentFolder.Shipped.Text(file) ?? "";
        return Enumerable.Range(0, text.Split('\n').Length).Select(row => Slip.Make(file, text, row, "")).OfType<Slip>();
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

    /// <summary>The rules name their tables from the folder content/data.</summary>
    [GeneratedRegex(@"\w[^:\n]*\.\w+:\d+: ")]
    private static partial Regex Place();
}
