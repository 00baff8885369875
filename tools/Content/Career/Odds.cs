using System.Globalization;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Measures how much skill decides: simulated players fight against equally strong teams.</summary>
static class Odds
{
    const int Threads = 4, NarrowestColumn = 5;
    const int Fights = 100, FewFights = 20;     // few of each style, because these are many

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players styles");
        bool areStyles = args.Has("styles");
        string[] columns = areStyles ? [.. Cast.Styles.Order()] : [.. args.Works.Select(works => $"{works + 1}")];
        Dictionary<string, Func<int, FightBot>> players = Players.Read(args.List("players"));
        int fights = args.Count("fights", areStyles ? FewFights : Fights);
        var all = from works in args.Works
                  from column in areStyles ? columns : [$"{works + 1}"]
                  from player in players.Keys
                  from seed in Enumerable.Range(0, fights)
                  select (Tier: works + 1, column, player, seed);
        var duels = all.AsParallel().WithDegreeOfParallelism(Threads).Select(fight => (fight.player, fight.column, Duel: Play(fight.Tier, fight.column, fight.player, fight.seed)))
            .ToLookup(fight => (fight.player, fight.column), fight => fight.Duel);

        // two standard deviations of a difference, where half of the fights are won
        double chance = 100 * 2 * Math.Sqrt(2 * 0.25 / fights);
        Print($"won, in per cent (after a change, up to {chance:0} more or less may be chance)", duels => 100 * duels.Average(duel => duel.IsWon ? 1 : 0));
        Print("remaining health, compared with the rivals', in per cent", duels => 100 * duels.Average(duel => duel.Lead));
        Print("median length of a fight, in seconds", duels => duels.Select(duel => duel.Seconds).Order().ElementAt(duels.Count() / 2));
        Print("longest fight, in seconds", duels => duels.Max(duel => duel.Seconds));
        Print("longest time without control, in seconds", duels => duels.Max(duel => duel.Helpless.Seconds));
        Print("most blows taken in a row without control", duels => duels.Max(duel => duel.Helpless.Blows));
        return duels.SelectMany(same => same).SelectMany(duel => duel.Errors).Distinct();

        Duel Play(int tier, string column, string player, int seed) =>
            Duel.Fight(areStyles ? EqualFight.OfStyle(column, tier, seed) : EqualFight.Of(tier, seed), players[player](seed), seed);

        void Print(string what, Func<IEnumerable<Duel>, double> figure)
        {
            Console.WriteLine(what);
            PrintRow(areStyles ? "style" : "works", columns);
            foreach (string player in players.Keys)
                PrintRow(player, columns.Select(column => figure(duels[(player, column)]).ToString("0", CultureInfo.InvariantCulture)));
        }

        void PrintRow(string name, IEnumerable<string> cells)
        {
            int names = players.Keys.Max(player => Math.Max(player.Length, "works".Length)), width = Math.Max(NarrowestColumn, 1 + columns.Max(column => column.Length));
            Console.WriteLine(name.PadRight(names) + string.Concat(cells.Select(cell => cell.PadLeft(width))));
        }
    }
}
