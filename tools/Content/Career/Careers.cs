using System.Globalization;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>Measures how hard the career is: simulated players fight their way through it, and spend what they earn.</summary>
static class Careers
{
    const int Threads = 4, Usual = 5, MostFights = 1000;

    /// <summary>A fight, what it paid, and with which team.</summary>
    readonly record struct Bout(CareerPlace Place, Duel Duel, int Handicap, int Digi, int Gold, double Level, double Rank);

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "careers tier players");
        int careers = args.Count("careers", Usual);
        int[] works = args.Works;
        var all = from player in Players.Read(args.List("players"))
                  from seed in Enumerable.Range(0, careers)
                  select (player, seed);
        var bouts = all.AsParallel().AsOrdered().WithDegreeOfParallelism(Threads)
            .SelectMany(career => Live(career.player.Value, career.seed, works), (career, bout) => (Player: career.player.Key, Bout: bout)).ToArray();

        foreach (var player in bouts.GroupBy(one => one.Player, one => one.Bout))
            Print(player.Key, player, careers);
        return bouts.SelectMany(one => one.Bout.Duel.Errors).Distinct();
    }

    /// <summary>Plays a career. Only in these works there are fights; the others are won at once.</summary>
    static List<Bout> Live(Func<int, FightBot> player, int seed, int[] works)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        SimulatedCareer.Begin();
        (int digi, int gold) = (0, 0);
        Wallet.Earned.Listeners += (currency, process, amount) =>
        {
            if (process == eProcessType.GRINDED)
                _ = currency == ePurchaseType.GOLD_POINTS ? gold += amount : digi += amount;
        };
        List<Bout> bouts = [];
        while (!Career.IsWorksWon(works.Max()))
        {
            CareerPlace place = Career.Playing;
            if (!works.Contains(place.Works))
            {
                SimulatedCareer.Win();
                continue;
            }
            (digi, gold) = (0, 0);
            int handicap = Career.Handicap;
            List<PlayerRobotCardInfo> team = Saved.Game.Team;
            (double level, double rank) = (team.Average(robot => robot.CurrentLevel), team.Average(robot => (int)robot.RobotRank));
            Duel duel = SimulatedCareer.Fight(host, player(seed * MostFights + bouts.Count));
            bouts.Add(new(place, duel, handicap, digi, gold, level, rank));
        }
        return bouts;
    }

    static void Print(string player, IEnumerable<Bout> bouts, int careers)
    {
        Console.WriteLine($"\n{player}\nladder  won %  health %  rivals %  minutes    digi  gold  level  rank");
        foreach (var ladder in bouts.GroupBy(bout => bout.Place.LadderStart).OrderBy(ladder => ladder.Key))
            PrintRow($"{ladder.Key.Works + 1}.{ladder.Key.Ladder + 1}", ladder);
        PrintRow("all", bouts);

        void PrintRow(string name, IEnumerable<Bout> row) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}"
            + $"{100 * row.Average(bout => bout.Duel.IsWon ? 1 : 0),10:0}{100 * row.Average(bout => bout.Duel.Lead),10:0;-0;0}"
            + $"{row.Average(bout => bout.Handicap),10:+0;-0;0}{row.Sum(bout => bout.Duel.Seconds) / 60 / careers,9:0}"
            + $"{row.Sum(bout => bout.Digi) / careers,8}{row.Sum(bout => bout.Gold) / careers,6}"
            + $"{row.Average(bout => bout.Level),7:0}{row.Average(bout => bout.Rank),6:0}"));
    }
}
