using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Tells how hard each ladder is, by playing its fights with the team that a player owns by then, and what each works pays.</summary>
static class LadderCommand
{
    const int Threads = 4;
    const int Fights = 20, Careers = 20;
    const int Column = 12;

    readonly record struct Bout(CareerPlace Ladder, string Player, Duel Duel);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "fights tier players handicap");
        string[] works = args.Choices("tier", [.. Enumerable.Range(1, Career.WorksCount).Select(number => $"{number}")]);
        Dictionary<string, Func<int, FightBot>> bots = Players.Read(args.List("players"));
        int fights = args.Count("fights", Fights);
        int handicap = (int)args.Number("handicap", 0);
        var all = from ladder in LadderFight.Ladders()
                  where works.Contains($"{ladder.Works + 1}")
                  from player in bots.Keys
                  from seed in Enumerable.Range(0, fights)
                  select (ladder, player, seed);
        Bout[] bouts = [.. all.AsParallel().WithDegreeOfParallelism(Threads).Select(fight => Play(fight.ladder, fight.player, fight.seed))];

        Console.WriteLine($"{Odds.Title(fights)}\nand remaining health, compared with the rivals', in per cent");
        Console.WriteLine("ladder" + string.Concat(bots.Keys.Select(player => player.PadLeft(Column))));
        foreach (var ladder in bouts.GroupBy(bout => bout.Ladder).OrderBy(ladder => ladder.Key))
            Console.WriteLine($"{ladder.Key.Works + 1}.{ladder.Key.Ladder + 1}   " + string.Concat(bots.Keys.Select(player => Result(ladder, player).PadLeft(Column))));
        PrintGains();
        return bouts.SelectMany(bout => bout.Duel.Errors).Distinct();

        Bout Play(CareerPlace ladder, string player, int seed) => new(ladder, player, Duel.Fight(() => Begin(ladder, seed), bots[player](seed), seed));

        // each fight of the ladder has its turn
        void Begin(CareerPlace ladder, int seed) => LadderFight.Begin(ladder with { Fight = seed % ladder.LadderInfo.m_iNoOfFights }, handicap);
    }

    static string Result(IEnumerable<Bout> bouts, string player)
    {
        Duel[] duels = [.. bouts.Where(bout => bout.Player == player).Select(bout => bout.Duel)];
        return $"{Odds.Won(duels):0}{100 * duels.Average(duel => duel.Lead),5:0}";
    }

    static void PrintGains()
    {
        var gains = Enumerable.Range(0, Careers).AsParallel().WithDegreeOfParallelism(Threads).SelectMany(Gains).ToArray();
        WorksTable.Print("what a player earns in each works, and the team at its end", [.. gains.Select(gain => gain.What).Distinct()],
            gains, gain => (gain.What, gain.Works), same => same.Average(gain => gain.Amount));
    }

    static List<(string What, int Works, double Amount)> Gains(int seed)
    {
        using App app = new(new HeadlessHost(), seed);
        ArtContent.Register();
        SimulatedCareer career = new();
        (int digi, int gold) = (0, 0);
        Wallet.Earned.Listeners += (currency, process, amount) =>
        {
            if (process == eProcessType.GRINDED)
                _ = currency == ePurchaseType.GOLD_POINTS ? gold += amount : digi += amount;
        };
        List<(string, int, double)> gains = [];
        for (int works = 0; works < Career.WorksCount; works++)
        {
            (digi, gold) = (0, 0);
            career.GoOnUntil(() => Career.IsWorksWon(works));
            List<PlayerRobotCardInfo> team = Saved.Game.Team;
            gains.Add(("digi points", works + 1, digi));
            gains.Add(("gold points", works + 1, gold));
            gains.Add(("level", works + 1, team.Average(robot => robot.CurrentLevel)));
            gains.Add(("rank", works + 1, team.Average(robot => (int)robot.RobotRank)));
        }
        return gains;
    }
}
