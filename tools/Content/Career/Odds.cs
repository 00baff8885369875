using System.Globalization;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>How hard the tiers are: the last fight of each ladder, fought for real by players of several kinds, with a team as strong as the rivals'.</summary>
static class Odds
{
    const int Threads = 4, Fights = 6, Column = 14;

    /// <summary>First those who play, then those who must not get far: they do one thing, whatever the rival does.</summary>
    static readonly Dictionary<string, Func<int, FightBot?>> Players = new()
    {
        ["beginner"] = seed => new(Skill.Beginner, seed),
        ["practised"] = seed => new(Skill.Practised, seed),
        ["master"] = seed => new(Skill.Master, seed),
        ["standing"] = _ => null,
        ["light"] = seed => Only(seed, Key.J),
        ["heavy"] = seed => Only(seed, Key.K),
        ["guard+light"] = seed => Only(seed, Key.L, Key.J, Key.J, Key.J),
        ["guard+heavy"] = seed => Only(seed, Key.L, Key.K, Key.K, Key.K),
        ["counter+light"] = seed => new(Skill.Practised, seed) { Favourite = Key.J },
        ["counter+heavy"] = seed => new(Skill.Practised, seed) { Favourite = Key.K },
    };

    readonly record struct Bout(int Tier, string Player, Duel Duel);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players");
        float[]? tiers = args.Numbers("tier");
        string[] players = args.Choices("players", Players.Keys);
        int fights = (int)args.Number("fights", Fights);
        var all = from place in LadderFight.All()
                  where tiers?.Contains(place.Tier + 1) != false
                  from player in players
                  from seed in Enumerable.Range(0, fights)
                  select (place, player, seed);
        Bout[] bouts = [.. all.AsParallel().WithDegreeOfParallelism(Threads)
            .Select(fight => new Bout(fight.place.Tier, fight.player, Duel.Fight(fight.place.Start, Players[fight.player](fight.seed), fight.seed)))];

        Console.WriteLine("Won, and the middle fight's seconds\ntier" + string.Concat(players.Select(player => player.PadLeft(Column))));
        foreach (IGrouping<int, Bout> tier in bouts.GroupBy(bout => bout.Tier).OrderBy(tier => tier.Key))
            Console.WriteLine($"{tier.Key + 1,4}" + string.Concat(players.Select(player => Tell([.. tier.Where(bout => bout.Player == player).Select(bout => bout.Duel)]).PadLeft(Column))));
        return bouts.SelectMany(bout => bout.Duel.Errors).Distinct();
    }

    static FightBot Only(int seed, params Key[] moves) => new(Skill.Practised, seed) { Only = moves };

    static string Tell(Duel[] duels) =>
        string.Create(CultureInfo.InvariantCulture, $"{duels.Average(duel => duel.IsWon ? 1 : 0):0%} {duels.Order(Comparer<Duel>.Create((a, b) => a.Seconds.CompareTo(b.Seconds))).ElementAt(duels.Length / 2).Seconds:0}");
}
