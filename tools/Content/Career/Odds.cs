using System.Globalization;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Measures how much skill decides: simulated players fight against equally strong teams.</summary>
static class Odds
{
    const int Threads = 4, Fights = 100, NarrowestColumn = 5;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players styles");
        int fights = args.Count("fights", Fights);
        int[] tiers = [.. args.Works.Select(works => works + 1)];
        bool areStyles = args.Has("styles");
        string[] columns = areStyles ? [.. Cast.Styles] : [.. tiers.Select(tier => $"{tier}")];
        Dictionary<string, Func<int, FightBot>> players = Players.Read(args.List("players"));
        var all = from player in players.Keys
                  from column in columns
                  from seed in Enumerable.Range(0, fights)
                  select (Cell: (player, column), seed);
        ILookup<(string, string), Duel> results = all.AsParallel().WithDegreeOfParallelism(Threads)
            .Select(one => (one.Cell, Duel: Duel.Fight(FightOf(one.Cell.column, one.seed), players[one.Cell.player](one.seed), one.seed)))
            .ToLookup(one => one.Cell, one => one.Duel);

        // two standard deviations of a difference, where half of the fights are won
        double chance = 100 * 2 * Math.Sqrt(2 * 0.25 / fights);
        Print($"won, in per cent (after a change, up to {chance:0} more or less may be chance)", duels => 100 * duels.Average(duel => duel.IsWon ? 1 : 0));
        Print("remaining health, compared with the rivals', in per cent", duels => 100 * duels.Average(duel => duel.Lead));
        Print("median length of a fight, in seconds", duels => duels.Select(duel => duel.Seconds).Order().ElementAt(fights / 2));
        Print("longest fight, in seconds", duels => duels.Max(duel => duel.Seconds));
        Print("longest time without control, in seconds", duels => duels.Max(duel => duel.Helpless.Seconds));
        Print("most blows taken in a row without control", duels => duels.Max(duel => duel.Helpless.Blows));
        return results.SelectMany(cell => cell).SelectMany(duel => duel.Errors).Distinct();

        TrialFight FightOf(string column, int seed) =>
            areStyles ? EqualFight.OfStyle(column, tiers[seed % tiers.Length], seed) : EqualFight.Of(int.Parse(column), seed);

        void Print(string what, Func<IEnumerable<Duel>, double> figure)
        {
            Console.WriteLine(what);
            PrintRow(areStyles ? "style" : "works", columns);
            foreach (string player in players.Keys)
                PrintRow(player, columns.Select(column => figure(results[(player, column)]).ToString("0", CultureInfo.InvariantCulture)));
        }

        void PrintRow(string name, IEnumerable<string> cells)
        {
            int names = players.Keys.Append("works").Max(player => player.Length);
            int width = columns.Max(column => Math.Max(NarrowestColumn, 1 + column.Length));
            Console.WriteLine(name.PadRight(names) + string.Concat(cells.Select(cell => cell.PadLeft(width))));
        }
    }
}
