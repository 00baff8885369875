using System.Globalization;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>A balance simulation: plays whole careers, and prints how long each works takes and what it pays. Some of the fights can be played for real.</summary>
public static class CareerCommand
{
    const int Careers = 40, Threads = 3;
    const float Practised = 1, Weaker = 0.9f;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "careers fought");
        int careers = args.Count("careers", Careers);
        float fought = args.Number("fought", 0);
        Career[] practised = Play(careers, Practised, fought), weaker = fought > 0 ? practised : Play(careers, Weaker, fought);

        Console.WriteLine("A practised player / one who is a tenth weaker, on average");
        Console.WriteLine("tier | fights (lost)       | minutes   | hours so far | digi points | gold | level | rank");
        for (int tier = 0; tier < Globals.MAX_TIERS; tier++)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{tier + 1,4} | {Fights(practised, tier),8} / {Fights(weaker, tier),8} | {Minutes(practised, tier),3:0} / {Minutes(weaker, tier),3:0} | "
                + $"{Hours(practised, tier),4:0.0} / {Hours(weaker, tier),4:0.0}  | "
                + $"{practised.Average(c => c.Tiers[tier].Digi),11:0} | {practised.Average(c => c.Tiers[tier].Gold),4:0} | "
                + $"{practised.Average(c => c.Tiers[tier].Level),5:0} | {practised.Average(c => c.Tiers[tier].Rank),4:0.0}"));
        if (fought > 0)
            TellOfBouts([.. practised.SelectMany(career => career.Ring!.Bouts)]);
        return [];
    }

    /// <summary>Begins the career of a new player in the running game.</summary>
    internal static Career Begin(float skill, DesignTables tables, Ring? ring = null)
    {
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        Globals.IsFTUEActive = false;
        return new(skill, tables) { Ring = ring };
    }

    static Career[] Play(int count, float skill, float fought)
    {
        Career[] careers = new Career[count];
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = Threads }, seed =>
        {
            using HeadlessHost host = new();
            using App app = new(host, seed);
            ArtContent.Register();
            careers[seed] = Begin(skill, new DesignTables(ContentFolder.Shipped), fought > 0 ? new Ring(host, app, fought, Skill.Practised) : null);
            using (Prefs.Together())
                careers[seed].Play();
            foreach (string error in host.Errors.Distinct())
                Console.Error.WriteLine(error);
        });
        return careers;
    }

    static void TellOfBouts(List<Ring.Bout> bouts)
    {
        Console.WriteLine("Fought for real\ntier | fights | won  | estimated | minutes each");
        foreach (IGrouping<int, Ring.Bout> tier in bouts.GroupBy(bout => bout.Tier).OrderBy(tier => tier.Key))
        {
            (double won, double estimated) = (tier.Average(bout => bout.IsWon ? 1 : 0), tier.Average(bout => bout.Chance));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{tier.Key + 1,4} | {tier.Count(),6} | {won,4:0%} | {estimated,9:0%} | {tier.Average(bout => bout.Seconds) / 60:0.0}"));
        }
    }

    static string Fights(Career[] careers, int tier) =>
        string.Create(CultureInfo.InvariantCulture, $"{careers.Average(c => c.Tiers[tier].Fights):0} ({careers.Average(c => c.Tiers[tier].Lost):0})");

    static double Minutes(Career[] careers, int tier) => careers.Average(c => c.Tiers[tier].Seconds) / 60;

    static double Hours(Career[] careers, int tier) => careers.Average(c => c.Tiers.Take(tier + 1).Sum(t => t.Seconds)) / 3600;
}
