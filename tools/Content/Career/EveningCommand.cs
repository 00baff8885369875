using System.Globalization;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The first works as a new player lives through them: each fight is fought for real, with the robots, levels and points that the fights before have brought.</summary>
static class EveningCommand
{
    const int Evenings = 6, Works = 3, Threads = 3;

    static readonly Dictionary<string, Skill> Players = new() { ["beginner"] = Skill.Beginner, ["practised"] = Skill.Practised, ["master"] = Skill.Master };

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "player evenings works thrifty");
        Skill skill = Players[args.Choices("player", Players.Keys)[0]];
        int evenings = (int)args.Number("evenings", Evenings), works = (int)args.Number("works", Works);
        (List<Ring.Bout> Bouts, IReadOnlyList<string> Errors)[] lived =
            [.. Enumerable.Range(0, evenings).AsParallel().AsOrdered().WithDegreeOfParallelism(Threads).Select(seed => Live(seed, skill, works, args.Has("thrifty")))];

        Console.WriteLine("fight | won  | minutes | so far | robots' worth of health lost | robots it took, each time");
        float soFar = 0;
        foreach (var fight in lived.SelectMany(evening => evening.Bouts).GroupBy(bout => (bout.Tier, bout.Ladder, bout.Fight)).OrderBy(fight => fight.Key))
        {
            soFar += fight.Sum(bout => bout.Seconds) / evenings;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{fight.Key.Tier + 1}.{fight.Key.Ladder + 1}.{fight.Key.Fight + 1} | {fight.Average(bout => bout.IsWon ? 1 : 0),4:0%} | {fight.Average(bout => bout.Seconds) / 60,7:0.0} | {soFar / 60,6:0} |"
                + $" {fight.Average(bout => bout.Damage),28:0.0} | {string.Join(' ', fight.Select(bout => bout.IsWon ? $"{bout.Robots}" : "lost"))}"));
        }
        return lived.SelectMany(evening => evening.Errors).Distinct();
    }

    static (List<Ring.Bout>, IReadOnlyList<string>) Live(int seed, Skill skill, int works, bool isThrifty)
    {
        using HeadlessHost host = new();
        using App app = new(host, seed);
        ArtContent.Register();
        Career career = CareerCommand.Begin(skill: 1, new DesignTables(ContentFolder.Shipped.Place), new Ring(host, app, share: 1, skill), isThrifty);
        using (Prefs.Together())
            career.Play(works);
        return (career.Ring!.Bouts, host.Errors);
    }
}
