using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The win rates of several kinds of players in each works, measured by playing whole fights between equally strong teams.</summary>
static class Odds
{
    const int Threads = 4;
    const int Fights = 100, FewFights = 20;     // few of each style, because these are many

    /// <param name="Style">The style of the player's robots, if all have the same.</param>
    readonly record struct Place(int Tier, string Style, Func<int, TrialFight> Begin);

    readonly record struct Bout(Place Place, string Player, Duel Duel);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players styles");
        string[] tiers = args.Choices("tier", [.. Enumerable.Range(1, Career.WorksCount).Select(tier => $"{tier}")]);
        Dictionary<string, Func<int, FightBot>> bots = Players.Read(args.List("players"));
        int fights = args.Count("fights", args.Has("styles") ? FewFights : Fights);
        var all = from place in Places(args.Has("styles"))
                  where tiers.Contains($"{place.Tier}")
                  from player in bots.Keys
                  from seed in Enumerable.Range(0, fights)
                  select (place, player, seed);
        Bout[] bouts = [.. all.AsParallel().WithDegreeOfParallelism(Threads).Select(fight => Play(fight.place, fight.player, fight.seed))];

        Print(Title(fights), duels => Won(duels.Select(bout => bout.Duel)));
        Print("remaining health, compared with the rivals', in per cent", duels => 100 * duels.Average(bout => bout.Duel.Lead));
        Print("median length of a fight, in seconds", duels => duels.Select(bout => bout.Duel.Seconds).Order().ElementAt(duels.Length / 2));
        Print("longest fight, in seconds", duels => duels.Max(bout => bout.Duel.Seconds));
        Print("longest time without control, in seconds", duels => duels.Max(bout => bout.Duel.Helpless.Seconds));
        Print("most blows taken in a row without control", duels => duels.Max(bout => bout.Duel.Helpless.Blows));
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

    /// <summary>The heading of a table of win rates. It names the margin of error of a difference between two of them: two standard deviations, where half of the fights are won.</summary>
    internal static string Title(int fights) =>
        $"won, in per cent (after a change, up to {100 * 2 * Math.Sqrt(2 * 0.25 / fights):0} more or less may be chance)";

    internal static double Won(IEnumerable<Duel> duels) => 100 * duels.Average(duel => duel.IsWon ? 1 : 0);

    static IEnumerable<Place> Places(bool ofStyles)
    {
        IEnumerable<int> works = Enumerable.Range(1, Career.WorksCount);
        if (ofStyles)
            return from tier in works
                   from style in Cast.Styles
                   select new Place(tier, style, seed => EqualFight.OfStyle(style, tier, seed));
        return works.Select(tier => new Place(tier, "", seed => EqualFight.Of(tier, seed)));
    }
}
