using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The win rates of several kinds of players in each works, measured by playing whole fights.</summary>
static class Odds
{
    const int Threads = 4;
    const int Fights = 100, FewFights = 20;     // few in each ladder or of each style, because these are many
    const int Tiers = 9;

    /// <param name="Ladder">Counted from 1, as the works are; 0 for a fight outside the career.</param>
    /// <param name="Style">The style of the player's robots, if all have the same.</param>
    readonly record struct Place(int Tier, int Ladder, string Style, Func<int, Action> Begin);

    readonly record struct Bout(Place Place, string Player, Duel Duel);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players ladders styles");
        string[] tiers = args.Choices("tier", [.. Enumerable.Range(1, Tiers).Select(tier => $"{tier}")]);
        string[] players = args.List("players") ?? ["beginner", "practised"];
        Dictionary<string, Func<int, FightBot>> bots = players.Distinct().ToDictionary(player => player, Players.Named);
        int fights = args.Count("fights", args.Has("ladders") || args.Has("styles") ? FewFights : Fights);
        string won = $"won, in per cent (after a change, up to {Margin(fights):0} more or less may be chance)";
        var all = from place in Places(args)
                  where tiers.Contains($"{place.Tier}")
                  from player in bots.Keys
                  from seed in Enumerable.Range(0, fights)
                  select (place, player, seed);
        Bout[] bouts = [.. all.AsParallel().WithDegreeOfParallelism(Threads).Select(fight => Play(fight.place, fight.player, fight.seed))];

        if (args.Has("ladders"))
            PrintLadders(won, bouts, [.. bots.Keys]);
        else
        {
            Print(won, Won);
            Print("remaining health, compared with the rivals', in per cent", duels => 100 * duels.Average(bout => bout.Duel.Lead));
            Print("median length of a fight, in seconds", duels => duels.Select(bout => bout.Duel.Seconds).Order().ElementAt(duels.Length / 2));
            Print("longest fight, in seconds", duels => duels.Max(bout => bout.Duel.Seconds));
            Print("longest time without control, in seconds", duels => duels.Max(bout => bout.Duel.Helpless.Seconds));
            Print("most blows taken in a row without control", duels => duels.Max(bout => bout.Duel.Helpless.Blows));
        }
        return bouts.SelectMany(bout => bout.Duel.Errors).Distinct();

        Bout Play(Place place, string player, int seed) => new(place, player, Duel.Fight(place.Begin(seed), bots[player](seed), seed));

        void Print(string what, Func<Bout[], double> figure)
        {
            if (args.Has("styles"))
                WorksTable.Print(what, [.. bots.Keys], bouts, bout => (bout.Player, bout.Place.Style), figure, "style");
            else
                WorksTable.Print(what, [.. bots.Keys], bouts, bout => (bout.Player, bout.Place.Tier), figure);
        }
    }

    static IEnumerable<Place> Places(Arguments args)
    {
        if (args.Has("ladders"))
            return LadderFight.All().Select(fight => new Place(fight.Tier + 1, fight.Ladder + 1, "", _ => fight.Start));
        IEnumerable<int> works = Enumerable.Range(1, Tiers);
        if (args.Has("styles"))
            return from tier in works
                   from style in Cast.Styles
                   select new Place(tier, 0, style, seed => EqualFight.OfStyle(style, tier, seed).Start);
        return works.Select(tier => new Place(tier, 0, "", seed => EqualFight.Of(tier, seed).Start));
    }

    /// <summary>The margin of error of a difference between two win rates, in per cent: two standard deviations, where half of the fights are won.</summary>
    static double Margin(int fights) => 100 * 2 * Math.Sqrt(2 * 0.25 / fights);

    static double Won(IReadOnlyCollection<Bout> bouts) => 100 * bouts.Average(bout => bout.Duel.IsWon ? 1 : 0);

    static void PrintLadders(string what, Bout[] bouts, string[] players)
    {
        Console.WriteLine($"{what}\nladder {string.Join(' ', players)}");
        foreach (var ladder in bouts.GroupBy(bout => (bout.Place.Tier, bout.Place.Ladder)).OrderBy(ladder => ladder.Key))
        {
            IEnumerable<string> won = players.Select(player => $"{Won([.. ladder.Where(bout => bout.Player == player)]):0}".PadLeft(player.Length));
            Console.WriteLine($"{ladder.Key.Tier}.{ladder.Key.Ladder,-4} {string.Join(' ', won)}");
        }
    }
}
